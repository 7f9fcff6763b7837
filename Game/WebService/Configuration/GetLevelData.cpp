/*
 * Runs only the NOT_BUILT_YET marker in the constructor, process and parseLevelPreviewItem, and
 * reads no argument.
 */
#include "Game/WebService/Configuration/GetLevelData.h"

#include "Engine/Platform/NotBuiltYet.h"

GetLevelData::GetLevelData()
{
    NOT_BUILT_YET;
}

void GetLevelData::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetLevelData::parseLevelPreviewItem(Zentik::IDataObject*, int)
{
    NOT_BUILT_YET;
}
