#pragma once

#include <string>

namespace engine
{
class Node;
}

class PlayerData;

/// Asks the avatar scripts about portraits and frames.
class AvatarUtil
{
public:
    static void addToAvatarList(const std::string& text, int number);
    static void addToAvatarFrameList(int frame);

    /// The player has received one.
    static void getNewAvatar(int avatar);
    static void getNewAvatarFrame(int frame);
    /// How many the player hasn't seen yet.
    static int getNewAvatarCount();
    static int getNewAvatarFrameCount();
    /// An avatar or a frame.
    static bool isOwnedAvatar(int id);

    /// Draws a player's avatar in its frame onto the node.
    static void initNeighborAvatar(engine::Node* node, int frame, int avatar, PlayerData* player, bool flag);
    static void initNeighborAvatar(engine::Node* node, PlayerData* player);
    static void clearNeighborAvatarTable();

    /// What the avatar panel opens with.
    static void setCurrentAvatarCategory(int category, int item);
};
