/*
 * Defines the two queries of CFeedRewardConfig: both hold the NOT_BUILT_YET marker, then return an
 * empty string and false.
 */
#include "Game/FeedReward/CFeedRewardConfig.h"

#include "Engine/Platform/NotBuiltYet.h"

std::string CFeedRewardConfig::getRandomFeedImgUrl() const
{
    NOT_BUILT_YET;
    return {};
}

bool CFeedRewardConfig::isTriggerPulled(const std::string&, const std::string&) const
{
    NOT_BUILT_YET;
    return false;
}
