/*
 * Runs only the NOT_BUILT_YET marker in the constructor, process and parseFeedRewardConfig, which
 * do not call one another.
 */
#include "Game/WebService/Configuration/GetFeedRewardData.h"

#include "Engine/Platform/NotBuiltYet.h"

GetFeedRewardData::GetFeedRewardData()
{
    NOT_BUILT_YET;
}

void GetFeedRewardData::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetFeedRewardData::parseFeedRewardConfig(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
