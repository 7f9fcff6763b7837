/*
 * Runs NOT_BUILT_YET for the daily and weekly deals, their timer and both kinds of refresh. No
 * method here calls another or keeps a deal.
 */
#include "Game/Store/CShopController.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Store/SpecialDealContext.h"

// The empty braces value-initialise the result, so the caller gets a defined value and not an
// indeterminate one.
SpecialDealType CShopController::getSpecialDealType(StoreData*)
{
    NOT_BUILT_YET;
    return {};
}

void CShopController::addDailySpecialDealItem(int, int)
{
    NOT_BUILT_YET;
}

void CShopController::addWeeklySpecialDealItem(int, int)
{
    NOT_BUILT_YET;
}

void CShopController::scheduleUpdateSpecialDeal()
{
    NOT_BUILT_YET;
}

void CShopController::unscheduleUpdateSpecialDeal()
{
    NOT_BUILT_YET;
}

void CShopController::updateSpecialDeal(float)
{
    NOT_BUILT_YET;
}

void CShopController::autoRefreshSpecialDeal()
{
    NOT_BUILT_YET;
}

void CShopController::manualRefreshSpecialDeal()
{
    NOT_BUILT_YET;
}

void CShopController::onRefreshSpecialDealDown(bool, int)
{
    NOT_BUILT_YET;
}
