/*
 * Defines an entry point and one helper with the same signature, both without a result.
 */
#include "Game/WebService/InitData/Sections/GetInitData_RCBalloon.h"

#include "Engine/Platform/NotBuiltYet.h"

void GetInitData_RCBalloon::parse(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_RCBalloon::parseRCBalloon(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
