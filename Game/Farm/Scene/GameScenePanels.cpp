/*
 * Opens and closes the panels that lie over the farm. A panel is usually known by a name:
 * registerLayer() turns the name into a tag, addPanel() adds the node with that tag, and
 * closePanel() finds it again by the same name. Most of the simple show methods go through open(),
 * which may first close the panel opened last and refuses a name that is already open. Some panels
 * go to the node queue instead and are closed by popping it. A farm that has been left, as told by
 * m_isLeft, takes no new panels.
 */
#include "Game/Farm/Scene/GameScene.h"

#include "Engine/Action/Fade.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Base/Array.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Framework/Localization/Localized.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Game/Common/Audio/CQMAudioService.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Scripting/CQMLuaService.h"
#include "Game/Daily/Activities/CBonusIntroductionLayer.h"
#include "Game/Daily/Calendar/CalendarController.h"
#include "Game/Daily/Calendar/CalendarSignInLayer.h"
#include "Game/Daily/GiftCodes/GiftPackageLayer.h"
#include "Game/Daily/GiftCodes/GiftPackageRewardLayer.h"
#include "Game/Daily/OnlineGifts/CGettingOnlineGiftPackageLayer.h"
#include "Game/Daily/OnlineGifts/COnlineGiftPackageController.h"
#include "Game/Farm/Map/Editor/MapEditChooseMirror.h"
#include "Game/Farm/Map/Expansion/CMapExpandLayer.h"
#include "Game/Goods/Barn/StoreLayer.h"
#include "Game/Goods/GiftBox/CGiftBoxFreeGiftLayer.h"
#include "Game/Goods/Warehouse/WarehousePanelLayer.h"
#include "Game/Guides/FirstUse/CGuideUnlockWharfLayer.h"
#include "Game/Guides/Pointers/CFocusAndGuideProduceLayer.h"
#include "Game/Guides/Pointers/CFocusAreaBaseLayer.h"
#include "Game/Guides/Tutorial/UI/HintDialogue.h"
#include "Game/Guides/Tutorial/UI/LightMaskLayer.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Objects/CombinedBases/CCombineDisplayPanel.h"
#include "Game/Objects/Construction/IncompleteBuilding.h"
#include "Game/Objects/OuterMap/AchievementHouse.h"
#include "Game/Objects/Upgrade/IncompleteLevelUpUI.h"
#include "Game/Offers/Ads/AdCenter.h"
#include "Game/Offers/Ads/CImageAdLayer.h"
#include "Game/Offers/Ads/ImageAdContext.h"
#include "Game/Offers/Ads/VideoAdRewardLayer.h"
#include "Game/Offers/Promotion/CRcTreeRenewalLayer.h"
#include "Game/Photos/CScreenShotEditorLayer.h"
#include "Game/Players/Inbox/MessageLayer.h"
#include "Game/Players/Neighbours/Adding/AddNeighborLayer.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Players/Neighbours/CNeighborList.h"
#include "Game/Players/Neighbours/ListPanel/NeighborLayer.h"
#include "Game/Players/SendGifts/SelectFriendLayer.h"
#include "Game/Players/SocialNetwork/CSNSManager.h"
#include "Game/Players/SocialNetwork/ConnectSNSLayer.h"
#include "Game/Players/SocialNetwork/LogIn/FacebookNeighbor.h"
#include "Game/Progress/Awards/CAchievementLayer.h"
#include "Game/Progress/Collections/CollectMachineLayer.h"
#include "Game/Progress/Collections/CollectMachineTipLayer.h"
#include "Game/Progress/Collections/CollectOpTradeLayer.h"
#include "Game/Progress/InviteAwards/InviteAchievementLayer.h"
#include "Game/Progress/Levels/CLevelPreviewLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Settings/AppUpdate/CUpdateGiftLayer.h"
#include "Game/Settings/CIssueReportLayer.h"
#include "Game/Settings/CSettingSupportLayer.h"
#include "Game/Settings/NewSettingLayer.h"
#include "Game/Settings/Rating/ReviewLayer.h"
#include "Game/UI/Panel/CLoadingScreen.h"
#include "Game/UI/Panel/CNodeQueueManager.h"
#include "Game/UI/Tip/TipUiUtils.h"
#include "Library/Debugging/LogTypes.h"
#include "Library/Debugging/Logging.h"

#include <cstdlib>
#include <cstring>

using engine::Node;
using engine::Ref;

namespace
{
// One above the panels, so that hint dialogues and light masks are drawn over them.
constexpr int guideOrder = PANEL_ZORDER + 1;

enum class Last
{
    Closes, ///< the panel that was opened last makes way
    Stays
};

/// Opens a panel that isn't open yet.
template <class Create> void open(GameScene* farm, const char* name, Last last, Create create)
{
    // This happens before the name is looked up. If the named panel is itself the last one, it is
    // closed and built anew; if it lies under another, that other one closes and the named panel
    // stays as it is.
    if (last == Last::Closes)
        farm->closeCurrentLayer();
    if (farm->hasLayer(name))
        return;
    // The panel is created only after the name has proved free, so none is built in vain. If
    // creation fails, no name is registered, but the last panel has already been closed.
    if (Node* const panel = create())
        farm->registerAndAddChild(panel, PANEL_ZORDER, name);
}

bool isNamed(const void* panel, const char* name, const char* function)
{
    // A null panel or an empty name is logged as a warning and refused. Callers that have only a
    // name to check pass some other pointer that isn't null, as closeLayer() does with the farm
    // itself.
    if (panel && name && *name)
        return true;
    getApp()->getDefaultLogger()->writeFormatLog(Zentik::LogWarning, LogCategory::GameScene,
                                                 "Invalid parameter when %s", function);
    return false;
}

void popFromQueue()
{
    // The call names no panel, so it relies on the one to be closed being the one whose turn it is
    // in the queue.
    controllers()->getNodeQueueManager()->popNodeFromQueue(true);
}
}

// All panels are known by name

void GameScene::registerAndAddChild(Node* panel, int z, const char* name)
{
    // Closing the chat runs a script before the farm owns the panel, so a reference is held until
    // it has been added.
    const Ref<Node> keep(panel);
    CLuaHelper::executeGlobalFunction("chat/launcher.lua", "closeChatUI");
    addPanel(panel, z, name);
}

void GameScene::addPanel(Node* panel, int z, const char* name)
{
    // The name is registered only together with the child. A farm that was left therefore keeps no
    // name without a panel, and the refused panel goes when its last reference does.
    if (!m_isLeft)
        addChild(panel, z, registerLayer(name));
}

void GameScene::closeCurrentLayer()
{
    // With true the entry is also taken off the register, whereas
    // showGettingOnlineGiftPackageLayer() passes false just to look. The entry goes even if no
    // child with its tag is found.
    const int tag = findCurrentLayer(true);
    Node* const panel = tag == noTag ? nullptr : childByTag(tag);
    if (!panel)
        return;
    // It may be at work: its own button has opened the next panel, or leads to another farm.
    panel->retain();
    // The extra reference is given up only when the pool is next emptied, so a button handler of
    // this panel can still finish after the removal.
    panel->autorelease();
    removeChild(panel);
    // Who is led on from there doesn't come back to the kitchen, neither now nor when the same panel closes next time.
    if (isA<StoreLayer>(panel) || isA<SelectFriendLayer>(panel))
        CGiftBoxFreeGiftLayer::resetReopenKitchenOrBeautyShop();
}

void GameScene::closeAllLayers(const char* names)
{
    // The names are separated by commas, and if one of them is open, nothing is closed at all.
    // Null or an empty list closes everything.
    std::string_view rest = names ? names : "";
    while (!rest.empty())
    {
        // For "A,B" the first round finds the comma at 1, checks "A" and drops two characters. The
        // second finds none, takes the end at 1, checks "B" and drops one, which leaves nothing.
        // Blanks aren't trimmed, so "A, B" would look for " B".
        const size_t end = std::min(rest.find(','), rest.size());
        if (hasLayer(std::string(rest.substr(0, end)).c_str()))
            return;
        rest.remove_prefix(std::min(end + 1, rest.size()));
    }
    // This ends because each closeCurrentLayer() takes one entry off the register, even when its
    // panel is gone already.
    while (hasLayer())
        closeCurrentLayer();
}

void GameScene::showPanel(Node* panel, const char* name)
{
    if (!panel || !name)
        return;
    // The panel is finished before it comes here, and closing the last one must not take it along.
    // If its name is still open further down, the new panel is dropped, though the last one has
    // been closed.
    const Ref<Node> keep(panel);
    closeCurrentLayer();
    if (!hasLayer(name))
        registerAndAddChild(panel, PANEL_ZORDER, name);
}

void GameScene::closePanel(const char* name)
{
    // An unknown name is ignored, so the close methods may be called when nothing is open. Unlike
    // closeCurrentLayer(), this holds no reference of its own: a panel that closes itself this way
    // may be gone when the call returns.
    if (name && hasLayer(name))
        removeChildByTag(unregisterLayer(name), true);
}

void GameScene::showLayer(engine::Layer* layer, const char* name)
{
    if (isNamed(layer, name, "showLayer"))
        showPanel(layer, name);
}

void GameScene::closeLayer(const char* name)
{
    if (isNamed(this, name, "closeLayer"))
        closePanel(name);
}

void GameScene::showIncompleteUI(engine::Layer* layer, const char* name)
{
    // Nothing makes way here: the last panel stays open, and the chat too, as addPanel() is called
    // directly.
    if (layer && name && !hasLayer(name))
        addPanel(layer, PANEL_ZORDER, name);
}

void GameScene::closeIncompleteUI(const char* name)
{
    closePanel(name);
}

void GameScene::showIncompleteLevelUpUI(IncompleteLevelUpUI* panel, const char* name)
{
    // The caller's reference is taken over. If the name is taken already or the farm was left, the
    // panel is freed at the end of this statement.
    if (panel)
        showIncompleteUI(Ref<IncompleteLevelUpUI>::adopt(panel).get(), name);
}

void GameScene::closeIncompleteLevelUpUI(const char* name)
{
    closeIncompleteUI(name);
}

void GameScene::addLoading()
{
    constexpr int order = 1000;
    // The earlier screen goes first, so there are never two from this farm. It also goes when no
    // new one can be shown because there is no stage or the farm was left.
    removeLoading();
    engine::Scene* const stage = engine::Director::instance()->getRunningScene();
    if (!stage || m_isLeft)
        return;
    loadingScene_ = Ref<CLoadingScreen>::adopt(new CLoadingScreen);
    loadingScene_->setPosition(engine::Point());
    // The loading screen hangs on the running stage and not on the farm, so the farm's panels and
    // their register don't know of it.
    stage->addChild(loadingScene_.get(), order, 1);
}

void GameScene::removeLoading()
{
    if (loadingScene_)
        loadingScene_->removeFromParent();
    loadingScene_ = nullptr;
}

void GameScene::willShowPannel(Node* panel)
{
    constexpr float seconds = 0.3f;
    if (!panel)
        return;
    // The scale is set before the action starts, so the panel grows from 0.9 to 1 within the same
    // 0.3 seconds in which it fades in.
    panel->setScale(0.9f);
    panel->runAction(engine::Parallel::create({engine::FadeIn::create(seconds), engine::ScaleTo::create(seconds, 1)}));
}

void GameScene::willClosePannel(Node* mask, Node* panel)
{
    closePannel(mask);
    closePannel(panel);
}

void GameScene::closePannel(Node* panel)
{
    // This works on the node alone and leaves the register as it is, so a panel that was opened by
    // name is closed with closePanel() instead.
    if (panel)
        panel->removeFromParent();
}

// Panels with nothing special

void GameScene::showSettingLayer()
{
    open(this, "NewSettingLayer", Last::Closes, NewSettingLayer::create);
}

void GameScene::closeSettingLayer()
{
    closePanel("NewSettingLayer");
}

void GameScene::showMapChooseMirrorLayer()
{
    open(this, "MapEditChooseMirror", Last::Closes, MapEditChooseMirror::create);
}

void GameScene::closeMapChooseMirrorLayer()
{
    closePanel("MapEditChooseMirror");
}

void GameScene::showCIssueReportLayer()
{
    open(this, "CIssueReportLayer", Last::Closes, CIssueReportLayer::create);
}

void GameScene::closeCIssueReportLayer()
{
    closePanel("CIssueReportLayer");
}

void GameScene::showMesssageLayer(int tab)
{
    // Without this check, open() would close a message panel that lies on top and build it anew.
    // As it is, an open one stays untouched and the new tab is ignored.
    if (!hasLayer("MessageLayer"))
        open(this, "MessageLayer", Last::Closes, [tab] { return MessageLayer::create(tab); });
}

void GameScene::closeMessageLayer()
{
    closePanel("MessageLayer");
}

void GameScene::showNeighborLayer()
{
    // When proceedToShow() returns true, nothing is opened or closed here.
    if (!controllers()->getNeighborController()->proceedToShow())
        open(this, "NeighborLayer", Last::Closes, NeighborLayer::create);
}

void GameScene::closeNeighborLayer()
{
    closePanel("NeighborLayer");
}

void GameScene::showAchievementLayer()
{
    // The tip button and the house are changed first, whether or not the panel can be created
    // afterwards.
    if (HUDLayer* const hud = getHUDLayer2())
        hud->showAchievementTipBtn(false);
    AchievementHouse::changeShowState(false);
    open(this, "CAchievementLayer", Last::Closes, CAchievementLayer::create);
}

void GameScene::closeAchievementLayer()
{
    closePanel("CAchievementLayer");
}

void GameScene::showLevelPreviewLayer()
{
    open(this, "CLevelPreviewLayer", Last::Closes, CLevelPreviewLayer::create);
}

void GameScene::closeLevelPreviewLayer()
{
    closePanel("CLevelPreviewLayer");
}

void GameScene::showInviteAchievementLayer()
{
    open(this, "InviteAchievementLayer", Last::Closes, InviteAchievementLayer::create);
}

void GameScene::closeInviteAchievementLayer()
{
    closePanel("InviteAchievementLayer");
}

void GameScene::showUpdatingRewardLayer()
{
    open(this, "CUpdateGiftLayer", Last::Closes, CUpdateGiftLayer::create);
}

void GameScene::closeUpdatingRewardLayer()
{
    closePanel("CUpdateGiftLayer");
}

void GameScene::showMapExpandLayer()
{
    open(this, "CMapExpandLayer", Last::Closes, CMapExpandLayer::create);
}

void GameScene::closeMapExpandLayer()
{
    closePanel("CMapExpandLayer");
}

void GameScene::showScreenShotLayer()
{
    open(this, "CScreenShotEditorLayer", Last::Closes, CScreenShotEditorLayer::create);
}

void GameScene::closeScreenShotLayer()
{
    closePanel("CScreenShotEditorLayer");
}

void GameScene::showGiftPackageLayer()
{
    open(this, "GiftPackageLayer", Last::Closes, GiftPackageLayer::create);
}

void GameScene::closeGiftPackageLayer()
{
    closePanel("GiftPackageLayer");
}

void GameScene::showGiftPackageRewardLayer()
{
    open(this, "GiftPackageRewardLayer", Last::Closes, GiftPackageRewardLayer::create);
}

void GameScene::closeGiftPackageRewardLayer()
{
    closePanel("GiftPackageRewardLayer");
}

void GameScene::showBonusIntroductionLayer()
{
    open(this, "CBonusIntroductionLayer", Last::Closes, [] { return engine::make<CBonusIntroductionLayer>(); });
}

void GameScene::closeBonusIntroductionLayer()
{
    closePanel("CBonusIntroductionLayer");
}

void GameScene::showSettingSupportLayer(bool fromHelpShift)
{
    open(this, "CSettingSupportLayer", Last::Closes, [=] { return CSettingSupportLayer::create(fromHelpShift); });
}

void GameScene::popSettingSupportLayer()
{
    // It has the same name as in showSettingSupportLayer(), so one close method serves both. Here
    // the panel beneath stays open and is visible again after closing.
    open(this, "CSettingSupportLayer", Last::Stays, [] { return CSettingSupportLayer::create(false); });
}

void GameScene::closeSettingSupportLayer()
{
    closePanel("CSettingSupportLayer");
}

void GameScene::showWarehouseLayer(int itemId)
{
    // If the warehouse is open already, it stays as it is and the new item is ignored.
    open(this, "WarehousePanelLayer", Last::Stays, [=] { return WarehousePanelLayer::create(itemId); });
}

void GameScene::closeWarehouseLayer()
{
    closePanel("WarehousePanelLayer");
}

void GameScene::showCollectMachineLayer(int machineId, int rewardId)
{
    // A machine panel that lies on top is closed and built anew, so it shows the machine and
    // reward of this call.
    open(this, "CollectMachineLayer", Last::Closes, [=] { return CollectMachineLayer::create(machineId, rewardId); });
}

void GameScene::closeCollectMachineLayer()
{
    closePanel("CollectMachineLayer");
}

void GameScene::showCollectOpTradeLayer(int machineId)
{
    open(this, "CollectOpTradeLayer", Last::Closes, [=] { return CollectOpTradeLayer::create(machineId); });
}

void GameScene::closeCollectOpTradeLayer()
{
    closePanel("CollectOpTradeLayer");
}

void GameScene::showCollectMachineTipLayer(int itemId)
{
    open(this, "CollectMachineTipLayer", Last::Stays, [=] { return CollectMachineTipLayer::create(itemId); });
}

void GameScene::closeCollectMachineTipLayer()
{
    closePanel("CollectMachineTipLayer");
}

void GameScene::showCombineDisplayPanel(AreaBase* base, bool fromUpgradeList)
{
    // The panel goes to the shared farm, which may be another one than this.
    if (base)
        sharedInstance()->showPanel(CCombineDisplayPanel::create(base, fromUpgradeList), "CCombineDisplayPanel");
}

void GameScene::showRcTreeRenewalLayer()
{
    // The panel is created while the last one is still open, and if that fails, showPanel() closes
    // nothing. With open() it is the other way round: the last panel is closed first.
    showPanel(CRcTreeRenewalLayer::create(), "CRcTreeRenewalLayer");
}

void GameScene::closeRcTreeRenewalLayer()
{
    closePanel("CRcTreeRenewalLayer");
}

void GameScene::closeNovicePromotionLayer()
{
    closePanel("CNovicePromotionLayer");
}

// The calendar

void GameScene::showDailyBonusLayer()
{
    // The three ways to open the calendar differ in their mode but share one name, so no two of
    // them are registered at the same time.
    open(this, "CalendarSignInLayer", Last::Closes, [] { return CalendarSignInLayer::create(CDLayerModeDailyBonus); });
}

void GameScene::closeDailyBonusLayer(bool fromQueue)
{
    // A panel from the queue is popped from there, because closePanel() finds only what was
    // registered by name.
    if (fromQueue)
        popFromQueue();
    else
        closePanel("CalendarSignInLayer");
}

bool GameScene::showCalendarLayer()
{
    // A disabled calendar leaves the open panels alone and plays no sound. Otherwise the result is
    // true, even if the panel couldn't be created.
    if (!controllers()->getCalendarController()->isEnable())
        return false;
    getApp()->getAudioService()->playEffect("panel_open.mp3");
    open(this, "CalendarSignInLayer", Last::Closes, [] { return CalendarSignInLayer::create(CDLayerModeAuto); });
    return true;
}

bool GameScene::showCalendarLayeratDaily()
{
    // Here nobody asks whether the calendar is enabled, no sound is played, and the result is true
    // in any case.
    open(this, "CalendarSignInLayer", Last::Closes, [] { return CalendarSignInLayer::create(CDLayerModeCalendar); });
    return true;
}

void GameScene::closeCalendarLayer()
{
    // With the calendar disabled this does nothing, while closeDailyBonusLayer(false) closes the
    // same name without asking.
    if (controllers()->getCalendarController()->isEnable())
        closePanel("CalendarSignInLayer");
}

// Neighbours and friends

void GameScene::showFacebookNeighborLayer()
{
    open(this, "FacebookNeighborLayer", Last::Stays, FacebookNeighbor::create);
}

bool GameScene::showAddNeighborLayer()
{
    // Reaching the limit is enough: with a limit of 50, a player who has 50 neighbours gets the
    // tip and false, one with 49 gets the panel.
    if (CNeighborList::sharedNeighborList()->getPermanentNeighborsCount() >=
        GlobalData::instance()->getConfigData()->getMaxNeighborLimit())
    {
        // The tip is added as a plain child without a name, so closeCurrentLayer() and
        // closeAllLayers() don't touch it.
        addChild(TipUiUtils::getTip(Zentik::localized("neighborlimit_alert_umax"), 0, 4), QMALERT_ZORDER);
        return false;
    }
    open(this, "AddNeighborLayer", Last::Closes, AddNeighborLayer::create);
    return true;
}

void GameScene::closeAddNeighborLayer()
{
    closePanel("AddNeighborLayer");
}

void GameScene::showSelectFriendLayer(int kind, const char* giftId)
{
    int level = 0;
    int experience = 0;
    // Invitations for the warehouse are never turned into special gifts, and the script is asked
    // only if scripts and the feature are both on.
    if (kind != kFromTypeWarehouseInvite && getApp()->getLuaService()->getEnabled() &&
        getApp()->getFeatureManager()->getFeature("special_gift"))
    {
        // Special gifts are for close friends.
        CLuaHelper::Values results;
        // The script is asked for two values, level and experience. A null or non-numeric gift is
        // looked up as 0.
        CLuaHelper::executeGlobalFunction("special_gift/controller.lua", "getFreeSpecialGiftDataById",
                                          {std::atoi(giftId ? giftId : "")}, results, 2);
        // A first value of -1 means that there is no special gift, and kind, level and experience
        // stay as they were. With 3 and 120, a kFromTypeSendGift becomes kFromTypeSendSpecialGift
        // with level 3 and experience 120. Kinds not listed below keep their value but still pass
        // on both numbers.
        if (!results.empty() && CLuaHelper::getIntValue(results.front()) != -1)
        {
            level = CLuaHelper::getIntValue(results.front());
            experience = CLuaHelper::getIntValue(results.back());
            if (kind == kFromTypeWarehouseLevelUpInvite || kind == kFromTypeWishGift)
                kind = kFromTypeWishSpecialGift;
            else if (kind == kFromTypeSendGift)
                kind = kFromTypeSendSpecialGift;
        }
    }
    showSelectFriendLayerForSpecial(kind, giftId, level, experience, 0, true, nullptr);
}

void GameScene::showSelectFriendLayerForSpecial(int kind, const char* giftId, int level, int experience, int handler,
                                                bool closeCurrent, PlayerData* player)
{
    // The last panel closes before the name is looked up, so a friend list on top is replaced. If
    // closeCurrent is false, an open list stays and the new request is dropped.
    if (closeCurrent)
        closeCurrentLayer();
    if (hasLayer("SelectFriendLayer"))
        return;
    if (Node* const panel =
            SelectFriendLayer::create(static_cast<fromType>(kind), giftId, level, experience, handler, player))
        addPanel(panel, PANEL_ZORDER, "SelectFriendLayer");
}

void GameScene::closeSelectFriendLayer()
{
    // Closed by name, the list leaves the reminder about the kitchen as it is, and the next call
    // can act on it. When closeCurrentLayer() removes the same list, it clears the reminder
    // instead.
    closePanel("SelectFriendLayer");
    reopenKitchenLayerIfNeeded();
}

void GameScene::showConnectSNSLayer(int platform, const char* text)
{
    // The panel isn't added here but only given the tag by which closePanel() looks for it. If the
    // name is registered already, its tag is used again instead of registering it twice.
    if (Node* const panel = ConnectSNSLayer::show(static_cast<kSNSPlatform>(platform), text))
        panel->setTag(hasLayer("ConnectSNSLayer") ? findLayerTag("ConnectSNSLayer") : registerLayer("ConnectSNSLayer"));
}

void GameScene::closeConnectSNSLayer()
{
    closePanel("ConnectSNSLayer");
}

// Gifts for time in the game, and ads

void GameScene::showGettingOnlineGiftPackageLayer()
{
    // This only looks at the last panel. If it is the gift panel itself, it stays, and open() then
    // finds its name taken and does nothing; any other panel makes way.
    const int last = findCurrentLayer(false);
    if (last != noTag && !dynamic_cast<CGettingOnlineGiftPackageLayer*>(childByTag(last)))
        closeCurrentLayer();
    open(this, "CGettingOnlineGiftPackageLayer", Last::Stays, CGettingOnlineGiftPackageLayer::create);
}

void GameScene::closeGettingOnlineGiftPackageLayer()
{
    closePanel("CGettingOnlineGiftPackageLayer");
    // The rating panel is considered only after the gift panel has been closed, so that the two
    // don't lie over each other.
    if (controllers()->getOnlineGiftPackageController()->getShowRatingPanel())
        ReviewLayer::showReviewLayer();
}

void GameScene::showVideoAdRewardLayer(int type)
{
    // The farm is held by the posted call until it runs. If it has been left by then, addPanel()
    // refuses the panel.
    engine::Director::instance()->post([self = Ref<GameScene>(this), type]
                                       { self->showVideoAdRewardLayerLater(type); });
}

void GameScene::showVideoAdRewardLayerLater(int type)
{
    // Offer and reward share one name. If the offer were still registered, open() would find the
    // name taken and show no reward.
    if (type == VideoAdTokenStoreReward)
        closeVideoAdRewardLayer(); // the offer may still be closing
    // Only these two types close the last panel; the others are laid over it.
    const bool makesRoom = type == VideoAdOffer || type == VideoAdReward;
    open(this, "VideoAdRewardLayer", makesRoom ? Last::Closes : Last::Stays,
         [type]
         {
             auto* const panel = new VideoAdRewardLayer(static_cast<VideoAdRewardLayerType>(type));
             return engine::autoreleased(panel, panel->init());
         });
}

void GameScene::showVideoAdRewardLayerInQueue(int type)
{
    // The reference belongs to this function: if init() fails, the panel is freed on return, and
    // otherwise the queue has to hold it from then on.
    const auto panel =
        Ref<VideoAdRewardLayer>::adopt(new VideoAdRewardLayer(static_cast<VideoAdRewardLayerType>(type)));
    if (!panel->init())
        return;
    panel->setShowInQueue(true);
    // No name is registered here, so closeVideoAdRewardLayer() isn't the way to close a queued
    // panel.
    controllers()->getNodeQueueManager()->pushNodeToQueue(panel.get(), PANEL_ZORDER, 0, true, true);
}

void GameScene::closeVideoAdRewardLayer()
{
    closePanel("VideoAdRewardLayer");
}

void GameScene::showImageAdLayer()
{
    // The last panel closes even if no ad panel can be created afterwards. The ad itself is queued
    // without a name, which is why closeImageAdLayer() pops the queue.
    closeCurrentLayer();
    const ImageAdContext* const ad = AdCenter::instance()->getImageAdContext();
    CImageAdLayer* const panel =
        CImageAdLayer::create(ad->getImageUrl(), ad->getImageFile(), ad->getLinkUrl(), ad->getShowDuration());
    if (panel)
        controllers()->getNodeQueueManager()->pushNodeToQueue(panel, PANEL_ZORDER, 0, true, true);
}

void GameScene::closeImageAdLayer()
{
    popFromQueue();
}

void GameScene::closeNovicePromoitonLayerFromHUD()
{
    if (HUDLayer* const hud = getHUDLayer2())
        hud->closeNovicePromotionLayer();
}

void GameScene::closeUpdateIntroductionLayer()
{
    popFromQueue();
}

// Building, and what guides show

void GameScene::showIncompleteBuildLayer(AreaBase* area, const engine::Callback<int>& completed)
{
    // The callback is set before the panel is shown. If such a panel is open on the shared farm
    // already, the new one is freed here together with its callback.
    const auto panel = Ref<IncompleteBuilding>::adopt(new IncompleteBuilding(area));
    panel->setBuildCompleteFunc(completed);
    sharedInstance()->showIncompleteUI(panel.get(), "IncompleteBuilding");
}

void GameScene::showFocusAreaBaseLayer(AreaBase* area, int productId)
{
    // Guides need a clear view, so every named panel is closed first. A product of 0 or less
    // points at the area alone, while 12, say, also guides through making that product; both share
    // one name and one close method.
    closeAllLayers();
    engine::Layer* const guide =
        productId < 1 ? CFocusAreaBaseLayer::create(area) : CFocusAndGuideProduceLayer::create(area, productId);
    if (guide)
        showLayer(guide, "CFocusAreaBaseLayer");
}

void GameScene::closeFocusAreaBaseLayer()
{
    closePanel("CFocusAreaBaseLayer");
}

void GameScene::showIntroDialogue(const char* layoutFile, const char* text, const char* button)
{
    // A std::string must not be built from a null pointer, so null becomes an empty text.
    const auto textOf = [](const char* from) { return std::string(from ? from : ""); };
    HintDialogue* const dialogue = HintDialogue::create(textOf(layoutFile), textOf(text), textOf(button));
    if (!dialogue)
        return;
    // The old dialogue is removed only once the new one exists, so a failed creation leaves it in
    // place.
    closePanel("HintDialogue");
    registerAndAddChild(dialogue, guideOrder, "HintDialogue");
}

void GameScene::closeIntroDialogue()
{
    // The dialogue is looked up before its name is given up, since afterwards it couldn't be found
    // by name. It then closes itself, while the name is free for the next one at once.
    auto* const dialogue = findPanel<HintDialogue>("HintDialogue");
    unregisterLayer("HintDialogue");
    if (dialogue)
        dialogue->closeDialogue();
}

void GameScene::showFishingWharfGuideLayerFireWorks()
{
    // The guide is searched for by type among the children, so it needs no registered name, and
    // every one found sets off its fireworks.
    for (engine::Object* const child : *getChildren())
        if (auto* const guide = dynamic_cast<CGuideUnlockWharfLayer*>(child))
            guide->fireWork();
}

void GameScene::showLightMaskLayer(float x, float y, float radius, bool real, uint8_t opacity, bool fadeIn)
{
    // A mask that is open already stays as it is; to change it, it has to be moved or closed
    // first.
    LightMaskLayer* const mask = hasLayer("LightMaskLayer") ? nullptr : LightMaskLayer::create();
    if (!mask)
        return;
    mask->setup(x, y, radius, real, opacity, fadeIn);
    registerAndAddChild(mask, guideOrder, "LightMaskLayer");
}

void GameScene::moveLightMaskLayer(float x, float y, float radius, float seconds)
{
    // Without an open mask there is nothing to move, and the call is ignored.
    if (auto* const mask = findPanel<LightMaskLayer>("LightMaskLayer"))
        mask->moveHole(x, y, radius, seconds);
}

void GameScene::showRectLightMaskLayer(float x, float y, float width, float height, bool real, uint8_t opacity,
                                       bool fadeIn)
{
    // Round and rectangular masks share one name, so neither is opened while the other is there,
    // and closeLightMaskLayer() serves both.
    LightMaskLayer* const mask = hasLayer("LightMaskLayer") ? nullptr : LightMaskLayer::create();
    if (!mask)
        return;
    mask->setup(x, y, width, height, real, opacity, fadeIn);
    registerAndAddChild(mask, guideOrder, "LightMaskLayer");
}

void GameScene::moveRectLightMaskLayer(float x, float y, float width, float height, float seconds)
{
    if (auto* const mask = findPanel<LightMaskLayer>("LightMaskLayer"))
        mask->moveRect(x, y, width, height, seconds);
}

bool GameScene::closeLightMaskLayer()
{
    // This is asked before closing, because the name is gone afterwards and the caller wants to
    // know whether a mask was there.
    const bool isOpen = hasLayer("LightMaskLayer");
    closePanel("LightMaskLayer");
    return isOpen;
}
