/*
 * Keeps the token store's offers up to date by timers, by the player's own refreshes and by
 * requests to the server. Each timer looks at the deadline again when it fires and acts only once
 * that has passed. A refresh of "general" starts with payForRefresh, which notes the payment; the
 * window's animation and the reply may then end in either order, and the second of them reloads
 * the window. refreshShownIDs closes the payment, onRefreshFailed gives it back.
 */
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scheduler.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Shop/TokenStore/CMysteryStoreController.h"
#include "Game/Goods/Shop/TokenStore/MysteryShopLayer.h"
#include "Game/Goods/Shop/TokenStore/MysteryStoreRequests.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Offers/Vip/VipManager.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/Session/GameState/ServerSeconds.h"
#include "Game/UI/Panel/CLoadingScreen.h"

#include <utility>

namespace
{
constexpr const char* general = "general";

engine::Scheduler& scheduler()
{
    return *engine::Director::instance()->getScheduler();
}

void send(CWebService* request)
{
    QMGameStateController::instance()->syncWebService(request);
}

/// The open window, or null.
MysteryShopLayer* findWindow()
{
    return GameScene::sharedInstance()->findPanel<MysteryShopLayer>("MysteryShopLayer");
}

void reloadWindow()
{
    if (MysteryShopLayer* const window = findWindow())
        window->reloadMysteryShop();
}
}

// Offers end with the day, and free refreshes come back. Who asks too early gets the old offers once more.

void CMysteryStoreController::scheduleUpdate()
{
    if (const int seconds = secondsUntil(getDeadlinebyKind("green")); seconds > 0)
        scheduler().schedule({this, &CMysteryStoreController::updateMysteryYellowGreen}, static_cast<float>(seconds));
    scheduleUpdateGeneral();
}

void CMysteryStoreController::updateMysteryYellowGreen(float)
{
    const int seconds = secondsUntil(getDeadlinebyKind("green"));
    const engine::Callback<float> update(this, &CMysteryStoreController::updateMysteryYellowGreen);
    // The deadline may have moved since the timer was set. With a second or more left, only the
    // wait is renewed and nothing is sent.
    if (seconds >= 1)
        return scheduler().schedule(update, static_cast<float>(seconds));
    // Stopped before the request, so that one deadline sends one request. No new timer is set
    // here; that takes another scheduleUpdate.
    scheduler().unschedule(update);
    send(new GetMysteryStoreData);
}

void CMysteryStoreController::scheduleUpdateGeneral()
{
    const RefreshConfig* const rules = getRefreshConfigbyKind(general);
    if (!rules)
        return;
    // After endTime the wait is a whole interval, but only if a free refresh was used. With an
    // interval of 3600 and two used it waits 3600 seconds; with none used there is nothing to give
    // back and no timer.
    int seconds = secondsUntil(rules->endTime);
    if (seconds < 1)
        seconds = rules->refreshedFreeTimes ? rules->recoverInterval : 0;
    if (seconds > 0)
        scheduler().schedule({this, &CMysteryStoreController::updateMysteryGeneral}, static_cast<float>(seconds));
}

void CMysteryStoreController::updateMysteryGeneral(float)
{
    const int seconds = secondsUntil(getDeadlinebyKind(general));
    const engine::Callback<float> update(this, &CMysteryStoreController::updateMysteryGeneral);
    if (seconds >= 1)
        return scheduler().schedule(update, static_cast<float>(seconds));
    scheduler().unschedule(update);
    CMysteryStoreData* const data = getMysteryStoreDatabyType(general);
    if (!data)
        return;
    RefreshConfig* const rules = data->getRefreshConfig();
    // The minus gives used refreshes back: 3 used and an increment of 2 leave 1 used, and 1 used
    // leaves 0.
    data->addRefreshedFreeTimes(-rules->recoverIncrement);
    // Counts on from the old deadline, not from now, so a late timer doesn't shift the rhythm:
    // 1000 and an interval of 600 give 1600, even at 1003.
    rules->endTime += rules->recoverInterval;
    updateRefreshTimesDisplay();
    m_freshStatus.setFreshStatus(general, true);
    // Reads the used refreshes and endTime, so both must be changed before this.
    scheduleUpdateGeneral();
    if (HUDLayer* const hud = hudOnScreen())
        hud->updateStoreButton();
}

void CMysteryStoreController::onVipLevelUp(int newLevel, int oldLevel)
{
    addFreeRefreshTimesByKind(general, VipManager::instance()->getIncMysteryFreeRefresh(newLevel, oldLevel));
    updateRefreshTimesDisplay();
}

void CMysteryStoreController::updateRefreshTimesDisplay()
{
    if (MysteryShopLayer* const window = findWindow())
        window->updateRefreshTimes();
}

// The player asks for other offers

void CMysteryStoreController::payForRefresh(bool free)
{
    // Flags left over from an earlier refresh would reload the window before the new offers are
    // there.
    m_hasRefreshArrived = m_isRefreshAnimationDone = false;
    CMysteryStoreData* const data = getMysteryStoreDatabyType(general);
    if (!data)
        return;
    if (free)
    {
        data->addRefreshedFreeTimes(1);
        // An amount of 0 marks a free refresh; onRefreshFailed tells by it which counter to turn
        // back.
        m_refreshPayment = RefreshCost();
        return;
    }
    // Must be read before the paid counter goes up, as that counter picks the price.
    const std::optional<RefreshCost> cost = data->getRefreshConfig()->getNextCost();
    if (!cost)
        return;
    // The price is kept as it was paid, so a failure returns this amount even if prices have
    // changed since.
    m_refreshPayment = cost;
    pay(m_refreshPayment->id, m_refreshPayment->num);
    data->addRefreshedCostTimes(1);
}

void CMysteryStoreController::onRefreshFailed()
{
    // Taking the payment out empties it, so a second failure gives nothing back.
    const std::optional<RefreshCost> payment = std::exchange(m_refreshPayment, std::nullopt);
    CMysteryStoreData* const data = getMysteryStoreDatabyType(general);
    if (data && payment && payment->num)
    {
        data->addRefreshedCostTimes(-1);
        // A negative cost pays back: 10 paid earlier becomes pay(id, -10), which adds 10.
        pay(payment->id, -payment->num);
    }
    else if (data && payment)
        data->addRefreshedFreeTimes(-1);
    // A failure ends the wait as a reply does, else the loading screen would stay. The window then
    // shows the old offers.
    onRefreshArrived();
}

void CMysteryStoreController::refreshShownIDs(const std::string& kind, const std::vector<int>& tradeIds)
{
    if (CMysteryStoreData* const data = getMysteryStoreDatabyType(kind))
        data->refreshShownIDs(tradeIds);
    if (kind != general)
        return;
    // The offers are there, so a later failure must not return this payment. The ids are replaced
    // first because onRefreshArrived may reload the window at once.
    m_refreshPayment.reset();
    onRefreshArrived();
}

void CMysteryStoreController::onRefreshArrived()
{
    m_hasRefreshArrived = true;
    // While the animation still runs, the reply is only noted, and refreshAnimationDone reloads
    // the window.
    if (!m_isRefreshAnimationDone)
        return;
    m_hasRefreshArrived = m_isRefreshAnimationDone = false;
    reloadWindow();
    CLoadingScreen::dismiss();
}

void CMysteryStoreController::refreshAnimationDone()
{
    m_isRefreshAnimationDone = true;
    // The animation came first, so the loading screen covers the wait until onRefreshArrived
    // dismisses it.
    if (!m_hasRefreshArrived)
        return CLoadingScreen::show();
    m_hasRefreshArrived = m_isRefreshAnimationDone = false;
    reloadWindow();
}

// Requests

void CMysteryStoreController::refreshMysteryGeneral()
{
    constexpr int longestWait = 15;
    // Charges nothing itself. payForRefresh has to run before this, as it clears the flags that
    // the reply sets and notes what a failure returns.
    QMGameStateController::instance()->sendAfterSave(new RefreshMysteryStoreData(""), longestWait);
}

void CMysteryStoreController::requestCruisersMysteryStore()
{
    send(new RequestCruisersMysteryData);
}

void CMysteryStoreController::requestUpgradeOneMysStore(const std::string& kind)
{
    CLoadingScreen::show();
    if (kind == "cruisers")
        requestCruisersMysteryStore();
    else
        send(new UpgradeOneMysteryStoreData(kind));
}

void CMysteryStoreController::onRequestUpgradeOneDone(bool success)
{
    // Dismissed on failure too, since requestUpgradeOneMysStore has shown it in either case.
    CLoadingScreen::dismiss();
    if (success)
        reloadWindow();
}

// Offers that a watched video renews

void CMysteryStoreController::requestAdRefreshMysteryStore(const std::string& kind)
{
    CLoadingScreen::show();
    send(new AdRefreshMysteryStoreData(kind));
}

void CMysteryStoreController::requestGetAdTimeMysteryStore()
{
    CLoadingScreen::show();
    send(new GetAdTimeMysteryStoreData);
}

void CMysteryStoreController::setAdsBtnRefreshTime(const std::string& kind, int time)
{
    m_adsRefreshTimes[kind] = time;
}

bool CMysteryStoreController::canRefreshAds(const std::string& kind)
{
    const auto time = m_adsRefreshTimes.find(kind);
    // A missing time or 0 means no. The time itself is still too early: with 500 stored, 500
    // answers false and 501 true.
    return time != m_adsRefreshTimes.end() && time->second && QMGameStateController::getServerTime() > time->second;
}

void CMysteryStoreController::setAdsBtnOpenState(const std::string& kind, bool open)
{
    m_areAdsOpen[kind] = open;
}

bool CMysteryStoreController::isAdsBtnOpen(const std::string& kind)
{
    // Looked up with find, so that asking adds no entry; a kind never set counts as closed.
    const auto state = m_areAdsOpen.find(kind);
    return state != m_areAdsOpen.end() && state->second;
}

void CMysteryStoreController::refreshAdsBtn()
{
    CLoadingScreen::dismiss();
    if (MysteryShopLayer* const window = findWindow())
        window->refreshAdsBtn();
}
