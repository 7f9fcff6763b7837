/*
 * Defines three static methods, so no object is needed to call them; parse() calls neither
 * parseSetting() nor parseData().
 */
#include "Game/WebService/InitData/Sections/GetInitData_SpecialDeal.h"

#include "Engine/Platform/NotBuiltYet.h"

void GetInitData_SpecialDeal::parse(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_SpecialDeal::parseSetting(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_SpecialDeal::parseData(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
