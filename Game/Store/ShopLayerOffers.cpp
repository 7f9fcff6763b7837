/*
 * Groups the ShopLayer methods for special deals and the limited store: refresh, countdowns and
 * the tips for an empty list. They keep no state and schedule no timer here; the one result, from
 * initSpecialDealCountingDownLable, is false.
 */
#include "Game/Store/ShopLayer.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Store/SpecialDealContext.h"

void ShopLayer::refreshSpecialDeal(SpecialDealType)
{
    NOT_BUILT_YET;
}

bool ShopLayer::initSpecialDealCountingDownLable()
{
    NOT_BUILT_YET;
    return false;
}

void ShopLayer::updateSpecialDealCountingDown(float)
{
    NOT_BUILT_YET;
}

void ShopLayer::setSpecialDealCountingDown(engine::Label*, int, bool)
{
    NOT_BUILT_YET;
}

void ShopLayer::initSpecialDealEmptyTips()
{
    NOT_BUILT_YET;
}

void ShopLayer::showSpecialDealEmptyTips(bool)
{
    NOT_BUILT_YET;
}

void ShopLayer::updateLimitStoreCountingDown(float)
{
    NOT_BUILT_YET;
}

// Leaves both int references unassigned, so they must hold a meaningful value before the call,
// such as 0 for "none found".
void ShopLayer::checkSpecialDealHasKind(const char*, int&, int&)
{
    NOT_BUILT_YET;
}
