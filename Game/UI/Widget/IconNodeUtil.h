#pragma once

#include "Game/UI/Widget/IconData.h"

#include <string>
#include <vector>

class RewardsData;

namespace engine
{
class Sprite;
}

/// Names, pictures and crediting of each kind of reward.
class IconNodeUtil
{
public:
    /// "item" and any positive number mean an item.
    static IconType getIconType(const char* name);
    static const char* getTypeName(IconType type);
    /// What the player reads. The id is that of an item.
    static std::string getIconName(IconType type, const char* id);

    /// Null for kinds without a picture of their own, such as items.
    static engine::Sprite* createIconSprite(IconType type);
    static engine::Sprite* createIconSprite(const char* name);
    /// The larger picture, for panels that show few rewards.
    static engine::Sprite* createPictureSprite(IconType type);

    /// An item's icon, or that of its seed. Null while it is on its way.
    static engine::Sprite* createItemSprite(int itemId, bool seedIcon = false);

    /// Appends one record for each thing that the reward holds.
    static void getIconData(RewardsData* rewards, std::vector<IconData>& icons);

    /// Gives the player the reward. False when this kind or item can't be given.
    static bool addReward(IconType type, int count, const char* id);
};
