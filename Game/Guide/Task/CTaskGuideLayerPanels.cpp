/*
 * Points the player to the shop, barn and gift box buttons the first time, and opens the panel
 * directly from then on. A flag in UserDefaults per button tells which applies. On a first visit,
 * step 0 shows the arrow and starts a wait for the panel's layer, and step 2 stores the flag. The
 * gift box guide goes on from there: it waits for the panel to close again and then turns the
 * camera to what was taken from it.
 */
#include "Game/Guide/Task/CTaskGuideLayer.h"

#include "Engine/Files/UserDefaults.h"
#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Application/GameApplication.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/FarmScene/GameScene.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Map/GameMap.h"
#include "Game/MapObject/AreaBase.h"
#include "Game/Task/CTaskService.h"
#include "Game/Warehouse/WarehouseController.h"

namespace
{
constexpr float moveSeconds = 0.5f;
constexpr engine::Point placeForGifts(10, 36);

// Each button is pointed at once; after that its panel opens by itself.
constexpr const char* shopShownKey = "key_shopGuideshowed";
constexpr const char* barnShownKey = "key_barnGuideshowed";
constexpr const char* giftBoxShownKey = "key_giftBoxGuideshowed";

bool isKnown(const char* key)
{
    return engine::UserDefaults::instance()->getBool(key);
}
}

bool CTaskGuideLayer::checkIfInWareHouse(int itemId)
{
    WarehouseController* const stored = controllers()->getWarehouseController();
    return stored->getStorageNum(itemId, WarehouseTypeMain) > 0 ||
           stored->getStorageNum(itemId, WarehouseTypeDecoration) > 0;
}

void CTaskGuideLayer::updateShowShopPanel()
{
    constexpr int lessonStory = 90002; // it has buttons of its own for that
    // Comes before the storage check below, so that the flag is stored even if the item has
    // reached the warehouse in the meantime.
    if (m_nStep == 2)
        return finishPointing(shopShownKey);
    if (m_nStep != 0)
        return;
    // The player has the item already, so neither the button nor the shop is shown.
    if (checkIfInWareHouse(m_nItemId))
        return dismiss();
    checkGuideAreabaseInitServerPos();
    if (!CTaskService::instance()->getStory(lessonStory) && !isKnown(shopShownKey))
    {
        pointAtPanelButton(HUDTag::shop, &CTaskGuideLayer::scheduleForShopLayerOpen);
        return;
    }
    // Read before dismiss(), so that the call below doesn't depend on what the guide's fields hold
    // once it has ended.
    const int item = m_nItemId;
    dismiss();
    GameScene::sharedInstance()->showShopLayer(item, 0, 0, true, false, false, nullptr, false);
}

/// The button opens its panel on the item.
void CTaskGuideLayer::pointAtPanelButton(int tag, void (CTaskGuideLayer::*isOpen)())
{
    // Step 1 matters to ccTouchBegan too: while the shop guide is there, a tap outside the light
    // ends it.
    ++m_nStep;
    showArrowToHUDBtn(tag);
    m_nCurrentGuideItemID = m_nItemId;
    m_nCurrentGuideItemCount = m_nItemCount;
    scheduleWait(isOpen);
}

void CTaskGuideLayer::finishPointing(const char* key)
{
    // Flushed right away, so that the flag doesn't wait for some later save.
    engine::UserDefaults::instance()->setBool(key, true);
    engine::UserDefaults::instance()->flush();
    dismiss();
}

void CTaskGuideLayer::updateShowBarnPanel()
{
    if (m_nStep == 2)
        return finishPointing(barnShownKey);
    if (m_nStep != 0)
        return;
    if (!isKnown(barnShownKey))
        return pointAtPanelButton(HUDTag::barn, &CTaskGuideLayer::scheduleForBarnLayerOpen);
    const int item = m_nItemId;
    const int count = m_nItemCount;
    dismiss();
    GameScene::sharedInstance()->showStoreLayer(item, nullptr, count);
}

void CTaskGuideLayer::updateShowGiftBoxPanel()
{
    GameMap* const map = GameScene::sharedInstance()->getGameMapLayer();
    switch (m_nStep)
    {
    case 0:
        // A map in some other state, such as one where objects are being moved, is told to return
        // to normal before the panel comes into play.
        if (map && map->getState() != GameMapState_normal)
            getApp()->getEventCenter()->sigMapStateChanged(GameMapState_normal);
        if (isKnown(giftBoxShownKey))
        {
            const int item = m_nItemId;
            dismiss();
            return GameScene::sharedInstance()->showGiftBoxLayer(item, nullptr);
        }
        if (map)
        {
            GameUtil::gameSceneMoveToMapPos(placeForGifts, {0.5f, 0.25f}, 0, moveSeconds);
            // The camera goes to the same place, so an object that starts there is in view. Step 4
            // takes the setting back.
            map->setFloatingAreaBaseInitPos(placeForGifts);
        }
        return pointAtPanelButton(HUDTag::giftBox, &CTaskGuideLayer::scheduleForGiftBoxLayerOpen);
    case 2:
        ++m_nStep;
        // finishPointing would dismiss the guide here, but it still has to wait for the panel to
        // close, so the flag is stored by hand.
        engine::UserDefaults::instance()->setBool(giftBoxShownKey, true);
        engine::UserDefaults::instance()->flush();
        hideArrow();
        return scheduleWait(&CTaskGuideLayer::scheduleForGiftBoxLayerClose);
    case 4:
        // The player may have closed the panel without taking anything to place; then there is no
        // floating object and the camera stays put.
        if (map && map->getFloatingObj())
            sceneMoveToNode(map->getFloatingObj(), 0.5f, 0.5f, moveSeconds, 0);
        // Left in place, the starting position would also apply to objects that have nothing to do
        // with this guide.
        if (map)
            map->resetFloatingAreaBaseInitPos();
        return dismiss();
    default:
        return;
    }
}

void CTaskGuideLayer::updateShowArrowToCollectTask()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateArrowToDailyQuest()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateNameStep()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateBatchProduction()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateGalleryRegisterObj()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateGalleryFinishSet()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateShowGardenGuidePanel()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateTaskOpenProcRoomShowSmelt()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateTaskOpenPetHouse()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::guideFurnitureShop()
{
    NOT_BUILT_YET;
}
