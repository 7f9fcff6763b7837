/*
 * Holds the buyItem() bodies for ranch expansion, rain, gear, buildings, animals and other goods.
 * Each runs NOT_BUILT_YET and calls none of the helpers beside it.
 */
#include "Game/Store/CBuyingItem.h"

#include "Engine/Platform/NotBuiltYet.h"

void CBuyingExpandRanch::buyItem(ShopData*)
{
    NOT_BUILT_YET;
}

// ShopCell has a method of the same name and signature in ShopCellBuying.cpp, which also answers
// false. A change to the rule has to keep the two in step.
bool CBuyingExpandRanch::isNextExpansionValid(int)
{
    NOT_BUILT_YET;
    return false;
}

void CBuyingExpandRanch::invalidExpansion()
{
    NOT_BUILT_YET;
}

void CBuyingExpandRanch::validExpansion(ShopData*)
{
    NOT_BUILT_YET;
}

void CBuyingRain::buyItem(ShopData*)
{
    NOT_BUILT_YET;
}

void CBuyingRain::buyRain(ShopData*)
{
    NOT_BUILT_YET;
}

void CBuyingRain::cannotBuyRain(const char*)
{
    NOT_BUILT_YET;
}

void CBuyingGear::buyItem(ShopData*)
{
    NOT_BUILT_YET;
}

void CBuyingBuildings::buyItem(ShopData*)
{
    NOT_BUILT_YET;
}

void CBuyingAnimals::buyItem(ShopData*)
{
    NOT_BUILT_YET;
}

void CBuyingSpecial::buyItem(ShopData*)
{
    NOT_BUILT_YET;
}

void CBuyingOthers::buyItem(ShopData*)
{
    NOT_BUILT_YET;
}
