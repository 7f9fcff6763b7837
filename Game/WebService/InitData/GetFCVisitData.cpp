/*
 * Defines GetFCVisitData's constructor, its reply handler and parseLuaData, all marked
 * NOT_BUILT_YET.
 */
#include "Game/WebService/InitData/GetFCVisitData.h"

#include "Engine/Platform/NotBuiltYet.h"

GetFCVisitData::GetFCVisitData(const char*, int, bool)
{
    NOT_BUILT_YET;
}

void GetFCVisitData::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetFCVisitData::parseLuaData(const char*, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
