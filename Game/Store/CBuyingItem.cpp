/*
 * Backs the purchase classes with their shared steps, plus three free functions for the check and
 * the loading screen. The bodies run NOT_BUILT_YET; the factory then gives null and canBuy()
 * false.
 */
#include "Game/Store/CBuyingItem.h"

#include "Engine/Platform/NotBuiltYet.h"

CBuyingItem* CBuyingItem::getBuyingItemInstance(ShopCell*)
{
    NOT_BUILT_YET;
    return nullptr;
}

void CBuyingItem::setBuying(bool)
{
    NOT_BUILT_YET;
}

void CBuyingItem::payForItem(ShopData*)
{
    NOT_BUILT_YET;
}

void CBuyingItem::playBoughtAnimation()
{
    NOT_BUILT_YET;
}

void CBuyingItem::guideFinishConstructionFirst(ShopData*)
{
    NOT_BUILT_YET;
}

void CBuyingItem::saveActionForRc(AreaBase*, const char*, const char*, engine::Dictionary*, int, int, bool)
{
    NOT_BUILT_YET;
}

bool canBuy(ShopData*)
{
    NOT_BUILT_YET;
    return false;
}

void showBuyLoadingScreen()
{
    NOT_BUILT_YET;
}

// Both download handlers in ShopCellPlacing.cpp call this ahead of their early returns, so it also
// runs when the finished download was for another item.
void hideBuyLoadingScreen()
{
    NOT_BUILT_YET;
}
