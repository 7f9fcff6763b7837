/*
 * Turns touches into selecting, dragging, turning and dropping map objects. onTouchBegin decides
 * what a drag will hold, onTouchMove applies it tile by tile, and onTouchEnd acts only on taps.
 * While the ring is shown the selected objects are off the grid and m_selection remembers where
 * they came from. successSelectMove then writes them back to the grid and autosaves, whereas
 * abandonSelectMove returns them to the remembered places. Greenhouses take a separate path
 * through m_greenHouses at each of these steps.
 */
#include "Game/Farm/Map/Editor/GameMapEditLayer.h"

#include "Engine/Input/Touch.h"
#include "Engine/Render/Sprite.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/AreaBaseManager.h"
#include "Game/Farm/Map/AreaItem.h"
#include "Game/Farm/Map/Editor/MapEditPanel.h"
#include "Game/Farm/Map/Editor/ObjectPlacing.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/MapAreaBase.h"
#include "Game/Farm/Map/Roads/ConnectedAreaRender.h"
#include "Game/Farm/Map/Roads/LandscapeDispManager.h"
#include "Game/Farm/Map/Roads/Pond.h"
#include "Game/Farm/Map/Roads/RoadController.h"
#include "Game/Farm/Map/Roads/RoadPieces.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/MapObjectTags.h"
#include "Game/Objects/Plants/GreenHouse.h"
#include "Game/Objects/Plants/Tree.h"

#include <algorithm>
#include <climits>
#include <cstdlib>

using engine::Point;
using engine::Touch;

namespace
{
constexpr int roadsAndPonds = 0;

/// The tiles that several objects cover together.
struct Bounds
{
    // The limits start inverted, so the first object added sets all four.
    int minX = INT_MAX;
    int minY = INT_MAX;
    int maxX = INT_MIN;
    int maxY = INT_MIN;

    void add(const MapPosition& near, const MapPosition& far)
    {
        minX = std::min(minX, near.x);
        minY = std::min(minY, near.y);
        maxX = std::max(maxX, far.x);
        maxY = std::max(maxY, far.y);
    }
};

// Needs at least one object. An empty list would leave the inverted limits, and clampStep would
// overflow on them; the callers return early when nothing is selected.
Bounds boundsOf(const std::vector<AreaBase*>& objects)
{
    Bounds bounds;
    for (AreaBase* const object : objects)
        bounds.add(object->getPosAtServerMap(), object->getPosAtLocalMap());
    return bounds;
}

/// A step that keeps the range within its limits. The upper one counts last.
int clampStep(int step, int min, int max, int lowest, int highest)
{
    // With a range of 3 to 5 and limits of 0 to 9, a step of 7 becomes 4 and a step of -8 becomes
    // -3. A range of 0 to 12 does not fit: a step of 0 becomes -3, so the upper end is inside and
    // the lower one sticks out.
    step = std::max(step, lowest - min);
    return std::min(step, highest - max);
}

/// What a visitor walks on or stands at.
bool isForVisitors(AreaBase* object)
{
    return RoadPieces::isRoadOrPond(object) || RoadPieces::isLikeRoad(object->getId());
}

MapPosition tileUnder(Touch* touch, MapAreaBase* area)
{
    return area->convertToAbsoluteMap(area->convertToNodeSpace(touch->getLocation()));
}
}

// A touch

void GameMapEditLayer::onTouchBegin(Touch* touch)
{
    if (!m_isTouchEnabled || !hasMap() || !touch)
        return;
    // Cleared for each touch, since onTouchEnd tells a tap from a drag by this flag alone.
    m_isTouchMoved = false;
    m_dragging = Dragging::Nothing;
    const bool isRectangle = m_mode == MapEditMode::DragSelect || m_mode == MapEditMode::BatchPlace;
    // In the rectangle modes and in BatchSelect the objects can be dragged only once the choice is
    // confirmed. Until then a rectangle is changed by its two pins.
    const bool moves = m_mode == MapEditMode::Normal || (isRectangle && m_isDragSelectConfirmed) ||
                       (m_mode == MapEditMode::BatchSelect && m_isBatchSelectConfirmed);
    if (moves && startMove(touch))
        return;
    if (isRectangle && !m_isDragSelectConfirmed)
        for (int i = 0; i < 2; ++i)
        {
            const Point point = touch->getLocation();
            if (!m_pins[i] || !GameUtil::isTouchedNode(m_pins[i], static_cast<int>(point.x), static_cast<int>(point.y)))
                continue;
            m_grabbedPin = i;
            // The distance between finger and pin is kept in the map's space and taken off again
            // in onTouchMove, so the pin does not jump to the finger when it is grabbed.
            m_pinGrabOffset = m_map->convertToNodeSpace(point) - m_pins[i]->getPosition();
            m_dragging = Dragging::Pin;
            return lockPanning(true);
        }
    // Nothing was grabbed, so the drag is left to the map's panning.
    lockPanning(false);
}

bool GameMapEditLayer::startMove(Touch* touch)
{
    // With the ring around it, the selection is off the grid.
    if (!hasSelectPopup() || !getAreaBaseTouched(touch))
        return false;
    lockPanning(true);
    MapAreaBase* const area = m_map->chooseMapArea(touch->getLocation());
    // The first step of the drag is measured from this tile. A touch over no area is counted in
    // the main one, so that there is always a start.
    m_lastTouchTile = tileUnder(touch, area ? area : m_map->getMainMapArea());
    m_dragging = Dragging::Selection;
    return true;
}

void GameMapEditLayer::onTouchMove(Touch* touch)
{
    if (!hasMap() || !touch)
        return;
    // Stands before the enabled check, so the pins are rescaled even while touches are switched
    // off for editing.
    scaleSelectPins();
    if (!m_isTouchEnabled)
        return;
    m_isTouchMoved = true;
    if (m_dragging == Dragging::Selection)
        return moveObjects(touch);
    if (m_dragging != Dragging::Pin || m_grabbedPin < 0)
        return;
    MapAreaBase* const land = m_map->getMainMapArea();
    // The offset is in the map's space but the tile is found in the main area's space, so the
    // point travels through world coordinates.
    const Point world = m_map->convertToWorldSpace(m_map->convertToNodeSpace(touch->getLocation()) - m_pinGrabOffset);
    setPin(m_grabbedPin, land->convertToAbsoluteMap(land->convertToNodeSpace(world)));
    if (m_mode == MapEditMode::BatchPlace)
        rectFloating();
    else
        rectSelect();
}

/// Tells the player when not.
bool GameMapEditLayer::mayEnter(MapAreaBase* area, AreaBase* object)
{
    // A greenhouse leaving the main area has to pass its own test first; the general one for the
    // item follows.
    auto* const house = dynamic_cast<GreenHouse*>(object);
    if (house && area != m_map->getMainMapArea() && !m_greenHouses.canMoveToBuildingArea(house))
        return false;
    if (area->canItemBePlaced(object->getId()))
        return true;
    m_map->showBuildingAreaCantPlaceTip();
    return false;
}

void GameMapEditLayer::moveObjects(Touch* touch)
{
    MapAreaBase* const area = m_map->chooseMapArea(touch->getLocation());
    // One object that may not enter holds back the whole group. The test stops at the first
    // refusal, so a touch event shows the tip at most once.
    if (!area || !std::all_of(m_selectedList.begin(), m_selectedList.end(),
                              [&](AreaBase* object) { return mayEnter(area, object); }))
        return;
    const MapPosition target = tileUnder(touch, area);
    if (target == m_lastTouchTile)
        return;
    moveSelectAreaBase(m_lastTouchTile, target, false);
    // The finger's tile is remembered even if the step was cut short at the edge. After three
    // tiles too far, one tile back therefore moves the group at once. When an area refuses the
    // group the tile is not updated, and the next accepted step covers the whole gap.
    m_lastTouchTile = target;
}

/// A tap beside the selection calls it there.
void GameMapEditLayer::clickMoveSelectObject(Touch* touch)
{
    MapAreaBase* const area = m_map->chooseMapArea(touch->getLocation());
    if (!area || !std::all_of(m_selectedList.begin(), m_selectedList.end(),
                              [&](AreaBase* object) { return mayEnter(area, object); }))
        return;
    MapPosition sum;
    bool hasRoad = false;
    for (AreaBase* const object : m_selectedList)
    {
        const MapPosition near = object->getPosAtServerMap();
        const MapPosition far = object->getPosAtLocalMap();
        // Adds up the middles of the objects. Two of them spanning x 2 to 4 and 6 to 8 have
        // middles 3 and 7, so the group is moved as if it stood at 5.
        sum.x += (near.x + far.x) / 2;
        sum.y += (near.y + far.y) / 2;
        hasRoad = hasRoad || RoadController::sharedInstance()->isRoadsObjectItemId(object->getId());
    }
    // Must not be zero, as it is the divisor below; onTouchEnd comes here only with a selection.
    const int count = static_cast<int>(m_selectedList.size());
    // A group with a road in it jumps to the new place instead of gliding.
    moveSelectAreaBase({sum.x / count, sum.y / count}, tileUnder(touch, area), !hasRoad);
}

void GameMapEditLayer::onTouchEnd(Touch* touch)
{
    if (!hasMap() || !touch || !m_isTouchEnabled)
        return;
    m_isNpcOnMap = RoadController::sharedInstance()->isAnyNPCOnMap();
    m_grabbedPin = -1;
    // A drag has already been applied step by step, so its end needs no work. While NPCs are on
    // the map, taps count only in Normal mode.
    if (m_isTouchMoved || (m_isNpcOnMap && m_mode != MapEditMode::Normal))
        return;
    // Comes before the search for an object: with the ring shown, a tap on another object also
    // moves the selection there and does not select that object.
    if (!m_selectedList.empty() && hasSelectPopup())
        return clickMoveSelectObject(touch);
    if (m_mode != MapEditMode::Normal && m_mode != MapEditMode::BatchSelect && m_mode != MapEditMode::TapToTemporary)
        return;

    AreaBase* const target = findTapped(touch);
    if (!target || target->isInLockedTile())
        return;
    if (m_isNpcOnMap && isForVisitors(target))
        return showCannotMoveInNpcMode();
    if (m_mode == MapEditMode::TapToTemporary)
        return liftTapped(target);
    if (m_mode == MapEditMode::BatchSelect)
        return toggleCheck(target);

    // The previous selection is put back before a new one starts. The insertion may refuse the
    // object, in which case no ring is shown.
    abandonSelectMove();
    insertToCurrentSelectCheck(target, true);
    if (m_selectedList.empty())
        return;
    target->setObjectHightLightAndOverLapped(true, false, true);
    target->setZOrder(mapEffectZOrder);
    addSelectPopup(false);
}

AreaBase* GameMapEditLayer::findTapped(Touch* touch)
{
    MapAreaBase* const area = m_map->chooseMapArea(touch->getLocation());
    if (!area || (m_mode == MapEditMode::BatchSelect && area != m_map->getMainMapArea()))
        return nullptr;
    const MapPosition tile = tileUnder(touch, area);
    const AreaItem* const cell = m_map->getAreaItemInHashMap(tile.x, tile.y);
    // A greenhouse on the tile wins over whatever else the grid holds there, and trees are tried
    // by touch only if the tile gives nothing.
    AreaBase* target = cell && cell->greenHouse ? cell->greenHouse : m_map->getObjInHashMap(tile.x, tile.y);
    if (!target)
        target = getTouchedTrees(touch);
    if (cell && cell->isWater)
        if (AreaBase* const animal = getAreaBaseOnPond(dynamic_cast<Pond*>(cell->areaBase)))
            target = animal;
    // Tested last, so it also rules out an animal that has just taken the place of its pond.
    return target && !target->getPosAtServerMap().isOnWater() ? target : nullptr;
}

void GameMapEditLayer::liftTapped(AreaBase* object)
{
    if (isInGreenHouse(object))
        return;
    if (auto* const house = dynamic_cast<GreenHouse*>(object))
        m_greenHouses.addToGreenHouseAreasMap(house, true);
    else
    {
        if (AreaBaseManager::sharedInstance(0)->isLandscapeAreaBase(object->getObjectId(), object->getId()) &&
            RoadController::sharedInstance()->isRoadShowingLandscape())
            LandscapeDispManager::sharedInstance()->showRoadStaticsPanel(nullptr, 0);
        removeAreaBaseFromHashMap(object);
    }
    // Drops whatever was selected before, because moveSelectToTempArea works on the whole
    // selection and only the tapped object should go.
    abandonSelectMove();
    insertToCurrentSelectCheck(object, true);
    moveSelectToTempArea(true);
}

void GameMapEditLayer::toggleCheck(AreaBase* object)
{
    if (isInGreenHouse(object))
        return;
    // The flag is switched first, and the new value decides between adding and removing.
    object->setChecked(!object->isChecked());
    if (object->isChecked())
        insertToCurrentSelectCheck(object, true);
    else
        removeFromCurrentSelect(object, true);
    for (AreaBase* const selected : m_selectedList)
        LandscapeDispManager::sharedInstance()->showRoadStaticsPanel(selected,
                                                                     selected->getTotalExportLandscape(false));
    updateSelectTickButton();
}

// Moving

void GameMapEditLayer::moveSelectAreaBase(const MapPosition& from, const MapPosition& to, bool animate)
{
    // The area comes from the target tile and holds for the whole group; if there is none, nothing
    // moves.
    MapAreaBase* const area = getMapAreaBase(to.x, to.y);
    if (!area || m_selectedList.empty())
        return;
    int minX = 0, minY = 0, maxX = 0, maxY = 0;
    getMapAreaEdgeLimit(minX, minY, maxX, maxY, area);
    const Bounds bounds = boundsOf(m_selectedList);
    // One step is worked out for the whole group, so its shape survives at the edge. A group over
    // x 4 to 6 in an area ending at 9 moves by 3 when asked for 5.
    const int dx = clampStep(to.x - from.x, bounds.minX, bounds.maxX, minX, maxX);
    const int dy = clampStep(to.y - from.y, bounds.minY, bounds.maxY, minY, maxY);

    bool overlaps = false;
    for (AreaBase* const object : m_selectedList)
    {
        const MapPosition old = object->getPosAtServerMap();
        const MapPosition tile(old.x + dx, old.y + dy);
        if (auto* const house = dynamic_cast<GreenHouse*>(object))
        {
            // An object that changes areas is placed at once, even if animation was asked for.
            const bool isMoved = changeMapAreaBaseIfNeed(area, house);
            m_greenHouses.moveGreenHouse(house, old, tile, animate && !isMoved);
        }
        else
        {
            object->setPosAtServerMap(tile);
            const bool isMoved = changeMapAreaBaseIfNeed(area, object);
            putOnTile(object, area, tile, animate && !isMoved);
            object->objectMoved(false);
        }
        const AreaItem* const cell = area->getAreaItemInHashMap(tile.x, tile.y);
        // A greenhouse under the object's near corner counts as an overlap even if canStay would
        // accept the tile.
        if (cell && (cell->isGreenHouse || cell->greenHouse))
        {
            object->setObjectHightLightAndOverLapped(true, true, true);
            overlaps = true;
        }
        overlaps = overlaps || !canStay(object);
        object->setZOrder(mapEffectZOrder);
    }
    movePopup(animate);
    // One overlapping object is enough to disable the tick. successSelectMove does not test places
    // again and relies on this.
    setPopupTickButtonEnabled(!overlaps);
    if (m_panel)
        m_panel->showControllButtons();
}

void GameMapEditLayer::successSelectMove()
{
    for (AreaBase* const object : m_selectedList)
    {
        // The objects were off the grid during the move and are entered again here, before the
        // selection that lists them is cleared.
        if (auto* const house = dynamic_cast<GreenHouse*>(object))
            m_greenHouses.finishMove(house);
        else
            addToHashMap(object);
        object->setObjectHightLightAndOverLapped(false, false, true);
        restoreOrder(object);
    }
    removeSelectPopup();
    clearCurrentSelect(true);
    refreshMapCharmPoint();
    // Comes last, so the file holds the places just accepted.
    saveToLocalFile();
}

void GameMapEditLayer::abandonSelectMove()
{
    if (!hasMap())
        return;
    // Read before the ring is removed below. Without a ring the objects never left the grid and
    // only their looks are reset.
    const bool isMoving = hasSelectPopup();
    // Walks over a copy, so the loop stays valid if a call inside it changes the selection.
    for (AreaBase* const object : std::vector<AreaBase*>(m_selectedList))
    {
        if (!m_map->hasObject(object))
            continue;
        if (isMoving)
        {
            // Every selected object needs an entry here while the ring is shown: the lookup would
            // create a blank one rather than fail.
            const AreaBasePostion& place = m_selection[object];
            const MapPosition tile(place.x, place.y);
            const bool isTurned = object->m_areaData->getFlipped() != place.flipped;
            if (auto* const house = dynamic_cast<GreenHouse*>(object))
            {
                if (isTurned)
                    m_greenHouses.rotateGreenHouse(house);
                m_greenHouses.moveGreenHouse(house, house->getPosAtServerMap(), tile, false);
                // A floating greenhouse has no place on the map to finish on; it returns to the
                // greenhouse store at the end.
                if (house != m_floatingObject.get())
                    m_greenHouses.finishMove(house);
            }
            else
            {
                if (isTurned)
                    object->rotateObject();
                MapAreaBase* const area = getMapAreaBase(tile.x, tile.y);
                object->setPosAtServerMap(tile);
                changeMapAreaBaseIfNeed(area, object);
                putOnTile(object, area, tile);
                addToHashMap(object);
            }
        }
        restoreOrder(object);
        // What was taken out of the temporary area for this move disappears into it again.
        if (object->m_areaData->getPlaceType() == storeInTemporyArea)
            object->setVisible(false);
        object->setChecked(false); // gives the roads its charm back, if it is seen
    }
    removeSelectPopup();
    clearCurrentSelect(true);

    // Holds the object while m_floatingObject is cleared, since it is still used below.
    const engine::Ref<AreaBase> floating(m_floatingObject.get());
    if (!floating)
        return;
    m_floatingObject = nullptr;
    floating->setVisible(false);
    floating->setObjectHightLightAndOverLapped(false, false, true);
    if (auto* const house = dynamic_cast<GreenHouse*>(floating.get()))
        m_greenHouses.addToGreenHouseAreasMap(house, true);
}

// The ring's buttons

void GameMapEditLayer::batchActionTicketPressed(engine::Object*)
{
    // The update is requested before the move is completed and the mode goes back to Normal.
    ConnectedAreaRender::sharedInstance()->setNeedUpdate(roadsAndPonds);
    successSelectMove();
    setDragSelectMode(MapEditMode::Normal);
}

void GameMapEditLayer::batchActionCrossPressed(engine::Object*)
{
    // Cancelling goes back one stage where there is one: a confirmed BatchSelect or DragSelect
    // returns to choosing, and anything else ends in Normal mode. BatchSelect leaves before the
    // selection is abandoned here.
    if (m_mode == MapEditMode::BatchSelect && m_isBatchSelectConfirmed)
        return setBatchSelectChecked(false);
    abandonSelectMove();
    if (m_mode == MapEditMode::DragSelect && m_isDragSelectConfirmed)
        setDragSelectChecked(false);
    else
        setDragSelectMode(MapEditMode::Normal);
}

void GameMapEditLayer::batchActionRotatePressed(engine::Object*)
{
    rotateSelects();
}

void GameMapEditLayer::rotateSelects()
{
    if (!hasMap() || m_selectedList.empty())
        return;
    // A single object turns on the spot and needs none of the group's arithmetic.
    if (m_selectedList.size() == 1)
    {
        AreaBase* const object = m_selectedList.front();
        if (auto* const house = dynamic_cast<GreenHouse*>(object))
            m_greenHouses.rotateGreenHouse(house);
        else
            object->rotateObject();
        return updateTick();
    }

    // The group is mirrored: x and y change places around its middle. Tiles count from the corner of the area.
    MapAreaBase* const area = areaOf(m_selectedList.front()) ? areaOf(m_selectedList.front()) : m_map->getMainMapArea();
    int baseX = 0, baseY = 0, width = 0, depth = 0;
    getMapAreaEdgeLimit(baseX, baseY, width, depth, area);
    // The call returns upper limits, which become sizes here: 10 and 49 give a width of 39.
    width -= baseX;
    depth -= baseY;
    const int count = static_cast<int>(m_selectedList.size());
    const Bounds before = boundsOf(m_selectedList);
    // Takes the area's corner off once per object in advance. With baseX 10 and objects at 12 and
    // 16 the sum is -20 + 28 = 8, so the average is 4, counted from the corner.
    MapPosition near(-baseX * count, -baseY * count);
    MapPosition far = near;
    for (AreaBase* const object : m_selectedList)
    {
        near = {near.x + object->getPosAtServerMap().x, near.y + object->getPosAtServerMap().y};
        far = {far.x + object->getPosAtLocalMap().x, far.y + object->getPosAtLocalMap().y};
    }
    near = {near.x / count, near.y / count};
    far = {far.x / count, far.y / count};
    const int halfWidth = (before.maxX - before.minX) / 2;
    const int halfDepth = (before.maxY - before.minY) / 2;
    // The group's width becomes its depth, so halfWidth decides whether it fits in y. With
    // halfWidth 4, depth 39 and averages of 35 and 36, 4 + 36 is too far and the middle moves to
    // 39 - 4 - 1 - 1 = 33. It is never less than halfWidth + 1.
    const int middleY =
        std::max(halfWidth + 1, halfWidth + far.y < depth ? near.y : depth - halfWidth - 1 - std::abs(far.y - near.y));
    const int middleX =
        std::max(halfDepth + 1, halfDepth + far.x < width ? near.x : width - halfDepth - 1 - std::abs(far.x - near.x));

    // All targets are found before anything moves, because the correction at the edges depends on
    // the whole turned group.
    std::vector<MapPosition> targets;
    Bounds after;
    for (AreaBase* const object : m_selectedList)
    {
        const MapPosition tile = object->getPosAtServerMap();
        const AreaBaseDimention size = object->getDimention();
        // With the corner at 0 and both near and the middle at (5, 3), an object at (7, 3) goes to
        // (5, 5) and one at (3, 3) to (5, 1).
        const MapPosition target(tile.y - baseY - near.y + middleX, tile.x - baseX - near.x + middleY);
        targets.push_back(target);
        // A turned object swaps its sides: one of 2 by 3 at (5, 4) reaches to (8, 6).
        after.add(target, {target.x + size.yDimention, target.y + size.xDimention});
    }
    // Pushes the group back inside as a whole. A lowest x of -2 gives a shift of 2, and a highest
    // of 41 in a width of 39 gives -2. If both ends stick out, the lower one decides.
    const int shiftX = after.minX < 0 ? -after.minX : std::min(0, width - after.maxX);
    const int shiftY = after.minY < 0 ? -after.minY : std::min(0, depth - after.maxY);
    for (size_t i = 0; i < targets.size(); ++i)
    {
        // Targets and objects are paired by index, so the selection must keep its order between
        // the two loops.
        AreaBase* const object = m_selectedList[i];
        const MapPosition tile(baseX + targets[i].x + shiftX, baseY + targets[i].y + shiftY);
        if (auto* const house = dynamic_cast<GreenHouse*>(object))
        {
            m_greenHouses.moveGreenHouse(house, house->getPosAtServerMap(), tile, false);
            m_greenHouses.rotateGreenHouse(house);
            continue;
        }
        object->setPosAtServerMap(tile);
        object->rotateObject();
        putOnTile(object, area, tile);
        object->objectMoved(false);
    }
    movePopup(false);
    // The tick is updated only after the last object has its new place, as turning can create or
    // remove overlaps.
    updateTick();
}
