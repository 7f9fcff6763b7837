/*
 * Defines the entry point, a method for the missions and one that also takes a CTLMissionData
 * pointer, which isn't dereferenced here.
 */
#include "Game/WebService/InitData/Sections/GetInitData_TimeLimitedMission.h"

#include "Engine/Platform/NotBuiltYet.h"

void GetInitData_TimeLimitedMission::parse(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_TimeLimitedMission::parseTLMission(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_TimeLimitedMission::parseLimiteStoryDataConfig(CTLMissionData*, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
