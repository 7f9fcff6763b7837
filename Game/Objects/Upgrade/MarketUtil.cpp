/*
 * Passes questions and changes about the market on to its Lua script and keeps no values itself,
 * so each call gets the script's present answer. The flag chooses the side in every function: true
 * is the normal one, false the one for rare goods.
 */
#include "Game/Objects/Upgrade/MarketUtil.h"

#include "Game/Common/Scripting/CLuaHelper.h"

namespace
{
constexpr const char* script = "market/marketUtil.lua";

int ask(const char* function, bool normal)
{
    return CLuaHelper::askInt(script, function, {normal});
}
}

int MarketUtil::getCurrentCapacity(bool normal)
{
    return ask("getCurrentCapacity", normal);
}

void MarketUtil::setCurrentCapacity(int capacity, bool normal)
{
    CLuaHelper::executeGlobalFunction(script, "setMyCruiserLevel", {capacity, normal});
}

int MarketUtil::getSellCoins(bool normal)
{
    return ask("getSellCoins", normal);
}

int MarketUtil::getSellQty(bool normal)
{
    return ask("getSellQty", normal);
}

int MarketUtil::getTradePkg(bool normal)
{
    return ask("getPkgGet", normal);
}

void MarketUtil::onMarketLevelUp(int level, bool normal)
{
    CLuaHelper::executeGlobalFunction(script, "onMarketLevelUp", {level, normal});
}
