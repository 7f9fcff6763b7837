/*
 * Runs what is due when a farm comes on stage or leaves it, and answers the farm's alerts. After a
 * load or a change of account, onEnter goes through onOpeningExit, which collects due popups and
 * then decides about the HUD; any other return goes through the shorter showGuidesOfReturn. Most
 * popups wait in the node queue that the controllers share, and the bool results of the show and
 * check methods steer which candidates are still tried. Answers come back by the alert's tag, or
 * by m_alertKind where the tag doesn't tell.
 */
#include "Game/Farm/Scene/GameScene.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Flow.h"
#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Engine/Files/UserDefaults.h"
#include "Framework/Localization/Localized.h"
#include "Framework/Scripting/CFeature.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Game/Common/BackKey/Inspector.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Scripting/CQMLuaService.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Daily/Activities/CActivityContext.h"
#include "Game/Daily/Bonus/DailyBonusContext.h"
#include "Game/Daily/WelcomeBack/WelcomeBackController.h"
#include "Game/Daily/WelcomeBack/WelcomeBackLayer.h"
#include "Game/Farm/Island/CSecondFarmController.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/Ground/SnowAccLayer.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Fishing/CFishingController.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Guides/FirstUse/CGuideAirShipFirstUse.h"
#include "Game/Guides/FirstUse/CGuideEnterSecondFarm.h"
#include "Game/Guides/FirstUse/CGuideUnlockSecondFarm.h"
#include "Game/Guides/FirstUse/CGuideUnlockWharfLayer.h"
#include "Game/Guides/FirstUse/CGuideUseMissionPanel.h"
#include "Game/Guides/Tutorial/SeniorLevelTutorial.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Offers/Ads/AdCenter.h"
#include "Game/Offers/Ads/AdContext.h"
#include "Game/Offers/Payment/QMSToraviService.h"
#include "Game/Offers/Promotion/CNovicePromotionLayer.h"
#include "Game/Offers/Promotion/CPromotionController.h"
#include "Game/Players/SharedNews/CFeedRewardController.h"
#include "Game/Players/Visit/VisitLimitNotice.h"
#include "Game/Progress/Awards/CAchievementController.h"
#include "Game/Session/Application/CDeepLinkHandler.h"
#include "Game/Session/Application/CQMAppContext.h"
#include "Game/Session/Application/CQMLocalizationManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/Settings/AppUpdate/CUpdateIntroductionLayer.h"
#include "Game/Settings/Rating/CRatingController.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Alert/QMCheckWindow.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Fx/Ambient/FxSnowLayer.h"
#include "Game/UI/Panel/CNodeQueueManager.h"
#include "Library/Profiling/CPerfTrace.h"

#include <algorithm>

using engine::Ref;
using Zentik::localized;

namespace
{
constexpr int snowOffer = 20180321;

void trace(const char* label)
{
    Zentik::CPerfTrace::getInstance()->trace(label);
}

/// Whether there is a popup to show. It waits its turn.
bool queue(engine::Node* popup, bool hideHUD = false, bool showMask = false)
{
    // A popup that could not be created isn't queued and gives false, so callers treat it like one
    // that isn't due.
    if (popup)
        controllers()->getNodeQueueManager()->pushNodeToQueue(popup, PANEL_ZORDER, 0, hideHUD, showMask);
    return popup;
}

bool showLighthouseGuide()
{
    return CLuaHelper::askBool("lighthouse/controller.lua", "LightHouseController_showLightHoustGuideIfNeed");
}

bool showDailyOffer()
{
    // The feature has to be listed, but its enabled state isn't asked for. The script has the last
    // word.
    return getApp()->getLuaService()->getEnabled() && getApp()->getFeatureManager()->getFeature("discountdata") &&
           CLuaHelper::askBool("discountdata/launcherForAutomatic.lua", "popPromotionLayerAsFirstEnterEveryDay");
}

bool isShownOnServer(const char* guide)
{
    // A guide without an entry counts as not shown yet.
    return ServerStoredData::instance()->getBoolForKey(guide, false);
}

/// "2.3.1" and "2.3.4" tell of the same news when small versions don't count.
bool isSameNews(const std::string& seen, const std::string& current)
{
    if (!GlobalData::instance()->getConfigData()->getNotifyForSamllVersion())
        return seen == current;
    // Compares what stands before the last dot: "2.3.1" and "2.3.4" both give "2.3". A version
    // without a dot, such as one that is still empty, matches nothing here, so the news counts as
    // new.
    const size_t seenEnd = seen.rfind('.');
    const size_t currentEnd = current.rfind('.');
    return seenEnd != std::string::npos && currentEnd != std::string::npos &&
           seen.substr(0, seenEnd) == current.substr(0, currentEnd);
}

void answerHalloweenOffer(int index, IForcePostCallback* callback)
{
    constexpr int secondsToWait = 10;
    GlobalData* const session = GlobalData::instance();
    const bool accepted = index == AlertButtonOk || index == AlertButtonLeft;
    // Must be read before the flag below is set, or it would tell of the new state instead of the
    // old one.
    const bool wasOn = session->isMainFarmHalloweenThemeOn();
    session->setMainFarmHalloweenThemeFlag(accepted ? 3 : -1);
    // Accepting a theme that is already on changes nothing, so nothing is sent. Accepting it while
    // it is off, or declining it, posts the state; the tag comes back as the code in
    // onForcePostFinished, which then reloads.
    if (!accepted || !wasOn)
        QMGameStateController::instance()->forcePostAndWaitResponse(callback, secondsToWait, halloweenOfferAlertTag);
}

void switchSnowOff()
{
    // Without a snow layer on the shown farm, SnowAccLayer is left as it is, too.
    FxSnowLayer* const snow = GameScene::sharedInstance()->getSnowLayer();
    if (!snow)
        return;
    snow->setSnowEnable(false);
    SnowAccLayer::sharedInstance()->setEnabled(false);
}

/// Tab of the token store that the alert offers, or -1.
int getOfferedTab(int alert)
{
    // Tabs don't follow the order of the tags, so each pair is spelt out. The default has to be
    // negative, because the caller takes 0 and above for a tab.
    switch (alert)
    {
    case 9532:
        return 3;
    case 9533:
        return 1;
    case 9534:
        return 2;
    default:
        return -1;
    }
}
}

// Coming and going

void GameScene::onEnter()
{
    // A second entry would connect the signals again and repeat the popups. onExit has the
    // matching check.
    if (isOnStage())
        return;
    trace("start of GameScene::onEnter");
    // Connected on entry and dropped in onExit, so a farm that is off stage doesn't react to these
    // events.
    CQMEventCenter* const events = getApp()->getEventCenter();
    events->sigOpeningEnter.connect(this, &GameScene::onOpeningEnter);
    events->sigOpeningExit.connect(this, &GameScene::onOpeningExit);
    events->sigLoginReward.connect(this, &GameScene::onGetLoginReward);
    controllers()->getNodeQueueManager()->startScheduleCheck();
    Layer::onEnter();

    if (m_isViewFresh || m_isAccountChanged)
    {
        // Both flags are cleared before the call, so later returns take the short way until one of
        // them is set again. onOpeningExit is called directly here, and is also the handler of the
        // signal connected above.
        m_isViewFresh = false;
        m_isAccountChanged = false;
        onOpeningExit();
    }
    else
    {
        // Paid orders may have come up since the farm was built, or belong to who has logged in now.
        if (GlobalData::instance()->isMyFarm())
            QMSToraviService::getInstance()->checkIssueOrder();
        showGuidesOfReturn();
    }
    CDeepLinkHandler::getInstance()->doAction();
    if (m_isFastSwitchEntering)
        hasFastSwitchEnter();
    trace("end of GameScene::onEnter");
    QMSToraviService::getInstance()->checkAndShowMinorOnlineRestrictionAlert();
}

void GameScene::showGuidesOfReturn()
{
    // Stands outside the chain below, so a due reward doesn't keep a guide from being tried.
    controllers()->getFeedRewardController()->showReceiverRewardIfNeed();
    // The first guide that is shown ends the chain, so at most one of them comes up per return. On
    // a neighbor's farm the chain ends here as well, before the lighthouse guide and the
    // promotion.
    if (showFishingWharfGuideLayer() || controllers()->getAchievementController()->showAchievementGuideIfNeed() ||
        showFirstBackFromIslandGuideLayerIfNeed() || GlobalData::instance()->isNeighbor())
        return;
    if (!showLighthouseGuide())
        showNovicePromotionLayer();
}

void GameScene::onExit()
{
    if (!isOnStage())
        return;
    trace("start of GameScene::onExit");
    CQMEventCenter* const events = getApp()->getEventCenter();
    events->sigOpeningEnter.disconnect(this);
    events->sigOpeningExit.disconnect(this);
    events->sigLoginReward.disconnect(this);
    // When a visit begins, the farm that is left goes off stage last: the one that is shown has its popups already.
    if (this == sharedInstance())
    {
        Inspector::instance()->removeAllInspectObj();
        controllers()->getNodeQueueManager()->clearQueue();
        controllers()->getNodeQueueManager()->stopScheduleCheck();
    }
    // The mask is a child of this farm, not of the queue. It has to go even when the queue is left
    // running for the other farm, or it would still dim this one on its return.
    removeChildByTag(KMaskTag, true);
    Layer::onExit();
    if (m_isFastSwitchExiting)
        hasFastSwitchExit();
    trace("end of GameScene::onExit");
}

// What is due after a load

void GameScene::onOpeningEnter()
{
    // Stays hidden until showHUDWithMap brings it back, once no popup stands in the way.
    if (engine::Node* const hud = getHUDLayer())
        hud->setVisible(false);
}

void GameScene::onOpeningExit()
{
    trace("start of GameScene::onOpeningExit");
    QMSToraviService::getInstance()->checkIssueOrder();
    constexpr int levelOfNews = 8;
    const GlobalData* const session = GlobalData::instance();
    // The announcement is for the player's own first farm, from level 8 on.
    if (session->getPlayerData()->getLevel() >= levelOfNews && this == sharedFirstInstance() && session->isMyFarm())
        CLuaHelper::executeGlobalFunction("custom_activity/controller.lua", "ActivityController_autoPopupAnnoucement");

    // True for ordinary popups such as the update notes, too, not just for guides. In either case
    // the HUD is not brought back here.
    m_isShowingGuide = showDuePopups();
    // Called whatever was shown before, and without influence on the HUD.
    CLuaHelper::executeGlobalFunction("family/controller.lua", "FamilyController_tryToShowTutorail");
    if (!m_isShowingGuide)
        showHUDWithMap();
    if (DailyBonusContext::sharedDailyBonusContext()->getIsFirstLogin())
        Zentik::CSingleton<AdCenter>::instance()->getAdContext()->setCurrentRemindTimes(0);
    controllers()->getRatingController()->initialize();
    trace("end of GameScene::onOpeningExit");
}

bool GameScene::showDuePopups()
{
    // A tutorial or a running guide has the screen to itself: nothing else is queued, and true
    // keeps the HUD away.
    if (SeniorLevelTutorial::checkTutorialIsReady())
    {
        SeniorLevelTutorial::startTutorial();
        return true;
    }
    if (CGuideService::sharedInstance()->isInGuideMode())
        return true;

    const bool isHome = this == sharedFirstInstance();
    // Welcome-back reward and comeback panel exclude each other: the second is asked for only if
    // the first has nothing to show.
    bool isShown = isHome && (checkToShowWelcomeBackLayer() || checkToShowComeBackPanel());
    // |= evaluates its right side even if isShown is already true, so these popups are queued
    // behind an earlier one. Written with ||, they would be skipped.
    isShown |= isHome && showUpdateIntroductionLayer();
    isShown |= controllers()->getFeedRewardController()->showReceiverRewardIfNeed();
    if (isHome && (showFishingWharfGuideLayer() || showUnlockSFGuideLayerIfNeed()))
        return true;
    // The lighthouse guide ends the search but doesn't count as shown. If it is the sole thing
    // due, isShown is false and onOpeningExit brings up the HUD.
    if (showLighthouseGuide())
        return isShown;
    isShown |= controllers()->getActivityContext()->showActivityUIAtBegin();
    if (isHome && !GlobalData::instance()->isNeighbor())
    {
        // Asked for ahead of the condition, so that a novice promotion can't short-circuit it
        // away. Both offers may come up, and neither holds back the HUD by itself.
        const bool hasOffer = showDailyOffer();
        if (showNovicePromotionLayer() || hasOffer)
            return isShown;
    }
    // The check comes before isShown, so the alert is queued even behind other popups.
    return (isHome && checkToShowAlertWhenNotEnoughDiskSpace()) || isShown;
}

void GameScene::showHUDWithMap()
{
    HUDLayer* const hud = getHUDLayer2();
    // Taken from the shared farm, which need not be this one, while the HUD is this farm's own.
    GameMap* const map = sharedInstance()->getGameMapLayer();
    if (!hud || !map)
        return;
    // Too early while the map still loads. The request is left with the map instead of being
    // dropped.
    if (!map->isLoadCompleted())
        return map->setIsNeedShowHUD(true);
    hud->setVisible(true);
    hud->progressBarAction();
    getApp()->getEventCenter()->sigGameEvent(QMEvent()); // Stories that are complete already end now.
}

bool GameScene::showNovicePromotionLayer()
{
    constexpr int fromLevel = 4;
    constexpr int layerTag = 518;
    CPromotionController* const promotions = controllers()->getPromotionController();
    // No offer during the guide, below level 4 or when the controller holds it back.
    if (GlobalData::instance()->getIsNeedShowGuide() ||
        GlobalData::instance()->getPlayerData()->getLevel() < fromLevel || !promotions->isAutoShowFourNovicePromotion())
        return false;
    CNovicePromotionLayer* const offer = CNovicePromotionLayer::create();
    // Covers a failed create as well, so the calls on the offer below don't meet a null pointer.
    if (!queue(offer, false, true))
        return false;
    offer->setShowInQueue(true);
    offer->setTag(layerTag);
    return true;
}

bool GameScene::checkToShowWelcomeBackLayer()
{
    return WelcomeBackController::instance()->hasReward() && queue(WelcomeBackLayer::create());
}

bool GameScene::checkToShowComeBackPanel()
{
    // Needs the feature to be enabled and the script to agree. The launcher shows the panel
    // itself, so this one doesn't pass through queue here, and true means that the launcher was
    // run.
    const Zentik::CFeature* const feature = getApp()->getFeatureManager()->getFeature("come_back");
    if (!feature || !feature->getEnabled() || !CLuaHelper::askBool("come_back/controller.lua", "isCBOKForShow"))
        return false;
    getApp()->getLuaService()->executeScript("come_back/launcher.lua");
    return true;
}

bool GameScene::checkToShowAlertWhenNotEnoughDiskSpace()
{
    // Without a delegate, the alert just informs; no answer comes back to the farm.
    if (!QMUtils::isDeviceNearlyFull())
        return false;
    QMAlertWindow* const alert = QMAlertWindow::create(localized("alert_when_disk_space_not_engough"), nullptr,
                                                       localized("OK"), nullptr, nullptr, false, true);
    return queue(alert);
}

bool GameScene::showUpdateIntroductionLayer()
{
    GlobalData* const session = GlobalData::instance();
    const ConfigData* const config = session->getConfigData();
    const std::string& current = getApp()->getAppContext()->getAppMajorVersion();
    // Three conditions for the notes: the configuration wants them, the player has the level for
    // them, and the version differs from the one last shown.
    if (!config->getShowUpdateIntroduction() ||
        session->getPlayerData()->getLevel() < config->getLevelForNewVersionNoti() ||
        isSameNews(session->getUpdateIntroductionVersion(), current))
        return false;
    CUpdateIntroductionLayer* const notes = CUpdateIntroductionLayer::create();
    if (!queue(notes, true, true))
        return false;
    notes->setShowInQueue(true);
    // Remembered as soon as the notes are queued, not when they are read. If they could not be
    // created, the method has returned above and the next load tries again.
    session->setUpdateIntroductionVersion(current.c_str());
    return true;
}

// Guides of the own farm

bool GameScene::showFishingWharfGuideLayer()
{
    return controllers()->getFishingController()->getContext()->isNeedShowWharfGuide() &&
           queue(CGuideUnlockWharfLayer::create());
}

bool GameScene::showUnlockSFGuideLayerIfNeed()
{
    CSecondFarmContext* const secondFarm = controllers()->getSecondFarmController()->getContext();
    // At sea the farm and its boat can't be seen.
    if (!GlobalData::instance()->isMyFarm() || isFishing())
        return false;
    // Unlocking goes before entering: while both guides are due, the one for unlocking is shown.
    const bool isUnlocking = secondFarm->needShowUnlockGuild();
    if (!isUnlocking && !secondFarm->getNeedEnterSFGuide())
        return false;
    // Open layers are closed after it is certain that a guide is due, so a call without result
    // leaves them alone.
    closeAllLayers();
    return queue(isUnlocking ? CGuideUnlockSecondFarm::create() : CGuideEnterSecondFarm::create());
}

bool GameScene::showFirstBackFromIslandGuideLayerIfNeed()
{
    const CSecondFarmContext* const secondFarm = controllers()->getSecondFarmController()->getContext();
    // Comes after the airship guide and a first stay on the second farm, once the player is back
    // on the home farm. The server's flag for the mission panel guide keeps it from coming again.
    if (!GlobalData::instance()->isMyFarm() || isShownOnServer("shown_mission_panel_guide") ||
        !isShownOnServer("shown_first_use_airship") || !secondFarm->getEnteredSecondFarm() || !isOnHomeFarm())
        return false;
    // Drops the popups that still wait, so the guide doesn't have to queue behind them.
    controllers()->getNodeQueueManager()->clearQueue();
    return queue(CGuideUseMissionPanel::create());
}

bool GameScene::showAirShipFirstGuideIfNeed()
{
    // Shared by all farms for as long as the app runs. It bridges the time until the server's flag
    // is set, which doesn't happen here.
    static bool isShown = false;
    if (!GlobalData::instance()->isMyFarm() || isShownOnServer("shown_first_use_airship") || !isOnHomeFarm() ||
        isFishing() || isShown)
        return false;
    // Set before the guide is created, so there is one attempt per run of the app, whether it
    // succeeds or not.
    isShown = true;
    closeAllLayers();
    return queue(CGuideAirShipFirstUse::create());
}

// Alerts and their answers

void GameScene::onGetLoginReward(int coins, int premium)
{
    // A farm that hides hears of it, too.
    if (getHide() || CGuideService::sharedInstance()->isInGuideMode() || (coins <= 0 && premium <= 0))
        return;
    // Both amounts go into the list, even one that is 0, because the text takes them by position:
    // 100 coins without premium give "100" and "0".
    engine::Array* const amounts = engine::Array::create();
    for (const int amount : {coins, premium})
        amounts->addObject(engine::String::create(std::to_string(amount)));
    const char* const text = getApp()->getLocalizationManager()->getStringWithList("gotLoginReward", amounts);
    QMAlertWindow* const alert = QMAlertWindow::create(text, this, localized("OK"), nullptr, nullptr, false, true);
    alert->setTag(TAG_ALERT_WIN_FIRST_FB_REWARD);
    // Kept for addRCImage, which runs later, when the player presses OK.
    m_loginPremium = premium;
    m_alertKind = AlertKind::LoginReward;
    controllers()->getNodeQueueManager()->pushNodeToQueue(alert, QMALERT_ZORDER, 0, false, true);
}

void GameScene::addRCImage(QMAlertWindow* alert)
{
    const engine::Node* const button = alert ? alert->getOkButton() : nullptr;
    if (!button || !button->getParent())
        return;
    GameScene* const farm = sharedInstance();
    // The button's position counts from its parent, while the rewards fly on the farm. World
    // coordinates lead from one node to the other.
    const engine::Point world = button->getParent()->convertToWorldSpace(button->getPosition());
    const std::string reward = ",+" + std::to_string(std::max(1, m_loginPremium)) + " RC";
    QMAnimation::flyRewards(reward, farm->convertToNodeSpace(world), farm, alert->getZOrder());
}

void GameScene::showAlertWindowsForUpgradeVersion()
{
    constexpr float delay = 0.1f;
    const engine::Callback<> show(this, &GameScene::showUpgradeNotice);
    runAction(engine::Sequence::create({engine::Delay::create(delay), engine::CallFunction::create(show)}));
}

void GameScene::showUpgradeNotice()
{
    // In front of the scene's named orders: 1000000000 + 20000 = 1000020000, which still fits into
    // a 32-bit int.
    constexpr int order = BIGGER_ZORDER + 20000;
    addVisitLimitNotice(*this, order);
}

void GameScene::clickedButtonAtIndex(int index, QMAlertWindow* window)
{
    if (!window)
        return;
    const int tag = window->getTag();
    const bool isOk = index == AlertButtonOk;
    // Stays -1 unless OK was pressed, so closing an offer doesn't open the token store.
    const int offeredTab = isOk ? getOfferedTab(tag) : -1;
    if (tag == switchDepthAlertTag && isOk)
        switchTo16BitsMode(!isIn16BitsMode());
    else if (tag == TAG_ALERT_WIN_FIRST_FB_REWARD)
    {
        if (isOk)
            addRCImage(window);
    }
    else if (offeredTab >= 0)
    {
        // Closed first, so that the gift box doesn't stay open along with the store.
        closeGiftBoxLayer();
        showMysteryShopLayer(0, offeredTab, 0, false, true, true, false);
    }
    else if (tag == tradeShortageAlertTag && isOk)
        showTradeCurrencyLayer(false);
    else if (tag == premiumShortageAlertTag && isOk)
        showRCPromotionLayerLuaDriect();
    else if (tag == halloweenOfferAlertTag)
        answerHalloweenOffer(index, this);
    else if (tag == snowOffer)
    {
        if (isOk || index == AlertButtonLeft)
            switchSnowOff();
    }
    else if (tag != Tag_ALERT_FISH_WHARF_UNLOCK_REMINDER)
        answerCoinsShortage(index);
}

void GameScene::answerCoinsShortage(int index)
{
    // The kind stands in for the tag that the coins alert doesn't have. Without this check, an
    // unknown alert's left or right button would open a shop.
    if (m_alertKind != AlertKind::CoinsShortage)
        return;
    if (index == AlertButtonRight)
        showTradeCurrencyLayer(true);
    else if (index == AlertButtonLeft)
    {
        closeCurrentLayer();
        showStoreLayer(0, nullptr, 1);
    }
}

void GameScene::clickedButtonAtIndex(int index, QMCheckWindow* window, bool ticked)
{
    if (!window || window->getTag() != switchDepthAlertTag)
        return;
    // The tick is saved whichever button was pressed, on the device and in the server's data, so
    // declining can be made to last as well.
    if (ticked)
    {
        engine::UserDefaults::instance()->setBool("not_show_lite", true);
        ServerStoredData::instance()->setBoolForKey("not_show_lite", true);
    }
    // This window leads one way, to 16 bits, while the plain alert with the same tag toggles the
    // mode.
    if (index == AlertButtonOk)
        switchTo16BitsMode(true);
}

void GameScene::onForcePostFinished(int code, bool)
{
    // Other forced posts may report here, so the code is compared first. The reload doesn't depend
    // on the second argument.
    if (code == halloweenOfferAlertTag)
        getApp()->startLightLoad(false);
}
