#pragma once

#include "Game/Goods/GiftBox/MysteryBox/MysteryBoxContext.h"
#include "Game/UI/Widget/IconData.h"

namespace engine
{
class String;
}

/// Draws what a mystery box holds, and credits it.
class MysteryBoxController
{
public:
    MysteryBoxContext* getMysteryBoxContext() { return &m_context; }
    /// The drawn kind and its position, or null.
    engine::String* getRandomType(int boxId, int& rewardIndex);
    int getRewardNum(int boxId);
    /// Takes the box out of the gift box. False when it isn't there.
    bool mysteryBoxUsed(int boxId, int rewardIndex);
    bool addReward(IconType type, int count, const char* kind);

private:
    MysteryBoxContext m_context;
};
