/*
 * Builds an order request that remembers its type in m_type, set before the constructor's body
 * runs.
 */
#include "Game/OrderSyetem/GetSheepOrder.h"

#include "Engine/Platform/NotBuiltYet.h"

GetSheepOrder::GetSheepOrder(OrderRequestType type, engine::Dictionary*) : m_type(type)
{
    NOT_BUILT_YET;
}

// Points to a string literal, which lasts for the whole run, so the caller must not free it.
const char* GetSheepOrder::getActionByType(OrderRequestType)
{
    NOT_BUILT_YET;
    return "";
}

void GetSheepOrder::addUserParams(engine::Dictionary*)
{
    NOT_BUILT_YET;
}

void GetSheepOrder::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetSheepOrder::processError()
{
    NOT_BUILT_YET;
}
