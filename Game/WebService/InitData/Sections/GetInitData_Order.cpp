/*
 * Defines parse() and parseOrderConfig(); neither reads its document or calls the other.
 */
#include "Game/WebService/InitData/Sections/GetInitData_Order.h"

#include "Engine/Platform/NotBuiltYet.h"

void GetInitData_Order::parse(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_Order::parseOrderConfig(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
