#pragma once

#include "Game/UI/Animation/CollectRewardData.h"

#include <vector>

namespace engine
{
class Node;
}

/// Gives rewards to the player and shows how they fly to where they belong.
class CRewardAnimator
{
public:
    /// Gives it without showing it.
    static void addReward(const CollectRewardData& reward, bool sound);
    /// Shows it, and gives it if told so. Products fly over the target, or over the farm without one.
    /// Nothing at all happens without a node.
    static void startAnimation(engine::Node* node, const CollectRewardData& reward, bool credit,
                               engine::Node* target = nullptr);
    static void startAnimation(engine::Node* node, const std::vector<CollectRewardData>& rewards, bool credit,
                               engine::Node* target = nullptr);
    /// The kind is a word of QMAnimation's reward texts.
    static void addFloatMessage(engine::Node* node, const char* kind, int amount);
    /// Fetches the pictures of products and items, so that they are there in time.
    static void downloadResources(const std::vector<CollectRewardData>& rewards);
};
