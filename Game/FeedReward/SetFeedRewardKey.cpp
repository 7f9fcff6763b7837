/*
 * Defines SetFeedRewardKey, whose constructor does not read its two strings and its number and
 * whose process() ignores the data object.
 */
#include "Game/FeedReward/SetFeedRewardKey.h"

#include "Engine/Platform/NotBuiltYet.h"

SetFeedRewardKey::SetFeedRewardKey(const std::string&, const std::string&, int)
{
    NOT_BUILT_YET;
}

void SetFeedRewardKey::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
