/*
 * Gives seven of the purchase kinds declared in CBuyingItem.h their buyItem() bodies, each of
 * which runs NOT_BUILT_YET and leaves the ShopData untouched.
 */
#include "Game/Store/CBuyingItem.h"

#include "Engine/Platform/NotBuiltYet.h"

void CBuyingAutomation::buyItem(ShopData*)
{
    NOT_BUILT_YET;
}

void CBuyingAutomation::saveAction(ShopData*)
{
    NOT_BUILT_YET;
}

void CBuyingMaterials::buyItem(ShopData*)
{
    NOT_BUILT_YET;
}

void CBuyingFarmAides::buyItem(ShopData*)
{
    NOT_BUILT_YET;
}

void CBuyingLuckybox::buyItem(ShopData*)
{
    NOT_BUILT_YET;
}

void CBuyingLuckyPackage::buyItem(ShopData*)
{
    NOT_BUILT_YET;
}

void CBuyingStoveBook::buyItem(ShopData*)
{
    NOT_BUILT_YET;
}
