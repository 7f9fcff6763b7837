/*
 * Defines the level story section's parsers for settings and history, all marked NOT_BUILT_YET.
 */
#include "Game/WebService/InitData/Sections/GetInitData_LevelStory.h"

#include "Engine/Platform/NotBuiltYet.h"

void GetInitData_LevelStory::parse(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_LevelStory::parseSetting(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_LevelStory::parseHistory(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

// The story to work on comes first and the data second, the reverse of ParseHelper's task helpers.
void GetInitData_LevelStory::parseLevelStoryConfig(CLevelStoryData*, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
