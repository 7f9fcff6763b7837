/*
 * Leads the player to a panel: shop, barn, gift box, tasks, farm name, batch production, gallery,
 * garden, and some that scripts open. An update method runs again whenever its guide goes on, and
 * m_nStep tells it where the guide stands; the usual rhythm is that even steps act while odd ones
 * wait for a camera, a delay or a panel. For shop, barn, gift box and gallery a stored flag
 * records that the button was pointed out, after which the panel opens directly. dismiss() ends a
 * guide, so values needed afterwards are copied from the members before it.
 */
#include "Game/Guides/ShowMe/CTaskGuideLayer.h"

#include "Engine/Files/UserDefaults.h"
#include "Engine/Scene/Director.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Scripting/CFeature.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Framework/Scripting/CLuaService.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/Shop/Supplies.h"
#include "Game/Goods/Warehouse/WarehouseController.h"
#include "Game/Guides/Pointers/GuideHand.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/LargeOrders/CBatchProducingLayer.h"
#include "Game/Objects/OuterMap/CGarden.h"
#include "Game/Progress/Gallery/CCollectionHouse.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Settings/CSettingChangeNameLayer.h"
#include "Game/UI/Panel/FindNode.h"

namespace
{
constexpr float moveSeconds = 0.5f;
constexpr engine::Point placeForGifts(10, 36); ///< at home

// Each button is pointed at once; after that its panel opens by itself.
constexpr const char* shopShownKey = "key_shopGuideshowed";
constexpr const char* barnShownKey = "key_barnGuideshowed";
constexpr const char* giftBoxShownKey = "key_giftBoxGuideshowed";
constexpr const char* galleryShownKey = "key_galleryguideshowed";

constexpr const char* galleryFeature = "gallery";
constexpr const char* galleryScript = "gallery/controller.lua";

bool isKnown(const char* key)
{
    return engine::UserDefaults::instance()->getBool(key);
}

void remember(const char* key)
{
    engine::UserDefaults::instance()->setBool(key, true);
    // Flushed at once, so that the flag survives if the game is closed abruptly soon afterwards.
    engine::UserDefaults::instance()->flush();
}
}

bool CTaskGuideLayer::checkIfInWareHouse(int itemId)
{
    return controllers()->getWarehouseController()->hasStored(itemId);
}

// Step 0 takes one of three ways: an item already stored goes to the warehouse guide, a first
// visit points at the shop button, and otherwise the shop opens directly on the item. Pointing
// leaves the step at 1, where further calls do nothing, and step 2 stores the flag and ends the
// guide.
void CTaskGuideLayer::updateShowShopPanel()
{
    constexpr int lessonStory = 90002; // it has buttons of its own for that
    if (m_nStep == 2)
        return finishPointing(shopShownKey);
    if (m_nStep != 0)
        return;
    if (checkIfInWareHouse(m_nItemId))
        return updateGoToStoreAndCheckWareHouse();
    checkGuideAreabaseInitServerPos();
    // Pointing needs both conditions: the lesson story is not there and the flag is not yet set.
    // With the story present the shop opens directly, even on a first visit, and the flag stays
    // unset.
    if (!CTaskService::instance()->getStory(lessonStory) && !isKnown(shopShownKey))
    {
        pointAtPanelButton(HUDTag::shop);
        return scheduleForShopLayerOpen();
    }
    // Copied first, because m_nItemId is not to be relied on once dismiss() has ended the guide.
    const int item = m_nItemId;
    dismiss();
    showInShop(item);
}

/// The button opens its panel on the item.
void CTaskGuideLayer::pointAtPanelButton(int tag)
{
    // Takes the guide from step 0 to the waiting step 1, so that a repeated call doesn't point a
    // second time.
    ++m_nStep;
    showArrowToHUDBtn(tag);
    // The item and its count are left here for the panel, which the player opens by the button and
    // not through a call that could pass them on.
    m_nCurrentGuideItemID = m_nItemId;
    m_nCurrentGuideItemCount = m_nItemCount;
}

// The last step of the shop and barn guides. The shop's flag is written here and not earlier, so a
// shop guide broken off while the hand still points will point again next time.
void CTaskGuideLayer::finishPointing(const char* key)
{
    remember(key);
    dismiss();
}

// Works like the shop guide, except that the flag is set as soon as the pointing begins. When step
// 2 is reached after all, finishPointing() sets it once more, which changes nothing.
void CTaskGuideLayer::updateShowBarnPanel()
{
    if (m_nStep == 2)
        return finishPointing(barnShownKey);
    if (m_nStep != 0)
        return;
    if (!isKnown(barnShownKey))
    {
        remember(barnShownKey); // now, since the barn ends all guides when it opens
        pointAtPanelButton(HUDTag::barn);
        return scheduleForBarnLayerOpen();
    }
    const int item = m_nItemId;
    const int count = m_nItemCount;
    // Item and count are already copied, since both are still needed to open the barn on the right
    // goods.
    dismiss();
    GameScene::sharedInstance()->showStoreLayer(item, nullptr, count);
}

// Uses steps 0, 2 and 4: point at the button, take the hand away once the box is open, and return
// to the floating object after it has closed. The odd steps between them end in the default
// branch. When the flag is known, step 0 opens the box directly and the later steps are not used.
void CTaskGuideLayer::updateShowGiftBoxPanel()
{
    GameMap* const map = mapOnScreen();
    switch (m_nStep)
    {
    case 0:
        // A map in another state, such as one where a tool is in use, is set back to normal before
        // the gift box comes into play.
        if (map && map->getState() != GameMapState_normal)
            getApp()->getEventCenter()->sigMapStateChanged(GameMapState_normal);
        if (isKnown(giftBoxShownKey))
        {
            const int item = m_nItemId;
            dismiss();
            return GameScene::sharedInstance()->showGiftBoxLayer(item, nullptr);
        }
        // Other farms have no such fixed place, so there the camera stays and the button is
        // pointed at without this preparation.
        if (map && isOnHomeFarm())
        {
            GameUtil::gameSceneMoveToMapPos(placeForGifts, {0.5f, 0.25f}, 0, moveSeconds);
            // The same place that the camera goes to, so that an object taken from the box starts
            // within the player's view.
            map->setFloatingAreaBaseInitPos(placeForGifts);
        }
        pointAtPanelButton(HUDTag::giftBox);
        return scheduleForGiftBoxLayerOpen();
    case 2:
        // Goes to step 3, which waits for the box to close.
        ++m_nStep;
        remember(giftBoxShownKey);
        hideArrow();
        return scheduleForGiftBoxLayerClose();
    case 4:
        // There is a floating object only if something was taken out to be placed; without one the
        // guide simply ends.
        if (map && map->getFloatingObj())
            sceneMoveToNode(map->getFloatingObj(), 0.5f, 0.5f, moveSeconds, 0);
        return dismiss();
    default:
        return;
    }
}

void CTaskGuideLayer::updateShowArrowToCollectTask()
{
    constexpr float radius = 25;
    if (currentScene() == SceneTypeSecondFarm)
    {
        // Leaves a result code behind before ending, which tells this case apart from a normal
        // end.
        m_nRetID = 2;
        return dismiss();
    }
    HUDLayer* const hud = hudOnScreen();
    if (m_nStep != 0 || !hud)
        return;
    // The button for collecting has precedence. The step stays 0 here, so a later call points at
    // it again, wherever it is by then.
    if (pointAtNode(hud->getCollectStoryBtn(), radius))
        return;
    if (CGiftService::instance()->getGiftItemCountById(m_nItemId, false) <= 0)
        return dismiss();
    // Turns this guide into the gift box guide. That works because m_nStep is still 0 at this
    // point, so the other method begins with its first step; later updates go by the changed
    // m_eGuide.
    m_eGuide = TaskGuideGiftBox;
    updateShowGiftBoxPanel();
}

void CTaskGuideLayer::updateArrowToDailyQuest()
{
    // Must come before the switch, which raises the step as it reads it: a call during a wait
    // would otherwise push the guide on.
    if (m_nStep % 2 != 0)
        return;
    const engine::Size& window = engine::Director::instance()->getWindowSize();
    switch (m_nStep++)
    {
    case 0:
        return delayTime(0.2f);
    case 2:
        // The hand travels in from the lower edge: in a window of 1000 by 500 it starts at (600,
        // 5) and ends in the middle of the task button.
        if (HUDLayer* const hud = hudOnScreen(); hud && hud->getTaskBtn())
            m_pArrow->setupArrowMove({0.6f * window.width, 0.01f * window.height}, middleOf(*hud->getTaskBtn()),
                                     GuideHand::Direction::Up);
        return;
    default:
        return;
    }
}

void CTaskGuideLayer::updateNameStep()
{
    if (m_nStep == 2)
        return dismiss();
    if (m_nStep != 0)
        return;
    ++m_nStep;
    // The name as it was before the panel opened, kept so that a change can be told from it.
    m_strFarmName = GlobalData::instance()->getPlayerData()->getName();
    if (CSettingChangeNameLayer* const panel = CSettingChangeNameLayer::create())
        addChild(panel, 0, namePanelTag);
    scheduleForChangeFarmName();
}

/// The drawer at the bottom, and what makes it larger.
void CTaskGuideLayer::updateBatchProduction()
{
    CBatchProducingLayer* const drawer = CBatchProducingLayer::getInstance();
    if (!drawer)
        return dismiss();
    // With the drawer closed, the hand points at the bottom edge, a little left of the middle, and
    // the guide waits at step 1 for the drawer to open.
    if (m_nStep == 0 && !drawer->isShowing())
    {
        ++m_nStep;
        const float middle = engine::Director::instance()->getWindowSize().width / 2;
        showArrow({middle - getApp()->getGraphicsContext()->adjustedScale(42), 0}, true, true);
        return scheduleForOpenBatchProductionLayer();
    }
    if (m_nStep == 0)
        m_nStep = 3;
    // From here on the guide depends on the open drawer; closing it ends the guide.
    if (m_nStep >= 2 && !drawer->isShowing())
        return dismiss();
    if (m_nStep == 3)
    {
        ++m_nStep;
        delayTime(0.4f);
    }
    else if (m_nStep == 5)
    {
        ++m_nStep;
        showArrow(drawer->getLevelupPosition(), true, true);
    }
}

// The gallery

/// The way into it, which both guides share. False when this step was another one.
bool CTaskGuideLayer::openGallery()
{
    constexpr int buildingTag = 100;
    constexpr float radius = 80;
    const engine::Size& window = engine::Director::instance()->getWindowSize();
    switch (m_nStep)
    {
    case 0:
    {
        if (isKnown(galleryShownKey))
        {
            // The player knows the building, so the camera and the hand are left out: calling
            // again with step 4 launches the gallery at once.
            m_nStep = 4;
            return openGallery();
        }
        if (!checkFarm(SceneTypeDefault))
            return true;
        engine::Node* const building = findNode(CCollectionHouse::sharedInstance(), {buildingTag});
        if (!building)
        {
            dismiss();
            return true;
        }
        moveCameraToNode(building);
        m_bInGalleryTaskGuide = true;
        return true;
    }
    case 2:
        ++m_nStep;
        pointAt({window.width / 2, window.height / 2}, radius);
        m_bInGalleryTaskGuide = true;
        return true;
    case 4:
        ++m_nStep;
        hideArrow();
        // Stored before the launch, so the building isn't pointed out again even if the gallery
        // turns out to be locked.
        remember(galleryShownKey);
        m_bInGalleryTaskGuide = false;
        launchGallery();
        return true;
    default:
        return false;
    }
}

// Called at step 4 for both gallery guides. It may dismiss the guide instead of opening anything;
// openGallery() still returns true then, which keeps the callers from working on an ended guide.
void CTaskGuideLayer::launchGallery()
{
    constexpr int comic = 8;
    const bool registers = m_eGuide == TaskGuideGalleryRegister;
    // An object that isn't on the farm can't be registered, so the player is sent to the shop for
    // it.
    if (registers && !CGameMapHelper::getArea(m_nItemId))
    {
        checkGuideAreabaseInitServerPos();
        const int item = m_nItemId;
        dismiss();
        return showInShop(item);
    }
    // Only the register guide tries the comic. If it is shown, the launch is left out and the
    // guide just waits for the gallery; otherwise the feature must exist, be enabled and be within
    // the player's level.
    if (!registers || !GameScene::sharedInstance()->showLightHouseComic(comic))
    {
        Zentik::CFeatureManager* const features = getApp()->getFeatureManager();
        const Zentik::CFeature* const gallery = features->getFeature(galleryFeature);
        if (!gallery || !gallery->getEnabled() ||
            GlobalData::instance()->getPlayerData()->getLevel() < gallery->getUnlcoklevel())
            return dismiss();
        features->launch(galleryFeature, "panel_open.mp3");
    }
    scheduleForGalleryLayerOpen();
}

void CTaskGuideLayer::updateGalleryRegisterObj()
{
    // openGallery() has to be asked first, since it may change m_nStep. It handles steps 0, 2 and
    // 4, so the code below sees even steps from 6 on.
    if (openGallery() || m_nStep % 2 != 0)
        return;
    const bool isLoaded = getApp()->getFeatureManager()->loadScript(galleryFeature, "controller.lua");
    if (!isLoaded)
        return dismiss();
    // Step 6 prepares the script and gives the panel 0.4 seconds; step 8 then shows what to
    // register and ends the guide.
    if (m_nStep++ == 6)
    {
        CLuaHelper::executeGlobalFunction(galleryScript, "setTaskGuideStatus");
        return delayTime(0.4f);
    }
    CLuaHelper::executeGlobalFunction(galleryScript, "showGuideToRegister", {m_nItemId});
    dismiss();
}

void CTaskGuideLayer::updateGalleryFinishSet()
{
    if (openGallery() || m_nStep % 2 != 0)
        return;
    if (m_nStep++ == 6)
        return delayTime(0.1f);
    if (!getApp()->getFeatureManager()->loadScript(galleryFeature, "controller.lua"))
        return dismiss();
    CLuaHelper::Values results;
    CLuaHelper::executeGlobalFunction(galleryScript, "showArrowIfNeedGuide", {}, results, 1);
    // No result counts like 0: the script hasn't shown an arrow of its own, so it is asked for the
    // one to the set. A result of 1 leaves it at that.
    if (results.empty() || CLuaHelper::getIntValue(results.front()) == 0)
        CLuaHelper::executeGlobalFunction(galleryScript, "showArrowToSet", {m_nItemId});
    dismiss();
}

// The garden, and panels of scripts

void CTaskGuideLayer::updateShowGardenGuidePanel()
{
    constexpr int boardTag = 2015;
    if (!checkFarm(SceneTypeSecondFarm))
        return;
    if (!CGarden::sharedInstance()->isGardenUnlocked())
    {
        m_nRetID = 3;
        return dismiss();
    }
    // Asked before the board is looked up, as pointing at the middle of the window doesn't need
    // it.
    if (m_nStep == 2)
        return pointAtMiddle();
    engine::Node* const board = findNode(GameScene::sharedInstance()->getGardenLayer(), {boardTag, boardTag});
    if (!board)
        return dismiss();
    if (m_nStep != 0)
        return;
    // Raised before the camera starts, so that calls during the movement find step 1 and don't
    // start it anew.
    ++m_nStep;
    sceneMoveToNode(board, 0.5f, 0.5f, 0.4f, 0, {this, &CTaskGuideLayer::sceneMoveCallback});
}

void CTaskGuideLayer::updateTaskOpenProcRoomShowSmelt()
{
    const int item = m_nItemId;
    dismiss();
    // The launcher has to be loaded before the function of the controller is called.
    getApp()->getLuaService()->requireScript("processing_room/launcher.lua");
    CLuaHelper::executeGlobalFunction("processing_room/controller.lua", "Processing_openSmeltLayer", {item});
}

void CTaskGuideLayer::updateTaskOpenPetHouse()
{
    constexpr int page = 3;
    dismiss();
    CLuaHelper::executeGlobalFunction("pet_system/controller.lua", "PetSystem_openPetMainLayer", {false, true, page});
}

void CTaskGuideLayer::guideFurnitureShop()
{
    // The script runs at the first call; later calls merely raise the counter.
    if (m_nStep++ == 0)
        CLuaHelper::executeGlobalFunction("vavuzu/controller.lua", "vavuzu_guideStore");
}
