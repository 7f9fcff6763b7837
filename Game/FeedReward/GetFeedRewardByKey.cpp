/*
 * Defines GetFeedRewardByKey, whose constructor does not read the string it is given and whose
 * process() ignores the data object.
 */
#include "Game/FeedReward/GetFeedRewardByKey.h"

#include "Engine/Platform/NotBuiltYet.h"

GetFeedRewardByKey::GetFeedRewardByKey(const std::string&)
{
    NOT_BUILT_YET;
}

void GetFeedRewardByKey::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
