/*
 * Gives the achievement request bodies that run the NOT_BUILT_YET marker. Nothing returns a value,
 * and process does not call the parse methods, so the data objects and achievement records passed
 * in stay unchanged.
 */
#include "Game/WebService/Configuration/GetAchievementData.h"

#include "Engine/Platform/NotBuiltYet.h"

GetAchievementData::GetAchievementData()
{
    NOT_BUILT_YET;
}

void GetAchievementData::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetAchievementData::parseGameCenterAchievement(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetAchievementData::parseGameAchievement(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetAchievementData::parseOneAchievement(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetAchievementData::parseAchievementPhase(CAchievementData*, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetAchievementData::parseInviteAchievementConfig(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetAchievementData::parseInviteAchievement(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetAchievementData::parseInviteAchievementPhase(InviteAchieveData*, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
