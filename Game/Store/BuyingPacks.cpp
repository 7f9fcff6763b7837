/*
 * Supplies buyItem() for currency, discount decorations and farm themes; each body just runs
 * NOT_BUILT_YET.
 */
#include "Game/Store/CBuyingItem.h"

#include "Engine/Platform/NotBuiltYet.h"

void CBuyingCurrency::buyItem(ShopData*)
{
    NOT_BUILT_YET;
}

void CBuyingDiscountDeco::buyItem(ShopData*)
{
    NOT_BUILT_YET;
}

void CBuyingFarmTheme::buyItem(ShopData*)
{
    NOT_BUILT_YET;
}
