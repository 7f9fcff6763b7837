/*
 * Defines the request for fishing data and one parser for each of its six parts, all marked
 * NOT_BUILT_YET. Each parser returns a bool, false here, while process returns nothing.
 */
#include "Game/WebService/InitData/LoadFishingData.h"

#include "Engine/Platform/NotBuiltYet.h"

LoadFishingData::LoadFishingData()
{
    NOT_BUILT_YET;
}

void LoadFishingData::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

// The result belongs to this part alone, so a caller that needs all six parts has to combine the
// results itself.
bool LoadFishingData::parseFishingConfig(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    return false;
}

bool LoadFishingData::parseFishingData(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    return false;
}

bool LoadFishingData::parseFishingHistory(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    return false;
}

bool LoadFishingData::parseFishingBook(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    return false;
}

bool LoadFishingData::parseFishingBoost(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    return false;
}

bool LoadFishingData::parseGoldFishingData(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    return false;
}
