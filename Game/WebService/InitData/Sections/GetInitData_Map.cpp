/*
 * Defines the map section's entry point and five helpers that each take an area record, a text and
 * a document node. The bodies hold NOT_BUILT_YET alone and read no argument, so no area record is
 * changed here.
 */
#include "Game/WebService/InitData/Sections/GetInitData_Map.h"

#include "Engine/Platform/NotBuiltYet.h"

void GetInitData_Map::parse(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_Map::parseRawMaterials(AreaData*, const char*, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_Map::parseProducts(AreaData*, const char*, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_Map::parseOriginalObtainedMaterials(AreaData*, const char*, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_Map::parseObtainedMaterials(AreaData*, const char*, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_Map::parseExtraProductData(AreaData*, const char*, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
