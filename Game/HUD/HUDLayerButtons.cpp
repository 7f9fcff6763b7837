/*
 * Turns a tap on a HUD button into its effect. menuCallback checks that the menu may react, folds
 * what is open, and offers the button's tag to pressTool, pressPanelButton and pressModeButton in
 * turn; the first that returns true ends the search, and pressCounter gets what is left. Map modes
 * are requested through the event center, while panels open through the scene, a feature or a Lua
 * script. The end of the file holds the delayed hint that leads to the shop and the answers to
 * alerts, which find their way back by the alert's tag.
 */
#include "Game/HUD/HUDLayer.h"

#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Scripting/CFeature.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/Audio/PlaySound.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Island/CSecondFarmContext.h"
#include "Game/Farm/Island/CSecondFarmController.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/Expansion/GameMapExpandBlock.h"
#include "Game/Farm/Map/Expansion/MapTileController.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/Roads/PetConnectCheck.h"
#include "Game/Farm/Map/Roads/RoadsEditWarningUI.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Goods/Shop/Supplies.h"
#include "Game/Goods/Warehouse/BuildingUI.h"
#include "Game/Guides/CGuideIntroductionLayer.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Guides/ShowMe/CTaskGuideLayer.h"
#include "Game/HUD/CMenuLayer.h"
#include "Game/HUD/HUDCommon.h"
#include "Game/HUD/HUDTag.h"
#include "Game/HUD/InfoBar/CInfoBarGroup.h"
#include "Game/HUD/ModeTip.h"
#include "Game/HUD/ToolLocks.h"
#include "Game/Objects/CollectingDecorations/CollectableDecorationController.h"
#include "Game/Objects/CombinedBases/CombineController.h"
#include "Game/Objects/Construction/IncompleteWarehouse.h"
#include "Game/Objects/Machines/AutomationManager.h"
#include "Game/Offers/Promotion/CNovicePromotionLayer.h"
#include "Game/Offers/Promotion/CPromotionController.h"
#include "Game/Offers/Vip/VipManager.h"
#include "Game/Progress/Gallery/CCollectionHouse.h"
#include "Game/Progress/Levels/CLevelPreviewController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Tip/TipUiUtils.h"

using engine::MenuItemSprite;
using engine::Node;
using engine::Point;

namespace
{
// Links the alert from pressAutoBargain to its answer in clickedButtonAtIndex, so it must differ
// from the other alert tags tested there.
constexpr int bargainAlertTag = 20160928;

// Classes of the shop
constexpr int specialDealsClass = 1;
constexpr int premiumCurrencyClass = 2;

void askForState(int state)
{
    getApp()->getEventCenter()->sigMapStateChanged(state);
}

GameScene* farm()
{
    return GameScene::sharedInstance();
}

void showTip(HUDLayer* hud, const char* key)
{
    if (TipUiUtils* const tip = TipUiUtils::getTip(Zentik::localized(key), 0, 4))
        hud->addChild(tip);
}

void completeGuideStep()
{
    if (CTaskGuideLayer* const guide = CTaskGuideLayer::instance())
        guide->onStepCompleted();
}

// Does nothing once the feature's lesson is done, so the tools can call it on each use. The
// buttons are refreshed after the feature is marked, so that they can show the new state.
void endLesson(HUDLayer* hud, const char* feature)
{
    CGuideService* const guide = CGuideService::sharedInstance();
    if (!guide->isFeatureNeedFTUE(feature))
        return;
    guide->setFeatureFTUEDone(feature);
    hud->updateToolsBtn();
}

/// While the map is in some states, most buttons must not disturb it.
bool isAllowedInState(int state, int tag)
{
    using namespace HUDTag;
    static const std::set<int> inRoadEditor = {HUDTag::state, transparent,   roadsSelect, roadsRoad,
                                               roadsPond,     roadsFlatMode, roadsStore,  roadEditorWarning};
    // In the plow state a press on the move tool is refused, while the state button, which leads
    // back out, gets through. In map edit two tags pass; in the remaining states all do.
    if (state == GameMapState_plow)
        return inRoadEditor.count(tag) != 0;
    return state != GameMapState_mapEdit || tag == transparent || tag == flatMode;
}
}

void HUDLayer::menuCallback(engine::Object* sender)
{
    GameMap* const map = farm()->getGameMapLayer();
    auto* const button = dynamic_cast<Node*>(sender);
    if (!map || !menuEnabled || !button)
        return;
    // From here on a press has effects even if it is refused further down: a button that isn't
    // allowed in the current state still folds the open groups and hides the banner.
    map->setLastTapedItem(nullptr);
    const int tag = button->getTag();
    const auto isFolding = [](const engine::Ref<CInfoBarGroup>& group) { return group && group->isInfoGroupFolding(); };
    if (isFolding(infoBarGroup) || isFolding(currencyGroup))
        return;
    // The unfold button is left out because pressInfoUnfold needs to see whether the group was
    // folded before the press.
    if (tag != HUDTag::infoUnfold)
        foldInfoGroup();
    foldCurrencyGroup();
    AutomationManager* const automation = AutomationManager::instance();
    // The automation button switches its panel itself. Hiding the panel here first would make
    // pressAutomation take it for closed and open it again.
    if (tag != HUDTag::automation && tag != HUDTag::transparent && automation->isAutomationPanelVisible())
        automation->hideAutomationButtonOnMakers();
    QMUtils::hideAdBanner();
    // While a guide layer exists, the map's slide action is left alone and the state doesn't block
    // any button.
    if (!CGuideService::sharedInstance()->getGuideLayer())
    {
        map->setSlideAction(Slide_None);
        if (!isAllowedInState(map->getState(), tag))
            return;
    }
    // A handler may switch the scene or rebuild buttons. These references keep the layer and the
    // button alive until the handler has returned.
    const engine::Ref<HUDLayer> self(this);
    const engine::Ref<Node> keptButton(button);
    // The order matters because of the short circuit: a handler runs when those before it didn't
    // know the tag. True means that the tag was recognized, not that something happened.
    if (!pressTool(tag, button) && !pressPanelButton(tag, button) && !pressModeButton(tag, button))
        pressCounter(tag);
}

// The tools. What belongs to the folding menu waits until it has folded.

bool HUDLayer::pressTool(int tag, Node* button)
{
    GameMap* const map = farm()->getGameMapLayer();
    // Folds the menu if it is open and leaves a folded one alone, unlike the tools button, which
    // toggles it.
    const auto foldMenu = [this]
    {
        if (!toolMenuFolded)
            foldButtons(toolMenu, true);
    };
    switch (tag)
    {
    case HUDTag::tools:
        // Comes before the check for a running fold, so the storage mode is left even if the rest
        // of the press is ignored.
        if (map->getState() == GameMapState_useStorage)
            askForState(GameMapState_normal);
        if (toolMenuFolding)
            return true;
        // Sound and guide step both look at the state before foldButtons is called. The step
        // counts as done when the menu opens, not when it closes.
        playSound(toolMenuFolded ? "dragInToPanel.mp3" : "dragOutPanel.mp3");
        if (toolMenuFolded)
            completeGuideStep();
        foldButtons(toolMenu, !toolMenuFolded);
        return true;
    case HUDTag::automation:
        if (!toolMenuFolding)
            pressAutomation(button);
        return true;
    case HUDTag::plow:
        if (toolMenuFolding)
            return true;
        playClick();
        foldMenu();
        // Selected before the state is requested, so that whoever reacts to the plow state finds
        // the item in place.
        map->setSelectedItemId(1);
        askForState(GameMapState_plow);
        modeTip::show(this, "PLOW_SELECTION_TIP");
        return true;
    case HUDTag::move:
        playClick();
        // isLocked shows its hint as a side effect, so its place in the condition counts: no hint
        // while map editing is disabled, but one during a running fold.
        if (!map->isMapEditEnabled() || isLocked(button) || toolMenuFolding)
            return true;
        foldMenu();
        askForState(GameMapState_move);
        modeTip::show(this, "MOVE_SELECTION_TIP");
        endLesson(this, "move_rotate");
        return true;
    case HUDTag::storage:
        // The lock is tested before the click sound, so a locked tool answers with the hint alone.
        if (isLocked(button) || toolMenuFolding)
            return true;
        playClick();
        foldMenu();
        enterStorage();
        endLesson(this, "warehouse_save_item");
        return true;
    case HUDTag::sell:
        if (isLocked(button) || toolMenuFolding)
            return true;
        playClick();
        askForState(GameMapState_sell);
        modeTip::show(this, "SELL_SELECTION_TIP");
        endLesson(this, "sell_map_item");
        return true;
    case HUDTag::gallery:
        if (toolMenuFolding)
            return true;
        playClick();
        foldMenu();
        if (CCollectionHouse* const house = CCollectionHouse::sharedInstance())
            house->tryEnterRegisterMode();
        return true;
    case HUDTag::mapSearch:
        if (!toolMenuFolding)
        {
            foldMenu();
            farm()->showMapSearchLayer();
        }
        return true;
    case HUDTag::machineUpgrade:
        if (!toolMenuFolding)
        {
            foldMenu();
            CLuaHelper::executeGlobalFunction("machine/controller.lua", "ShowAllMachineUpgradeLayer");
        }
        return true;
    case HUDTag::autoBargain:
        if (!toolMenuFolding)
            pressAutoBargain();
        return true;
    default:
        return false;
    }
}

/// Says so beside the button.
bool HUDLayer::isLocked(const Node* tool)
{
    // An empty reason means the tool is free to use. Otherwise the hint is shown right here, so
    // callers just have to stop.
    const std::string reason = getToolLock(tool->getTag());
    if (reason.empty())
        return false;
    showLockingHint(reason, tool->getPosition());
    return true;
}

void HUDLayer::pressAutomation(Node* button)
{
    constexpr int alertZOrder = 10;
    playClick();
    AutomationManager* const automation = AutomationManager::instance();
    // Closing is tested before the lock, so an open panel can be closed without passing the lock
    // check. A locked button returns before the menu folds or the state changes.
    if (automation->isAutomationPanelVisible())
        automation->hideAutomationButtonOnMakers();
    else if (isLocked(button))
        return;
    else
    {
        automation->showAutomationButtonOnMakers();
        if (!GlobalData::instance()->getPlayerData()->getOP())
        {
            QMAlertWindow* const alert =
                QMAlertWindow::create(Zentik::localized("NOT_ENOUGH_OP"), this, "OK", "cancel");
            alert->showIcon(IconType_OP);
            // The tag brings the answer back to clickedButtonAtIndex, where OK opens the supplies
            // for operations. The alert doesn't stop the mode: the steps below still run.
            addChild(alert, alertZOrder, HUDTag::noOPAlert);
        }
    }
    if (!toolMenuFolded)
        foldButtons(toolMenu, true);
    askForState(GameMapState_automation);
    modeTip::show(this, "OP_SELECTION_TIP");
}

/// Without a warehouse the player is led to one.
void HUDLayer::enterStorage()
{
    constexpr int homeWarehouse = 30005;
    constexpr int islandWarehouse = 30006;
    AreaBase* const warehouse = CGameMapHelper::getAreaByKind("storehouse");
    // The checks go from the most basic obstacle to the least: no warehouse, a warehouse on locked
    // ground, one that isn't completed. Storage mode is requested when none of them applies.
    if (!warehouse)
    {
        askForState(GameMapState_normal);
        // The sheet has to be loaded before the hint is created. guideButtonPressed unloads it
        // when the hint's button is pressed.
        getApp()->getTextureManager()->loadTextureSheet("Guide.plist");
        delayShowHint(0.5f, BuildingUI::getWareHouseIdByScene(), Zentik::localized("BUILD_WAREHOUSE_FIRST"),
                      Zentik::localized("task_go_to_shop"));
        return;
    }
    const MapTileController* const tiles = controllers()->getMapTileController(-1);
    GameMapExpandBlock* const blocks = tiles ? tiles->getGameMapExpandBlock() : nullptr;
    // Without a tile controller or expansion blocks there is nothing to ask about locked ground,
    // and the test counts as passed.
    if (blocks && !blocks->isAreaBaseUnlocked(isOnHomeFarm() ? homeWarehouse : islandWarehouse))
    {
        showTip(this, "sf_warehouse_locked");
        sceneMoveToNode(warehouse, 0.5f, 0.4f, 0.5f, getApp()->getGraphicsContext()->adjustedScale(0.5f));
        return;
    }
    BuildingUI* const building = BuildingUI::sharedInstanceVariable(0);
    if (building && building->getIsCompleted())
    {
        askForState(GameMapState_storage);
        return modeTip::show(this, "STORAGE_SELECTION_TIP");
    }
    // adopt takes over the reference that new created, so the panel is released here unless the
    // scene has kept its own.
    const auto panel = engine::Ref<IncompleteWarehouse>::adopt(new IncompleteWarehouse);
    farm()->showIncompleteUI(panel, "IncompleteWarehouse");
}

void HUDLayer::pressAutoBargain()
{
    constexpr int alertZOrder = 20;
    ServerStoredData* const flags = ServerStoredData::instance();
    const auto ask = [this](const char* key, const char* first, const char* second, int tag)
    { farm()->addChild(QMAlertWindow::create(Zentik::localized(key), this, first, second, second), alertZOrder, tag); };
    // One alert at most: the first condition that fails is the one the player hears about. The VIP
    // alert alone gets a tag, because its answer has an effect; the other two pass 0, which
    // clickedButtonAtIndex ignores.
    if (!VipManager::instance()->isAutoBargainUnlock())
        ask("vip_locked_auto_bargain", "yes_button", "cancel", bargainAlertTag);
    else if (!flags->getBoolForKey("has_invite_npc", false))
        ask("invite_npc_one_time", "OK", nullptr, 0);
    else if (!PetConnectCheck::sharedInstance()->isHelipadPetConnect(false))
        ask("pet_heli_not_connected", "OK", nullptr, 0);
    else
    {
        // Read before the script changes the mode. Everything below, from the picture to the tip,
        // depends on the value from before the press.
        const bool wasOn = isAutoBargainOn();
        CLuaHelper::executeGlobalFunction("npc_system//controller.lua", "setNpcAutoBargainMode", {!wasOn});
        if (!wasOn)
        {
            flags->setBoolForKey("has_turn_on_bargain", true);
            // Turning the mode on brings up an explanation until the player has chosen not to be
            // asked again; turning it off never does.
            if (!flags->getBoolForKey("noAutoBargainSwichOnConfirm", false))
                QMCheckWindow::Show(HUDTag::autoBargainNote, Zentik::localized("vip_auto_bargain_desc"), this, "",
                                    Zentik::localized("cleanable_not_ask_again"), "OK");
            updateToolsBtn();
        }
        // Switching on moves the button by -3 scaled units and switching off by +3, so a pair of
        // presses leaves it where it began.
        updateMenuSprite(HUDTag::autoBargain, wasOn ? "panelui_zidong02.png" : "panelui_zidong.png");
        // The two pictures don't have their middle in the same place.
        if (Node* const button = getBtnOnHud(HUDTag::autoBargain))
            button->setPositionX(button->getPositionX() +
                                 getApp()->getGraphicsContext()->adjustedScale(wasOn ? 3.f : -3.f));
        showTip(this, wasOn ? "vip_auto_bargain_off" : "vip_auto_bargain_on");
    }
    // Reached after an alert as well as after a switch, so each press on this button also folds or
    // unfolds the menu.
    playSound(toolMenuFolded ? "dragInToPanel.mp3" : "dragOutPanel.mp3");
    foldButtons(toolMenu, !toolMenuFolded);
}

// Panels

bool HUDLayer::pressPanelButton(int tag, Node* button)
{
    // Item the current guide asks for, 0 if there is none. The barn, the shop and the gift box use
    // it to open at that item.
    const int guideItem = CTaskGuideLayer::getCurrentGuideItemID();
    switch (tag)
    {
    case HUDTag::task:
        playClick();
        // A running guide layer is treated like a missing feature: the click is heard, but no
        // panel opens.
        if (Zentik::CFeature* const missions = CGuideService::sharedInstance()->getGuideLayer()
                                                   ? nullptr
                                                   : getApp()->getFeatureManager()->getFeature("mission_panel"))
            missions->launch(nullptr);
        return true;
    case HUDTag::menu:
        playClick();
        completeGuideStep();
        if (CMenuLayer* const panel = CMenuLayer::create())
            farm()->showPanel(panel, "CMenuLayer");
        return true;
    case HUDTag::barn:
        if (toolMenuFolding)
            return true;
        playSound("panel.mp3");
        if (!hud::isInGuide())
            farm()->showStoreLayer(guideItem, "", CTaskGuideLayer::getCurrentGuideItemCount());
        return true;
    case HUDTag::shop:
        if (!toolMenuFolding)
            pressShop(guideItem);
        return true;
    case HUDTag::message:
        if (toolMenuFolding)
            return true;
        playClick();
        farm()->showMesssageLayer(-1);
        return true;
    case HUDTag::neighbor:
        playSound("panel.mp3");
        farm()->showNeighborLayer();
        return true;
    case HUDTag::setting:
        playSound("panel.mp3");
        farm()->showSettingLayer();
        return true;
    case HUDTag::giftBox:
        playSound("panel.mp3");
        // -1 stands for no particular item here, so a guide item of 0 has to be translated.
        farm()->showGiftBoxLayer(guideItem ? guideItem : -1, nullptr);
        return true;
    case HUDTag::expBar: // the bank's star and gift stand there
        if (GlobalData::instance()->getPlayerData()->getSeniorLevel() > 0)
            showExperienceBank();
        return true;
    case HUDTag::expBank:
        showExperienceBank();
        return true;
    case HUDTag::novicePromotion:
        if (CNovicePromotionLayer* const panel = CNovicePromotionLayer::create())
            addChild(panel, 0, HUDTag::novicePromotionLayer);
        // Both promotion buttons send the same event and differ in if_first: True from the novice
        // button, False from the special one.
        QMGameStateController::instance()->addBIEvent("pre_pay",
                                                      actionParameters({{"action", "pay_1"}, {"if_first", "True"}}));
        return true;
    case HUDTag::specialPromotion:
        playClick();
        QMGameStateController::instance()->addBIEvent("pre_pay",
                                                      actionParameters({{"action", "pay_1"}, {"if_first", "False"}}));
        controllers()->getPromotionController()->onCallSPecialPromotionLayer();
        stopPromotionShaking(button);
        return true;
    case HUDTag::levelPreview:
        playClick();
        controllers()->getLevelPreviewController()->showLevelPreviewLayer();
        return true;
    case HUDTag::updatingReward:
        playClick();
        farm()->showUpdatingRewardLayer();
        return true;
    case HUDTag::collectStory:
        playClick();
        openCollectStory();
        return true;
    case HUDTag::chat:
        playClick();
        CLuaHelper::executeGlobalFunction("chat/launcher.lua", "showChatUI");
        return true;
    default:
        return false;
    }
}

// Decides which shop opens, from the strongest claim to the weakest: a running guide, an item the
// guide asks for, the first mystery unlock, the mystery store, and last the tab that the shop
// controller names.
void HUDLayer::pressShop(int guideItem)
{
    playClick();
    CShopController* const shop = controllers()->getShopController();
    if (hud::isInGuide())
        return CGuideService::sharedInstance()->showShopLayer();
    if (guideItem)
        return showInShop(guideItem);
    // exchange clears the flag while reading it, so the next press goes on to the ordinary choices
    // below. The server flag records that the unlock was shown.
    if (std::exchange(firstMysteryUnlockPending, false))
    {
        ServerStoredData::instance()->setBoolForKey("shown_first_unlock_mystery", true);
        farm()->showShopLayer(0, premiumCurrencyClass, 0, true, true, false, nullptr, true);
        setRedPointOnMenu(shopBtn, shop->checkHasMachineUpgraderBaseNotBought(), HUDTag::shopNews);
        return;
    }
    if (shouldShowMysteryStoreButton())
        return farm()->showMysteryShopLayer(0, 0, 0, false, true, false, false);
    ShopTab tab;
    shop->getShopTab(tab);
    farm()->showShopLayer(0, tab.classIndex, tab.tabIndex, true, true, false, nullptr, false);
}

void HUDLayer::stopPromotionShaking(Node* button)
{
    // A button that isn't shaking keeps its actions, and the time of the last tip isn't written
    // again.
    if (!std::exchange(promotionBtnShaking, false))
        return;
    engine::UserDefaults* const defaults = engine::UserDefaults::instance();
    defaults->setDouble("last_hud_promotion_tip_time", QMGameStateController::getServerTime());
    defaults->flush();
    // Stopping leaves the button at the angle and size of that moment, which is why scale and
    // rotation are reset by hand.
    button->stopAllActions();
    button->setScale(1);
    button->setRotation(0);
}

// The map's modes

bool HUDLayer::pressModeButton(int tag, Node* button)
{
    GameMap* const map = farm()->getGameMapLayer();
    switch (tag)
    {
    case HUDTag::state:
        playSound("panel.mp3");
        controllers()->getShopController()->getSpecialDealContext()->resetSnapShot(); // its price was for this mode
        // When the combine controller takes the player to map editing itself, requesting the
        // normal state as well would work against it.
        if (!controllers()->getCombineController()->checkAndGotoMapEdit())
            askForState(GameMapState_normal);
        highLightRoadsEditButton(HUDTag::roadsFlatMode, false);
        return true;
    case HUDTag::transparent:
        playClick();
        pressTransparent(button);
        return true;
    case HUDTag::batchAction:
        playClick();
        batchActionBtnClicked();
        return true;
    case HUDTag::batchCheck:
        playClick();
        batchActionCheckClicked(dynamic_cast<MenuItemSprite*>(button));
        return true;
    case HUDTag::secondFarm:
        playClick();
        // Both farm switches need the normal state: during plowing, moving or another mode the
        // click is heard and nothing else happens.
        if (map->getState() == GameMapState_normal)
            switchToSecondFarm(button->getPosition());
        return true;
    case HUDTag::switchFarm:
        playClick();
        if (map->getState() == GameMapState_normal)
            controllers()->getSceneManager()->switchScene();
        return true;
    case HUDTag::mapEditor:
        playClick();
        openMapEditor(button);
        return true;
    case HUDTag::flatMode:
        playClick();
        toggleFlatMode(dynamic_cast<MenuItemSprite*>(button));
        return true;
    case HUDTag::roadEditorWarning:
        if (RoadsEditWarningUI* const panel = RoadsEditWarningUI::create())
            farm()->addChild(panel, BIGGER_ZORDER);
        return true;
    default:
        // Its result is passed on, so a tag that the road editor doesn't know either still reaches
        // pressCounter.
        return pressRoadEditorButton(tag);
    }
}

void HUDLayer::openMapEditor(const Node* button)
{
    const int level = GlobalData::instance()->getConfigData()->getMapEditorUnlockLevel();
    // The unlock level itself is enough: with level 20 required, 19 gets the hint and 20 goes on.
    if (GlobalData::instance()->getPlayerData()->getLevel() < level)
        return showLockingHint(getApp()->getLocalizationManager()->getStringWithInt("unlock_level_map_editor", level),
                               button->getPosition());
    if (controllers()->getCombineController()->checkAndGotoMapEdit())
        return;
    askForState(GameMapState_normal); // the panel takes a picture of the farm, without an object that hovers
    farm()->showMapChooseMirrorLayer();
    ServerStoredData::instance()->setBoolForKey("edit_btn_touched", true);
    engine::UserDefaults::instance()->flush();
}

void HUDLayer::showLockingHint(const std::string& text, const Point& position)
{
    QMAnimation::showAnimatedLabel(text, position, {255, 255, 255}, this);
}

void HUDLayer::switchToSecondFarm(const Point&)
{
    constexpr int lockedIslandEvent = 29;
    CSceneManager* const scenes = controllers()->getSceneManager();
    // Repeated taps during the trip, or on arrival, must not start another switch.
    if (scenes->getCurrentScene() == SceneTypeSecondFarm || scenes->isOnTheWay())
        return;
    if (GameMap* const map = farm()->getGameMapLayer())
        map->removeFloatingObj();
    // A refused switch is answered with the lighthouse event, so the tap doesn't go unnoticed.
    if (!scenes->switchScene())
        farm()->showLightHouseKeyEvent(lockedIslandEvent);
}

// Counters

void HUDLayer::pressCounter(int tag)
{
    constexpr int dailyQuest = 110;
    // The tags handled from here down to the guide check respond during a guide too, unless their
    // own handler refuses. Coins, premium currency and operations come after that check and stay
    // quiet.
    if (tag == dailyQuest)
        return getApp()->getFeatureManager()->launch("daily_quest", "panel_open.mp3");
    if (tag == HUDTag::infoUnfold)
        return pressInfoUnfold();
    if (tag == HUDTag::cleanDecoBar)
    {
        if (GlobalData::instance()->isNeighbor())
            controllers()->getCollectableDecorationManager()->showAnswerLayer();
        return;
    }
    if (tag == HUDTag::landscapeBar)
    {
        if (isOnHomeFarm())
            CLuaHelper::executeGlobalFunction("npc_system/launcher.lua", "showNpcLspRewardLayer");
        else
            CLuaHelper::executeGlobalFunction("helicopter/controller.lua", "helicopter_showDPGuide");
        return;
    }
    if (tag == HUDTag::resortPointBar)
    {
        CTaskGuideLayer::show(TaskGuideHotel, 0, 0, 0, 0, 0, 0, "", 1);
        return;
    }
    if (hud::isInGuide())
        return;
    if (tag == HUDTag::coinBar)
    {
        playSound("openSpecialPanel.mp3");
        farm()->showTradeCurrencyLayer(true);
    }
    else if (tag == HUDTag::currencyGroup && currencyGroup)
        currencyGroup->showPremiumCurrencyShop();
    else if (tag == HUDTag::opImageAnchor)
        showSupplies("operations");
}

void HUDLayer::pressInfoUnfold()
{
    if (hud::isInGuide() || !infoBarGroup)
        return;
    playClick();
    // Chosen before the list changes: a folded group makes the button bulge to 1.2, an open one
    // makes it dip to 0.8. Both end at 1 after 0.3 seconds.
    const float size = infoBarGroup->isInfoGroupFolded() ? 1.2f : 0.8f;
    infoUnfoldBtn->runAction(
        engine::Sequence::create({engine::Ease::create(engine::ScaleTo::create(0.1f, size), engine::Curve::In, 2),
                                  engine::ScaleTo::create(0.2f, 1)}));
    infoBarGroup->unfoldInfoList();
}

void HUDLayer::showExperienceBank()
{
    // Picks the feature rather than refusing: at senior level 0 the farm status opens in place of
    // the bank.
    const bool hasBank = GlobalData::instance()->getPlayerData()->getSeniorLevel() > 0;
    if (hud::isInGuide())
        return;
    if (Zentik::CFeature* const feature =
            getApp()->getFeatureManager()->getFeature(hasBank ? "experience_bank" : "farmstatus"))
    {
        playSound("panel_open.mp3");
        feature->launch(nullptr);
    }
}

void HUDLayer::showFarmStatus()
{
    // Unlike showExperienceBank this ignores the senior level. During a guide the feature counts
    // as missing, so there is no sound either.
    Zentik::CFeature* const feature =
        hud::isInGuide() ? nullptr : getApp()->getFeatureManager()->getFeature("farmstatus");
    if (!feature)
        return;
    playSound("panel_open.mp3");
    feature->launch(nullptr);
}

// Hints that lead to the shop, and alerts

CGuideIntroductionLayer* HUDLayer::delayShowHint(float delay, int itemId, const char* text, const char* buttonText)
{
    CGuideIntroductionLayer* const hint = CGuideIntroductionLayer::create();
    if (!hint)
        return nullptr;
    hint->m_pGuideDelegate = this;
    hint->setNPCHint(text);
    hint->setButtonText(buttonText ? buttonText : Zentik::localized("OK"));
    // Holds the hint while it passes to m_hint, which then owns it during the delay. The raw
    // pointer returned is for immediate use; callers who keep it need a reference of their own.
    const engine::Ref<CGuideIntroductionLayer> kept(hint);
    scheduleHint(kept, delay);
    hintItemId = itemId;
    return hint;
}

void HUDLayer::scheduleHint(const engine::Ref<CGuideIntroductionLayer>& hint, float delay)
{
    // One hint waits at a time: scheduling another replaces the one held here. showHint takes
    // whatever m_hint holds and ignores the pointer sent along with the action.
    m_hint = hint;
    runAction(engine::Sequence::create(
        {engine::Delay::create(delay),
         engine::CallFunction::create(engine::Callback<Node*, void*>(this, &HUDLayer::showHint), hint.get())}));
}

void HUDLayer::showHint(Node*, void*)
{
    // Emptying m_hint ends this layer's claim, and the local reference keeps the hint alive until
    // addChild has taken it. With nothing waiting, nothing happens.
    if (const engine::Ref<CGuideIntroductionLayer> hint = std::exchange(m_hint, nullptr))
        addChild(hint);
}

void HUDLayer::guideButtonPressed()
{
    // The item id is used up by the press, so a later press without a new hint passes 0 instead of
    // an old item.
    showInShop(std::exchange(hintItemId, 0));
    getApp()->getTextureManager()->unloadTextureSheet("Guide");
}

void HUDLayer::clickedButtonAtIndex(int index, QMAlertWindow* window)
{
    constexpr int tradeCurrencyAlert = 101010;
    // A missing window counts as tag 0, which matches none of the alerts below.
    const int tag = window ? window->getTag() : 0;
    // The VIP alert is answered by its left button, so it has to be handled before everything but
    // OK is turned away.
    if (index == AlertButtonLeft && tag == bargainAlertTag)
        VipManager::instance()->showVipPanel("unlock_auto_bargain");
    if (index != AlertButtonOk)
        return;
    if (tag == tradeCurrencyAlert)
        farm()->showShopLayer(0, specialDealsClass, 0, true, true, false, nullptr, false);
    else if (tag == HUDTag::noOPAlert)
        showSupplies("operations");
    else if (tag == HUDTag::giftBoxAlert)
        farm()->showGiftBoxLayer(-1, nullptr);
}
