/*
 * Runs NOT_BUILT_YET for the checks and windows around a purchase. No step calls the next, the
 * alert check gives false, and dispatch() gives 0 and leaves its output values alone.
 */
#include "Game/Store/ShopCell.h"

#include "Engine/Platform/NotBuiltYet.h"

void ShopCell::onMenuItemBuy(engine::Object*)
{
    NOT_BUILT_YET;
}

void ShopCell::tryBuyItem()
{
    NOT_BUILT_YET;
}

void ShopCell::buyItem()
{
    NOT_BUILT_YET;
}

void ShopCell::showBuyItemConfirmWindow()
{
    NOT_BUILT_YET;
}

bool ShopCell::showLimitedDurationItemAlertWindow()
{
    NOT_BUILT_YET;
    return false;
}

// The download alert from zipDownloadFailure() is built with this cell as its second argument and
// added under tag 97, which tells it apart from other alerts.
void ShopCell::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

void ShopCell::completedDuckGooseAnimation()
{
    NOT_BUILT_YET;
}

void ShopCell::setFarmThemeByRC(bool)
{
    NOT_BUILT_YET;
}

void ShopCell::tryBuyFarmTheme()
{
    NOT_BUILT_YET;
}

int ShopCell::dispatch(const std::string&, const CLuaHelper::Values&, CLuaHelper::Values&, int)
{
    NOT_BUILT_YET;
    return 0;
}

void ShopCell::onClickConfirmBuyItem(engine::Object*)
{
    NOT_BUILT_YET;
}

void ShopCell::buyCombineBaseLevelUp(engine::Object*)
{
    NOT_BUILT_YET;
}

void ShopCell::onSkipBaseBuying(engine::Object*)
{
    NOT_BUILT_YET;
}

void ShopCell::onCancelBuyItem()
{
    NOT_BUILT_YET;
}

void ShopCell::onToggleTutorialReminder(engine::Object*)
{
    NOT_BUILT_YET;
}

void ShopCell::onBuyItemTutorialViewed()
{
    NOT_BUILT_YET;
}
