/*
 * Holds the market's helper functions, whose bodies are the NOT_BUILT_YET marker with 0 where a
 * number is due.
 */
#include "Game/MapObject/Upgrade/MarketUtil.h"

#include "Engine/Platform/NotBuiltYet.h"

int MarketUtil::getCurrentCapacity(bool)
{
    NOT_BUILT_YET;
    return 0;
}

// The capacity comes first and the flag last. An int and a bool convert into each other silently,
// so swapped arguments still compile.
void MarketUtil::setCurrentCapacity(int, bool)
{
    NOT_BUILT_YET;
}

int MarketUtil::getSellCoins(bool)
{
    NOT_BUILT_YET;
    return 0;
}

int MarketUtil::getSellQty(bool)
{
    NOT_BUILT_YET;
    return 0;
}

int MarketUtil::getTradePkg(bool)
{
    NOT_BUILT_YET;
    return 0;
}

void MarketUtil::onMarketLevelUp(int, bool)
{
    NOT_BUILT_YET;
}
