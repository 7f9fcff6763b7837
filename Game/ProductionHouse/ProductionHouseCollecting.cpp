/*
 * Passes the choice of a product on to a Lua script; the other methods here hold the NOT_BUILT_YET
 * marker, and getBuff returns 0.
 */
#include "Game/ProductionHouse/ProductionHouse.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Common/Scripting/CLuaHelper.h"

void ProductionHouse::collectProduct()
{
    NOT_BUILT_YET;
}

void ProductionHouse::sendRequestToCollect()
{
    NOT_BUILT_YET;
}

void ProductionHouse::sendRequestToQuicken()
{
    NOT_BUILT_YET;
}

void ProductionHouse::flyToBarn(int, bool)
{
    NOT_BUILT_YET;
}

int ProductionHouse::getBuff()
{
    NOT_BUILT_YET;
    return 0;
}

bool ProductionHouse::setSelcectProduct(int a, int b)
{
    // Local to this call: the caller learns what executeGlobalFunction returns, not what the
    // script put in here.
    CLuaHelper::Values results;
    return CLuaHelper::executeGlobalFunction("production_house/controller.lua", "setSelProductForProductionHouse",
                                             {a, b}, results, 1);
}
