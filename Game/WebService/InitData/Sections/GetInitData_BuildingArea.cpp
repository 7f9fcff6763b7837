/*
 * Defines the building area section's parser and parseWhiteIds, both marked NOT_BUILT_YET.
 */
#include "Game/WebService/InitData/Sections/GetInitData_BuildingArea.h"

#include "Engine/Platform/NotBuiltYet.h"

void GetInitData_BuildingArea::parse(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_BuildingArea::parseWhiteIds(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
