/*
 * Registers the story configuration with IncrementUpdatable. The default constructor delegates to
 * the two-argument one, which forwards both strings to the base class unchanged.
 */
#include "Game/WebService/Configuration/GetStoryData.h"

#include "Engine/Platform/NotBuiltYet.h"

GetStoryData::GetStoryData() : GetStoryData("story", "getStoryData") {}

// A class that reuses this one can name its own configuration and request type here instead of
// "story" and "getStoryData".
GetStoryData::GetStoryData(const char* configName, const char* requestType)
    : IncrementUpdatable(configName, requestType)
{
}

void GetStoryData::internalProcess(Zentik::IDataObject*, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

engine::Object* GetStoryData::parseItem(const char*, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    return nullptr;
}
