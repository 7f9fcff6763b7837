/*
 * Reward settings of a decoration, behind NOT_BUILT_YET: id and number are 0, and adding a reward
 * reports false.
 */
#include "Game/CollectableDecoration/CollectableDecorationConfig.h"

#include "Engine/Platform/NotBuiltYet.h"

int CollectableDecorationConfig::getCollectRewardId() const
{
    NOT_BUILT_YET;
    return 0;
}

// An empty string rather than null, so callers can compare it as text without a check.
const char* CollectableDecorationConfig::getCollectRewardType() const
{
    NOT_BUILT_YET;
    return "";
}

int CollectableDecorationConfig::getCollectRewardNum() const
{
    NOT_BUILT_YET;
    return 0;
}

bool CollectableDecorationConfig::addCollectOrHelpReward(const char*, int, bool, int)
{
    NOT_BUILT_YET;
    return false;
}
