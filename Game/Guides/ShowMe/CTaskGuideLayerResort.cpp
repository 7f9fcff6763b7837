/*
 * Runs the guides around the resort on the second farm: the tour through it, its order points,
 * plowing on the water, unlocking land, orders, its shop and its hotel. Those that move the camera
 * raise m_nStep to an odd waiting step first, and the arrival, a delay or a button of a speech
 * brings the next even step. Except for the shop guide, each update begins with checkResort(),
 * which also makes camera() usable. While m_bDismissLocked is set, the lock must be given back
 * before dismiss(), as checkResort() and showPlace() do.
 */
#include "Engine/Scene/Director.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Map/WaterMapArea.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Shop/Supplies.h"
#include "Game/Guides/ShowMe/CTaskGuideLayer.h"
#include "Game/Objects/AreaBase.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Fx/LightSpot.h"
#include "Game/UI/Panel/FindNode.h"
#include "Game/UI/Tip/TipUiUtils.h"

using engine::Node;
using engine::Point;

namespace
{
constexpr float moveSeconds = 0.5f;
constexpr int maskZOrder = 99999999;
constexpr const char* resortScript = "resort/controller.lua";
constexpr const char* mother = "quest_head_mom02.png";

bool askResort(const char* question, const CLuaHelper::Values& arguments = {})
{
    return CLuaHelper::askBool(resortScript, question, arguments);
}

LayerPanZoom& camera()
{
    // Dereferences the layer without a test, so checkResort() must have succeeded earlier in the
    // same call.
    return *GameScene::sharedInstance()->getPanZoomLayer();
}

WaterMapArea* findWater()
{
    GameMap* const map = mapOnScreen();
    return map ? map->getWaterMapArea() : nullptr;
}

Node* findResort()
{
    constexpr int resortTag = 20171103;
    return findNode(findWater(), {resortTag});
}

/// In the window.
Point at(float x, float y)
{
    const engine::Size& window = engine::Director::instance()->getWindowSize();
    return {x * window.width, y * window.height};
}

void setLight(bool on)
{
    GlobalData::instance()->setIsLightOn(on);
}

/// What an object on the water stands on, 12 beside all pieces.
int findTile(const MapPosition& place)
{
    // The order of this list is the numbering of the tiles, counted from 1: {2, 2} is 1, {3, 1} is
    // 3 and {0, 0} is 11. A place that isn't listed, such as {2, 1}, gives 12. Reordering the
    // entries would renumber the land.
    const MapPosition places[] = {{2, 2}, {3, 2}, {3, 1}, {3, 0}, {2, 0}, {1, 0},
                                  {1, 1}, {1, 2}, {0, 2}, {0, 1}, {0, 0}};
    int tile = 1;
    for (const MapPosition& known : places)
    {
        if (known == place)
            return tile;
        ++tile;
    }
    return tile;
}
}

/// False when the resort isn't there to be explained: the guide is over.
bool CTaskGuideLayer::checkResort()
{
    // The order matters: the scene and the layer are tested before the script is asked, and the
    // layer's presence is what camera() relies on.
    if (currentScene() == SceneTypeSecondFarm && GameScene::sharedInstance()->getPanZoomLayer() &&
        askResort("Resort_isUnlocked"))
        return true;
    // The tour and the hotel guide may have locked dismissal in an earlier step, so the lock is
    // given back first.
    m_bDismissLocked = false;
    dismiss();
    return false;
}

/// Moves the camera, and goes on when it has arrived. Without the node the guide is over.
void CTaskGuideLayer::showPlace(Node* node, const Point& windowPart, float seconds, float scale)
{
    if (node)
        return sceneMoveToNode(node, windowPart.x, windowPart.y, seconds, scale,
                               {this, &CTaskGuideLayer::sceneMoveCallback});
    // The search for a place can fail while the lock is held, as at step 2 of the tour, so it is
    // released here too.
    m_bDismissLocked = false;
    dismiss();
}

// The tour through the new resort

void CTaskGuideLayer::updateGuideResort()
{
    constexpr int hotel = 650015;
    constexpr int stall = 7036;
    constexpr float radius = 60;
    if (!checkResort())
        return;
    // Before the test for odd steps, so that the mask is asked for during the waits as well.
    addMask(0, maskZOrder);
    if (m_nStep % 2 != 0)
        return;
    // Both zooms keep a distance from the limits: with a range of 0.5 to 2.4, far is 0.6 and near
    // is 2.
    const float far = 1.2f * camera().getMinScaleValue();
    const float near = camera().maxScale() / 1.2f;
    // The switch works on the old value while the member already holds the next odd one, at which
    // the test above returns. An action may thus start a wait without touching the step itself.
    switch (m_nStep++)
    {
    case 0:
        // Held through the opening delay and the first camera movement, until the welcome is shown
        // at step 4.
        m_bDismissLocked = true;
        GameUtil::playBackGroundSoundIfEnable(SceneTypeSecondFarm);
        return delayTime(3);
    case 2:
        return showPlace(findResort(), {0.5f, 0.45f}, 0.3f, far);
    case 4:
        m_bDismissLocked = false;
        return showResortWelcome();
    case 6:
        return delayTime(0.1f);
    case 8:
        // Looked up again, because the guide has been waiting since step 2 and keeps no pointer to
        // the node.
        if (!findResort())
            return dismiss();
        shineOn(middleOf(*findResort()), radius);
        return showNPCTipsLayer("resort_tutorial_2", false, mother);
    case 10:
        // The light sits at a place in the window, so it is put out before the camera moves the
        // scenery away beneath it.
        setLight(false);
        return showPlace(CGameMapHelper::getArea(hotel), {0.5f, 0.45f}, moveSeconds, near);
    case 12:
        // The camera has just brought the hotel near the middle, so the light can go to a fixed
        // place in the window.
        shineOn(at(0.5f, 0.5f), 100);
        return showNPCTipsLayer("resort_tutorial_3", false, mother);
    case 14:
        setLight(false);
        return showPlace(CGameMapHelper::getArea(stall), {0.5f, 0.5f}, moveSeconds, near);
    case 16:
        shineOn(at(0.5f, 0.5f), radius);
        return showNPCTipsLayer("resort_tutorial_4", false, mother);
    case 18:
        setLight(false);
        return showPlace(findResort(), {0.5f, 0.5f}, moveSeconds, far);
    default:
        // Reached at step 20, after the last camera movement back to the whole resort.
        dismiss();
    }
}

void CTaskGuideLayer::showResortWelcome()
{
    constexpr int tipTag = 20171113;
    // Both handlers of the tip get this one, so however the player answers, the tour goes on.
    const engine::MenuHandler next{this, &CTaskGuideLayer::updateToNextStep};
    TipUiUtils* const tip = engine::autoreleased(new TipUiUtils(
        Zentik::localized("resort_tutorial_1"), next, next, false, 0, Zentik::localized("resort_tutorial_button_1")));
    // The negative order puts the mask behind the rest of the tip.
    tip->addChild(MaskLayer::node(), -1);
    tip->setAnchorPoint({0.5f, 0.5f});
    if (Node* const speaker = FX::createMom0())
    {
        // An anchor beyond 1 shifts the figure to the left of its position by 1.3 times its width.
        speaker->setAnchorPoint({1.3f, 0.5f});
        tip->changeNpcNode(speaker);
    }
    addChild(tip, BIG_ZORDER, tipTag);
}

void CTaskGuideLayer::updateResortOrderPoint()
{
    constexpr float radius = 35;
    if (!checkResort())
        return;
    // No general test for odd steps here, since this guide also has work to do at step 3.
    switch (m_nStep)
    {
    case 0:
        ++m_nStep;
        shineOn({}, 0, true);
        return showNPCTipsLayer("resort_order_mom_tip1", false, mother);
    case 2:
        CLuaHelper::executeGlobalFunction("resort_order/controller.lua", "ResortOrder_CloseLayer");
        showNPCTipsLayer("resort_order_mom_tip2", false, mother);
        // The step isn't raised here, unlike at step 0: the delay itself leads from 2 to 3, where
        // the light is set while the second speech is up.
        return delayTime(0.5f);
    case 3:
        shineOn(at(0.15f, 0.86f), radius, true);
        // This lock is taken at step 3 and given back at step 4.
        if (m_pLightSpot)
            m_pLightSpot->setLockAllTouch(true);
        return;
    case 4:
        if (m_pLightSpot)
            m_pLightSpot->setLockAllTouch(false);
        setLight(false);
        // Stored at the very end, so a guide broken off earlier doesn't count as shown.
        ServerStoredData::instance()->setBoolForKey("key_resort_order_point_guide_show", true);
        return dismiss();
    default:
        return;
    }
}

// Its land

void CTaskGuideLayer::updateWaterPlow()
{
    if (!checkResort() || m_nStep % 2 != 0)
        return;
    switch (m_nStep++)
    {
    case 0:
        // Without the water's effect layer showPlace() ends the guide here.
        return showPlace(camera().childByTag(kWaterEffectTag), {0.5f, 0.45f}, moveSeconds, 0);
    case 2:
        focusToolsMenu();
        return scheduleForHUDToolsFolding();
    default:
        // By now the tools are unfolded, which focusPlowMenu() counts on when it asks for the
        // button's unfolded position.
        focusPlowMenu();
        closeGuide();
    }
}

void CTaskGuideLayer::updateExpandResortTile()
{
    constexpr int halfTile = 12;
    constexpr float radius = 12;
    if (!checkResort())
        return;
    WaterMapArea* const water = findWater();
    // m_nItemId holds the index of a tile in this guide, and 0 means that none was given.
    if (!m_nItemId || !water)
        return dismiss();
    if (m_nStep % 2 != 0)
        return;
    switch (m_nStep++)
    {
    case 0:
    {
        const MapPosition corner = water->getTileMapPosByIndex(m_nItemId);
        // The index leads to a corner of the tile, and half of its 24 fields are added to reach
        // the middle: a corner at (48, 24) gives (60, 36). The result is then converted twice, to
        // the water's own coordinates and to the window's.
        const Point middle = water->convertToScreen(MapPosition(corner.x + halfTile, corner.y + halfTile));
        return GameUtil::sceneMoveToPosition(water->convertToWorldSpace(middle), 0.5f, 0.45f, moveSeconds, 0,
                                             {this, &CTaskGuideLayer::sceneMoveCallback});
    }
    case 2:
        pointAt(at(0.5f, 0.5f), radius);
        return scheduleForExpandButtonShown();
    case 4:
        return delayTime(0.4f);
    case 6:
        focusExpandButton();
        // Puts out the light left from step 2 but not the hand, which still points at the button.
        return lightUp({}, 0);
    default:
        dismiss();
    }
}

/// To the object that an order is about, or to the land below it, which must be unlocked first.
void CTaskGuideLayer::updateResortOrder()
{
    const MapPosition corner{waterAreaStartX, waterAreaStartY};
    constexpr int tileSize = 24;
    if (!checkResort())
        return;
    AreaBase* const object = m_nItemId ? CGameMapHelper::getArea(m_nItemId) : nullptr;
    if (!object)
        return dismiss();
    // Puts out a light that another guide may have left on.
    setLight(false);
    if (m_nStep == 2)
    {
        ++m_nStep;
        return pointAtMiddle();
    }
    if (m_nStep != 0)
        return;
    ++m_nStep;
    const MapPosition place = object->getPosAtServerMap();
    // Turns the object's field into a column and row of tiles, counted from the corner of the
    // water: an object 72 fields along and 24 down is on tile (3, 1).
    const MapPosition tile((place.x - corner.x) / tileSize, (place.y - corner.y) / tileSize);
    // The script counts columns from one less than findTile() does, so for tile (3, 1) it is asked
    // about (2, 1).
    if (askResort("Resort_IsTileUnlocked", {tile.x - 1, tile.y}))
        return showPlace(object, {0.5f, 0.45f}, moveSeconds, camera().maxScale() / 1.2f);
    // This guide ends before the next one begins on the same layer. What the new one needs is in
    // the local tile, here number 3 for (3, 1).
    dismiss();
    show(TaskGuideResortTile, 0, 0, 0, findTile(tile), 0, 0, "", 1);
}

// Its shop and its hotel

void CTaskGuideLayer::updateResortOpenStore()
{
    // Kept in a local because the shop is opened after dismiss().
    const int itemId = m_nItemId;
    const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    if (!item)
        return dismiss();
    if (!checkFarm(SceneTypeSecondFarm))
        return;
    dismiss();
    CSceneManager* const scenes = controllers()->getSceneManager();
    GameScene* const farm = GameScene::sharedInstance();
    const MapType map = item->isInWaterMap() ? WaterMap : MainMap;
    // The shop should open over the map where the item can be placed. If the other one is current,
    // it is switched and the camera jumps there in 0 seconds, before the shop covers the view.
    if (scenes->getCurrentMap() != map)
    {
        scenes->setCurrentMap(map);
        Node* const middle = map == WaterMap ? farm->getWaterFarmEffectLayer() : farm->getGameMapLayer();
        if (middle)
            sceneMoveToNode(middle, 0.5f, 0.5f, 0, 0);
    }
    showInShop(itemId);
}

void CTaskGuideLayer::updateMoveToHotelAndOpenPanel()
{
    constexpr float radius = 80;
    constexpr float seconds = 0.4f;
    if (!checkResort())
        return;
    addMask(0, maskZOrder);
    if (m_nStep % 2 != 0)
        return;
    switch (m_nStep++)
    {
    case 0:
        // Locked until the last step, so the guide isn't ended on the way to the hotel.
        m_bDismissLocked = true;
        return showPlace(findResort(), {0.5f, 0.45f}, seconds, 1.2f * camera().getMinScaleValue());
    case 2:
        shineOn(at(0.5f, 0.45f), radius);
        // Leaves the resort lit for 0.4 seconds before its panel opens.
        return delayTime(seconds);
    default:
        m_bDismissLocked = false;
        setLight(false);
        // The guide is ended before the script opens the hotel, so its mask and light don't lie
        // over the panel.
        dismiss();
        CLuaHelper::executeGlobalFunction(resortScript, "Resort_OpenHotelLayer");
    }
}
