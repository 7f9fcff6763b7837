/*
 * Fills the shop's daily and weekly deal lists and gets new deals, either by timer or when the
 * player pays. Both ways send a RefreshSpecialDeal request, with 0 for the automatic one and a
 * number counted up from the refreshes so far for a paid one. onRefreshSpecialDealDown takes the
 * outcome: it returns the price of a failed paid refresh, works out how long to wait and starts
 * the timer again. The timer runs once per start, so each path that stops it has to lead back to
 * scheduleUpdateSpecialDeal.
 */
#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scheduler.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Util/AvatarUtil.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Goods/Barn/ShopData.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Goods/Shop/RefreshSpecialDeal.h"
#include "Game/Goods/Shop/SpecialDealUI.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Panel/CLoadingScreen.h"

#include <algorithm>

namespace
{
constexpr const char* dailyList = "daily special deals";
constexpr const char* weeklyList = "weekly special deals";

engine::Scheduler& scheduler()
{
    return *engine::Director::instance()->getScheduler();
}

int now()
{
    return static_cast<int>(QMGameStateController::getServerTime());
}

/// Only the home farm sells them, but new ones may come while the player is on the island.
bool isForHome(int itemId)
{
    const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    return item && controllers()->getSceneManager()->isAvailableForScene(item->getSceneMask(), SceneTypeDefault);
}

/// The avatar or frame that comes with the item, or 0.
int findAvatarIn(int itemId)
{
    CLuaHelper::Values results;
    const int status =
        CLuaHelper::dispatch("luckypackage/controller.lua", "containsAvatarOrFrame", "default", {itemId}, results, 1);
    // A script that fails or returns nothing reads as 0, so such an item counts as one without an
    // avatar.
    return status >= 1 && !results.empty() ? CLuaHelper::getIntValue(results[0]) : 0;
}

/// For a price that was paid for nothing.
void giveBack(const PayMethod& payment)
{
    GlobalData* const session = GlobalData::instance();
    if (payment.currency == kPropertyCoins)
        session->addGold(payment.price);
    else if (payment.currency == kPropertyRc)
    {
        session->addMoney(payment.price);
        // The price also comes off the VP by consumption: for a price of 5 this passes -5.
        session->addVPByConsumption(-payment.price);
    }
    else if (payment.currency == kPropertyTradeCurrency)
        session->addTradeCurrency(payment.price);
}
}

SpecialDealType CShopController::getSpecialDealType(StoreData* item)
{
    // addSpecialDeal writes the enum's number as text, so the strings compared here have to match
    // the values of the enum. A null item has an empty type and is no deal.
    const std::string type = item ? item->getStringValue("special_deal") : "";
    return type == "1" ? SpecialDealDaily : type == "2" ? SpecialDealWeekly : SpecialDealNone;
}

// The offers

bool CShopController::isForOwnedAvatar(int itemId)
{
    const int avatar = findAvatarIn(itemId);
    CGiftService* const gifts = CGiftService::instance();
    // An avatar still in the gift box counts as owned, whether alone or inside its package.
    return avatar > 0 && (gifts->getGiftItemCountById(itemId, false) > 0 ||
                          gifts->getGiftItemCountById(avatar, false) > 0 || AvatarUtil::isOwnedAvatar(avatar));
}

void CShopController::addDailySpecialDealItem(int itemId, int bought)
{
    // addSpecialDeal uses the store data unchecked, but only if the list exists, and then
    // isForHome has already dropped unknown items. Without a list nothing is shown, yet the number
    // bought is still recorded.
    if (m_shopDict->objectForKey(dailyList) && (!isForHome(itemId) || isForOwnedAvatar(itemId)))
        return;
    addSpecialDeal(dailyList, itemId, SpecialDealDaily);
    m_specialDealContext.setDailyHistory(itemId, bought);
}

void CShopController::addWeeklySpecialDealItem(int itemId, int bought)
{
    // Unknown items are dropped even without a list. Unlike the daily deals, items for an owned
    // avatar stay in.
    if (!GlobalData::instance()->getStoreData(itemId) || (m_shopDict->objectForKey(weeklyList) && !isForHome(itemId)))
        return;
    addSpecialDeal(weeklyList, itemId, SpecialDealWeekly);
    m_specialDealContext.setWeeklyHistory(itemId, bought);
}

/// Lists a copy that knows what kind of deal it is.
void CShopController::addSpecialDeal(const char* key, int itemId, SpecialDealType type)
{
    auto* const list = dynamic_cast<engine::Array*>(m_shopDict->objectForKey(key));
    if (!list)
        return;
    const auto item = engine::Ref<ShopData>::adopt(new ShopData(GlobalData::instance()->getStoreData(itemId)));
    item->setStringValue("special_deal", std::to_string(type).c_str());
    list->addObject(item);
}

// New deals come when the old ones end

void CShopController::scheduleUpdateSpecialDeal()
{
    // The later of the two times counts. With an end at 1000, a next request at 1020 and now at
    // 990, the timer waits 30 seconds. The weekly end plays no part.
    const int end = std::max(m_specialDealContext.getDailyEndTime(), m_nextDealRequest);
    scheduler().schedule({this, &CShopController::updateSpecialDeal}, static_cast<float>(end - now()));
}

void CShopController::unscheduleUpdateSpecialDeal()
{
    scheduler().unschedule({this, &CShopController::updateSpecialDeal});
}

void CShopController::updateSpecialDeal(float)
{
    // Stopped first so that it can't fire again by itself. It is started here only if no request
    // went out; after a request, onRefreshSpecialDealDown starts it.
    unscheduleUpdateSpecialDeal();
    if (now() < m_specialDealContext.getDailyEndTime() || !autoRefreshSpecialDeal())
        scheduleUpdateSpecialDeal();
}

bool CShopController::autoRefreshSpecialDeal()
{
    if (now() < m_nextDealRequest)
        return false;
    QMGameStateController::instance()->syncWebService(new RefreshSpecialDeal(0));
    m_specialDealContext.clearData(true);
    tellSpecialDealUI(true);
    return true;
}

bool CShopController::manualRefreshSpecialDeal()
{
    const std::optional<PayMethod> costs = m_specialDealContext.getCurrentRefreshCosts();
    // Paying comes last, so nothing is charged without a UI or a known price.
    if (!m_specialDealUI || !costs || !pay(*costs))
        return false;
    // Kept for giveBack, since the current costs may be different when the answer comes.
    m_paidForDeals = *costs;
    // Otherwise the timer could send an automatic request while the paid one is under way.
    unscheduleUpdateSpecialDeal();
    CLoadingScreen::show(false);
    QMGameStateController::instance()->syncWebService(
        new RefreshSpecialDeal(m_specialDealContext.getDailyRefreshTimes() + 1));
    return true;
}

void CShopController::onRefreshSpecialDealDown(bool success, int count)
{
    constexpr int firstPause = 5;
    constexpr int mostDoublings = 7;
    if (count > 0)
        CLoadingScreen::dismiss();
    if (count > 0 && !success)
        giveBack(m_paidForDeals);

    // Without new deals the next request would follow at once.
    const bool hasDeals = m_specialDealContext.getDailyEndTime() > now();
    // The pause doubles with each failure in a row: 5, 10, 20 seconds and so on, up to 5 << 7 =
    // 640. The counter is read before it is raised, so the first failure waits 5 seconds. This has
    // to be set before scheduleUpdateSpecialDeal reads it.
    m_nextDealRequest = hasDeals ? 0 : now() + (firstPause << std::min(m_failedDealRequests, mostDoublings));
    m_failedDealRequests = hasDeals ? 0 : m_failedDealRequests + 1;
    // A paid refresh concerns the daily deals only, so the weekly ones are redrawn just for count
    // 0.
    tellSpecialDealUI(count == 0);
    scheduleUpdateSpecialDeal();
}

void CShopController::tellSpecialDealUI(bool weekly)
{
    if (m_specialDealUI)
        m_specialDealUI->refreshSpecialDeal(SpecialDealDaily);
    if (m_specialDealUI && weekly)
        m_specialDealUI->refreshSpecialDeal(SpecialDealWeekly);
}
