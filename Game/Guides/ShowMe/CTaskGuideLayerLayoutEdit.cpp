/*
 * Guides the player through changes to the farm's layout: plowing, selling, moving, flipping,
 * buying, laying roads and opening new land. Each update method runs on m_nStep, acting at even
 * steps and waiting at odd ones for a camera move, a pause or a change of the map or the HUD. Many
 * guides begin with the tools menu, then mark a button, then the object or tile. The object to
 * move and its start are kept in m_pFocusArea and m_posMoveStart between steps. For new land
 * m_nItemId holds the tile's number counted from 1, so that 0 can stand for none.
 */
#include "Engine/Scene/Director.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/AreaItem.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/Expansion/CMapExpandSF.h"
#include "Game/Farm/Map/Expansion/ExpandPanelTags.h"
#include "Game/Farm/Map/Expansion/GameMapExpandBlock.h"
#include "Game/Farm/Map/Expansion/GameMapExpandTile.h"
#include "Game/Farm/Map/Expansion/MapTileController.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Map/Roads/RoadController.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Shop/Supplies.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Guides/ShowMe/CTaskGuideLayer.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Popups/MoveRingTags.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Progress/Stories/Story/TaskData.h"
#include "Game/Progress/Stories/UI/CTaskDetailLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/FindNode.h"
#include "Game/UI/Tip/CMaterialTapTipsLayer.h"
#include "Game/UI/Tip/HudTip.h"

#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <limits>

using engine::Point;

namespace
{
constexpr float moveSeconds = 0.5f;
constexpr float buttonRadius = 25;
// In this story updatePlow also marks the confirm button, and for the first sub task it hides the
// shop button.
constexpr int firstPlotStory = 90002;
// The collision tests and the search for a free place both assume an object of this size, whatever
// is really moved.
constexpr int placeSize = 4; ///< tiles of what is moved, each way

void lockCamera(bool lock)
{
    // The move guide holds the camera from step 6 to step 12, because the place to drop the object
    // is marked in window coordinates and would slide away from its mark if the map moved.
    LayerPanZoom* const camera = GameScene::sharedInstance()->getPanZoomLayer();
    if (lock)
        camera->lockTouch();
    else
        camera->unLockTouch();
}

Point toPoint(const MapPosition& position)
{
    return {static_cast<float>(position.x), static_cast<float>(position.y)};
}
}

// Where things go

bool CTaskGuideLayer::isCollision(int x, int y, int width, int height)
{
    // Tests the tiles from x to x + width - 1 and from y to y + height - 1: 30, 10 with 4 by 4
    // covers 30 to 33 and 10 to 13. Without a map nothing is in the way.
    GameMap* const map = mapOnScreen();
    for (int i = x; map && i < x + width; ++i)
        for (int j = y; j < y + height; ++j)
            if (const AreaItem* const item = map->getAreaItemInHashMap(i, j); item && (item->areaBase || item->isWater))
                return true;
    return false;
}

/// Within a few tiles; the place itself when all is taken.
MapPosition CTaskGuideLayer::getEmptyPlace(const MapPosition& near)
{
    constexpr int reach = 10;
    GameMap* const map = mapOnScreen();
    if (!map)
        return near;
    // Around 30, 10 the corners are 20, 0 and 40, 20. The loops leave out the last value, so x
    // runs from 20 to 39 and y from 0 to 19.
    MapPosition first(near.x - reach, near.y - reach);
    MapPosition last(near.x + reach, near.y + reach);
    for (MapPosition* const corner : {&first, &last})
        corner->standardNumber(0, 0, map->getMapWidth() - 1, map->getMapHeight() - 1);
    // Takes the first free place, column by column from the low corner, and not the nearest one.
    for (int x = first.x; x < last.x; ++x)
        for (int y = first.y; y < last.y; ++y)
            if (!isCollision(x, y, placeSize, placeSize))
                return {x, y};
    return near;
}

bool CTaskGuideLayer::checkGuideAreabaseInitServerPos()
{
    GameMap* const map = mapOnScreen();
    const TaskData* const story = CTaskService::instance()->getStoryData(m_nStoryId);
    // Stricter than findSubTask: an id of 0 is no sub task here and does not fall back to the
    // first.
    const SubTaskData* const subTask =
        story && m_iSubTaskId > 0 ? story->getSubTaskData(static_cast<unsigned>(m_iSubTaskId - 1)) : nullptr;
    int x = 0;
    int y = 0;
    // Both numbers must be there: "16,24" is read as 2 values and accepted, "16" gives only 1 and
    // is refused. Until then nothing on the map is changed, so the caller can still choose a place
    // itself.
    if (!map || !subTask || std::sscanf(subTask->getStringValue("location"), "%d,%d", &x, &y) != 2)
        return false;
    map->setTaskGuideBuyAreaBaseInitServerPos(static_cast<float>(x), static_cast<float>(y));
    map->resetFloatingAreaBaseInitPos();
    return true;
}

void CTaskGuideLayer::updatePlow()
{
    switch (m_nStep)
    {
    case 0:
        if (currentScene() != SceneTypeDefault)
        {
            // Leaves out the camera move and goes straight to the tools menu. The call repeats
            // only once, since step 2 does not come back here.
            m_nStep = 2; // these places are at home
            return updatePlow();
        }
        ++m_nStep;
        if (HUDLayer* const hud = hudOnScreen(); hud && m_nStoryId == firstPlotStory && m_iSubTaskId == 1)
        {
            hud->setToolsBtnVisible(true);
            hud->setShopBtnVisible(false);
        }
        // A place given by the task wins; placeNextPlot chooses one only when there is none.
        if (!checkGuideAreabaseInitServerPos())
            placeNextPlot();
        return moveCameraToTile({16, 24});
    case 2:
        ++m_nStep;
        focusToolsMenu();
        return scheduleForHUDToolsFolding();
    case 4:
        ++m_nStep;
        focusPlowMenu();
        // For this story the confirm button is marked along with the plow menu.
        if (m_nStoryId == firstPlotStory)
            setFocusPlowConfirmBtn(true);
        return scheduleForChangeMapStatus();
    case 6:
        return dismiss(); // the plot hovers
    default:
        return;
    }
}

/// Beside the plots that are there.
void CTaskGuideLayer::placeNextPlot()
{
    // One column of places, 4 tiles apart. The position handed over is 4 tiles further on both
    // axes than the one tested: if row 19 is taken and 23 is free, it is 23, 27. If all four are
    // taken, nothing is set.
    constexpr int column = 19;
    GameMap* const map = mapOnScreen();
    if (!map)
        return;
    for (const int row : {19, 23, 27, 31})
        if (!map->getObjInHashMap(column, row))
            return map->setFloatingAreaBaseInitPos({column + 4, static_cast<float>(row + 4)});
}

void CTaskGuideLayer::moveCameraToTile(const MapPosition& tile, const Point& windowPart)
{
    // windowPart says where in the window the tile should come to rest, as parts of its width and
    // height. The callback is what leads from the odd step to the next even one.
    GameUtil::gameSceneMoveToMapPos(toPoint(tile), windowPart, getApp()->getGraphicsContext()->adjustedScale(0.8f),
                                    moveSeconds, {this, &CTaskGuideLayer::sceneMoveCallback});
}

// Selling, moving, flipping

void CTaskGuideLayer::updateRemoveItemStep(int itemId)
{
    // The tool is checked on each call, also during waits; the even steps below rely on it.
    if (!checkTool(HUDTag::sell) || m_nStep % 2 != 0)
        return;
    switch (m_nStep++)
    {
    case 0:
        focusToolsMenu();
        return scheduleForHUDToolsFolding();
    case 2:
        focusSellButton();
        return scheduleForChangeMapStatus();
    case 4:
        // Looked up only now, as the object may have gone since the guide began.
        if (const AreaBase* const object = CGameMapHelper::getArea(itemId))
            return moveCameraToTile(object->getPosAtServerMap());
        return dismiss();
    default:
        // The object is marked and the guide closes without waiting for the sale.
        focusAreaBaseOnMap(itemId);
        closeGuide();
    }
}

void CTaskGuideLayer::updateMoveItemStep(int itemId)
{
    constexpr int firstStepWithRing = 8;
    GameMap* const map = mapOnScreen();
    if (!map)
        return dismiss();
    if (!checkTool(HUDTag::move))
        return;
    CGuideService::instance()->setTaskGuideEnableObj(itemId);
    // Some other mode has come between, so the guide starts over. The step is 0 before the event
    // goes out, and the switch below runs that step in the same call.
    if (map->getState() != GameMapState_normal && map->getState() != GameMapState_move)
    {
        m_nStep = 0;
        GameUtil::publishGameMapStateEvent(GameMapState_normal);
    }
    const HUDLayer* const hud = hudOnScreen();
    // The player has closed the ring with its cross, so the move is off. This is tested before the
    // return for odd steps because it happens during the waits, and only from step 8 on, since the
    // ring does not appear before the wait of step 6.
    if (m_nStep >= firstStepWithRing && m_bMoveSelectionPopupPressCross && hud &&
        !hud->childByTag(HUDTag::moveSelection))
    {
        removeSelectBox();
        dismiss();
        return showCurTaskDetailLayer();
    }
    if (m_nStep % 2 != 0)
        return;
    switch (m_nStep++)
    {
    case 0:
        focusToolsMenu();
        GameUtil::publishGameMapStateEvent(GameMapState_normal);
        return scheduleForHUDToolsFolding();
    case 2:
        focusMoveButton();
        return scheduleForChangeMapStatus();
    case 4:
    {
        // Two objects of this kind are needed; with only one the guide ends.
        AreaBase* const first = map->getSpecifiedIndexObjects(0, itemId);
        AreaBase* const second = map->getSpecifiedIndexObjects(1, itemId);
        if (!first || !second)
            return dismiss();
        // The one further along x is moved: with 12 and 20 it is the second. If both are equal it
        // is the first.
        const bool isSecond = second->getPosAtServerMap().x > first->getPosAtServerMap().x;
        m_pFocusArea = isSecond ? second : first;
        // Kept now, before the object is lifted, because focusOnMovePosition measures from where
        // it stood.
        m_posMoveStart = m_pFocusArea->getPosAtServerMap();
        return moveCameraToTile(m_posMoveStart);
    }
    case 6:
        if (!m_pFocusArea)
            return dismiss();
        focusObject(*m_pFocusArea);
        // From here the map must not slide, since step 8 marks a point of the window.
        lockCamera(true);
        return scheduleForIfHaveMoveAndSelection();
    case 8:
        focusOnMovePosition();
        return scheduleForChangeFloatingMapPos();
    case 10:
        focusOnMoveAndSelectButton(MoveRingTag::tick);
        return scheduleForIfMoveAndSelectionHide();
    case 12:
        // The move is confirmed: the camera is free again, and the box, the arrow and the light go
        // before the wait for the task begins.
        lockCamera(false);
        removeSelectBox();
        hideArrow();
        lightUp({}, 0);
        m_nStartMs = QMUtils::getMilliCount();
        return scheduleForFinishFirstSubTask();
    default:
        dismiss();
        showCurTaskDetailLayer();
    }
}

void CTaskGuideLayer::updateFilpItemStep(int itemId)
{
    if (!checkTool(HUDTag::move))
        return;
    CGuideService::instance()->setTaskGuideEnableObj(itemId);
    // Looked up at each call, so the guide ends as soon as the object is gone, even during a wait.
    const AreaBase* const object = CGameMapHelper::getArea(itemId);
    if (!object)
        return dismiss();
    lockCamera(true);
    if (m_nStep % 2 != 0)
        return;
    switch (m_nStep++)
    {
    case 0:
        focusToolsMenu();
        return scheduleForHUDToolsFolding();
    case 2:
        focusMoveButton();
        return scheduleForChangeMapStatus();
    case 4:
        // The state before the player turns the object; afterwards it could no longer be read from
        // it.
        m_nFlipped = object->m_areaData->getFlipped();
        // Lower than the middle of the window, which leaves more room above the object.
        return moveCameraToTile(object->getPosAtServerMap(), {0.5f, 0.3f});
    case 6:
        focusAreaBaseOnMap(itemId);
        return scheduleForIfHaveMoveAndSelection();
    case 8:
        // First the turn, then the tick: the tick closes the ring, and with it the button for
        // turning.
        focusOnMoveAndSelectButton(MoveRingTag::rotate);
        return scheduleForChangeFloatingFlipStatus();
    case 10:
        focusOnMoveAndSelectButton(MoveRingTag::tick);
        return scheduleForIfMoveAndSelectionHide();
    default:
        dismiss();
    }
}

/// Where the moved object should go: somewhere in sight, since the camera rests.
void CTaskGuideLayer::focusOnMovePosition()
{
    constexpr engine::Size box(3, 3);
    constexpr float radius = 30;
    const HUDLayer* const hud = hudOnScreen();
    GameMap* const map = mapOnScreen();
    // Without the open ring there is no object in hand, so no place is marked.
    if (!map || !hud || !hud->childByTag(HUDTag::moveSelection))
        return;
    const auto toWindow = [map](const MapPosition& tile)
    { return map->convertToWorldSpace(map->convertToScreen(tile)); };
    const auto isInSight = [&](const MapPosition& tile)
    {
        const engine::Size& window = engine::Director::instance()->getWindowSize();
        // The part of the window that counts as in sight: for 1000 by 600 it runs from 150 to 850
        // across and from 90 to 450 up. The upper quarter is left out.
        const engine::Rect sight(0.15f * window.width, 0.15f * window.height, 0.7f * window.width,
                                 0.6f * window.height);
        // The whole place must lie on the map, but only its first tile is tested against the
        // window.
        return tile.x >= 0 && tile.y >= 0 && tile.x + placeSize <= map->getMapWidth() &&
               tile.y + placeSize <= map->getMapHeight() && sight.contains(toWindow(tile));
    };
    // Three tries: this fixed place, then a free one close to it, and, if that is out of sight, a
    // search over the whole map around the object's start.
    MapPosition target(30, 10);
    if (isCollision(target.x, target.y, placeSize, placeSize))
        target = getEmptyPlace(target);
    if (!isInSight(target))
    {
        // Near the object, but rather below it: the buttons are above.
        constexpr int below = 5;
        int nearest = std::numeric_limits<int>::max();
        for (int x = 0; x < map->getMapWidth(); ++x)
            for (int y = 0; y < map->getMapHeight(); ++y)
            {
                // The distance is counted in tiles along both axes from a point 5 further than the
                // start. From 20, 20 that point is 25, 25, so the tile 25, 24 has a distance of 1.
                const int way = std::abs(x - m_posMoveStart.x - below) + std::abs(y - m_posMoveStart.y - below);
                // More than 4 tiles away on at least one axis, so the new place does not overlap
                // the old one: from 20, 20 the tile 24, 24 is refused and 25, 24 is allowed.
                const bool isElsewhere =
                    std::max(std::abs(x - m_posMoveStart.x), std::abs(y - m_posMoveStart.y)) > placeSize;
                // The tests of single numbers come first and spare the tile lookups for most
                // places. Of equally near places the first one stays, and if none fits, target
                // keeps its earlier value.
                if (way < nearest && isElsewhere && isInSight({x, y}) && !isCollision(x, y, placeSize, placeSize))
                {
                    nearest = way;
                    target = {x, y};
                }
            }
    }
    // The place is given by its first tile, the mark by its middle: 25, 25 becomes 27, 27.
    const Point middle = toWindow({target.x + placeSize / 2, target.y + placeSize / 2});
    showSelectBox(middle, box);
    pointAt(middle, radius); // the finger may also begin at the object
}

/// Of the story that the guide is for.
void CTaskGuideLayer::showCurTaskDetailLayer()
{
    // Called after dismiss, so m_nStoryId must still be readable then. Without a story nothing
    // opens.
    if (const StoryData* const story = m_nStoryId ? CTaskService::instance()->getStory(m_nStoryId) : nullptr)
        CTaskDetailLayer::showInQueue(story->id);
}

// Buying

void CTaskGuideLayer::updateAutoShowDetail()
{
    constexpr int bench = 1001;
    if (m_nStep % 2 != 0)
        return;
    switch (m_nStep++)
    {
    case 0:
        showInShop(bench);
        return scheduleForPurchase();
    case 2:
        // Nothing is marked at this step; it only waits until the bought object hovers with its
        // ring, which step 4 needs for the tick.
        return scheduleForIfHaveMoveAndSelection();
    case 4:
        focusOnMoveAndSelectButton(MoveRingTag::tick);
        return scheduleForFinishSecondSubTask();
    default:
        dismiss();
        showCurTaskDetailLayer();
    }
}

void CTaskGuideLayer::updateBuyRoads()
{
    constexpr float pause = 0.3f;
    constexpr int petHouse = 650010;
    if (m_nStep % 2 != 0)
        return;
    switch (m_nStep++)
    {
    case 0:
        focusToolsMenu();
        return scheduleForHUDToolsFolding();
    // These two steps clear the old marks and pause, so that the next button is looked for after
    // the menu has changed.
    case 2:
    case 6:
        hideArrow();
        lightUp({}, 0);
        return delayTime(pause);
    case 4:
        focusPlowMenu();
        return scheduleForChangeMapStatus();
    case 8:
    {
        // Ponds and roads have separate buttons in the editor's top bar, and the item of the task
        // decides which one is marked. If the button is not found, nothing is lit, but the wait
        // still begins.
        const bool isPond = RoadController::sharedInstance()->isPondObjectItemId(m_nItemId);
        if (const engine::Node* const button =
                findNode(hudOnScreen(),
                         {HUDTag::root, HUDTag::roadEditorTopBar, isPond ? HUDTag::roadsPond : HUDTag::roadsRoad}))
        {
            lightUp(middleOf(*button), buttonRadius);
            showArrow(middleOf(*button) + Point(0, getApp()->getGraphicsContext()->adjustedScale(20)), true, true);
        }
        return scheduleForShowRoadsEdit();
    }
    // The last thing shown is the pet house, once the roads can be edited. Step 12 has no work of
    // its own, and step 14 ends the guide.
    case 10:
        hideArrow();
        lightUp({}, 0);
        if (AreaBase* const house = CGameMapHelper::getArea(petHouse))
            return sceneMoveToNode(house, 0.5f, 0.45f, moveSeconds, 0, {this, &CTaskGuideLayer::sceneMoveCallback});
        return dismiss();
    case 14:
        return dismiss();
    default:
        return;
    }
}

// New land

/// False, with a message, on any other farm: the guide is over.
bool CTaskGuideLayer::checkFarm(SceneType farm)
{
    // On false the guide has already been dismissed, so the caller must return at once.
    if (currentScene() == farm)
        return true;
    showFarmTip(Zentik::localized("show_me_wrong_farm"));
    dismiss();
    return false;
}

void CTaskGuideLayer::updateExpandSFTile()
{
    if (m_eGuide == TaskGuideExpandSecondFarm && !checkFarm(SceneTypeSecondFarm))
        return;
    GameMapExpandBlock* const land = controllers()->getMapTileController(-1)->getGameMapExpandBlock();
    // m_nItemId counts from 1: 5 is the tile with index 4, and 0 means that no tile was given. The
    // test for 0 comes first, so index -1 is never asked for.
    if (!land || !m_nItemId || !land->getTile(m_nItemId - 1))
        return dismiss();
    if (m_nStep % 2 != 0)
        return;
    switch (m_nStep++)
    {
    case 0:
    {
        const engine::Size& window = engine::Director::instance()->getWindowSize();
        land->showArrowToTile(m_nItemId - 1);
        // The light is at the middle of the window and not at the tile's own position, which
        // updateTodoGuide uses.
        lightUp({window.width / 2, window.height / 2}, buttonRadius);
        return scheduleForExpandButtonShown();
    }
    case 2:
        focusExpandButton();
        return scheduleForExpandDetailShown();
    default:
        dismiss();
    }
}

void CTaskGuideLayer::focusExpandButton()
{
    // The tags are a path from the HUD down to the button, so they have to follow the panel's
    // layout.
    pointAtNode(findNode(hudOnScreen(), {ExpandPanelTag::button, ExpandPanelTag::buttonLayout, 2, 23, 231}),
                buttonRadius);
}

/// The first locked piece, and how what it needs comes onto the list of things to do.
void CTaskGuideLayer::updateTodoGuide()
{
    constexpr int lastRow = 2;
    MapTileController* const tiles = controllers()->getMapTileController(-1);
    GameMapExpandBlock* const land = tiles->getGameMapExpandBlock();
    // Chosen once, so the guide stays with one tile even if the order of locked ones changes. An
    // index of -1 would become 0 and fail the test below, which ends the guide.
    if (m_nStep == 0)
        m_nItemId = tiles->getFirstLockedTileInOrder() + 1;
    GameMapExpandTile* const tile = land && m_nItemId > 0 ? land->getTile(m_nItemId - 1) : nullptr;
    if (!tile)
        return dismiss();
    if (m_nStep % 2 != 0)
        return;
    // May be null, because the panel is not open in the early steps; only steps 10 and 14 look
    // into it.
    engine::Node* const tasks = findNode(hudOnScreen(), {ExpandPanelTag::tasks});
    switch (m_nStep++)
    {
    case 0:
        land->showArrowToTile(m_nItemId - 1);
        return delayTime(1);
    case 2:
        // The position is read after the pause of step 0, when the arrow has been shown, and not
        // before it.
        lightUp(tile->convertToWorldSpace({}), buttonRadius);
        return scheduleForExpandButtonShownTodo();
    case 4:
    case 8:
        return delayTime(0.7f);
    case 6:
        focusExpandButton();
        return scheduleForExpandDetailShownTodo();
    case 10:
    {
        // A missing panel and one of another class both give null. pointAtNode then reports false,
        // and the guide ends instead of waiting for a tip that cannot open.
        auto* const panel = dynamic_cast<CMapExpandSF*>(tasks);
        if (!pointAtNode(panel ? panel->getSubTaskIcon(lastRow) : nullptr, buttonRadius))
            return dismiss();
        return scheduleForExpandDetailTipShownTodo();
    }
    case 12:
        return delayTime(0.5f);
    case 14:
        // The button lies inside the tip that the tap of step 10 opens, hence the wait and the
        // pause before this search.
        if (!pointAtNode(findNode(tasks, {ExpandPanelTag::itemTip, CMaterialTapTipsLayer::todoMenuTag, 1}),
                         buttonRadius))
            return dismiss();
        return scheduleForExpandDetailTodoBtnShownTodo();
    default:
        dismiss();
    }
}
