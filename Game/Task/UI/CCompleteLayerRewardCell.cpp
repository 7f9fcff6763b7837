/*
 * Defines a reward cell's factory, its init and the access to its icon.
 */
#include "Game/Task/UI/CCompleteLayerRewardCell.h"

#include "Engine/Platform/NotBuiltYet.h"

// Takes the same four parameter types in the same order as init, so change both together.
CCompleteLayerRewardCell* CCompleteLayerRewardCell::create(IconType, int, const engine::Size&, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

RewardIconNode* CCompleteLayerRewardCell::getIcon() const
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CCompleteLayerRewardCell::init(IconType, int, const engine::Size&, int)
{
    NOT_BUILT_YET;
    return false;
}
