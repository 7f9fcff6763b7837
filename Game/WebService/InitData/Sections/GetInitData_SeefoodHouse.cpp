/*
 * Divides the section into setting, configuration and processing state, none of which reports a
 * result. parseRare() alone returns something: false, with the caller's CSeafoodConfig left as it
 * was.
 */
#include "Game/WebService/InitData/Sections/GetInitData_SeefoodHouse.h"

#include "Engine/Platform/NotBuiltYet.h"

void GetInitData_SeefoodHouse::parse(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_SeefoodHouse::parseSeafoodSetting(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_SeefoodHouse::parseSeafoodConfig(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

bool GetInitData_SeefoodHouse::parseRare(Zentik::IDataObject*, int, int, CSeafoodConfig&)
{
    NOT_BUILT_YET;
    return false;
}

void GetInitData_SeefoodHouse::parseSeafoodProcessingState(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
