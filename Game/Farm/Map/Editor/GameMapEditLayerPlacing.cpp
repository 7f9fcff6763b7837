/*
 * Brings waiting objects onto the map, one at a time or as a filled rectangle, and then settles or
 * abandons them. For a single object, addFloatingObject chooses a tile with getNearestPosition and
 * hover shows it; finilazeFloatingObject settles it and hovers the next one of the same item
 * beside it. For many, rectFloating lays the waiting objects out between the two pins, and
 * finilazeBatchFloatingObjects settles whatever is selected. The ring's buttons pick between these
 * two paths by m_mode, and both share the selection, m_floatingObject and m_floatingItemId.
 */
#include "Game/Farm/Map/Editor/GameMapEditLayer.h"

#include "Game/Common/CControllerManager.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/Editor/MapEditPanel.h"
#include "Game/Farm/Map/Editor/ObjectPlacing.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/Roads/ConnectedAreaRender.h"
#include "Game/Farm/Map/WaterMapArea.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/MapObjectTags.h"
#include "Game/Objects/Plants/GreenHouse.h"

#include <algorithm>
#include <cstdlib>
#include <utility>

using engine::Ref;

namespace
{
constexpr int roadsAndPonds = 0;
constexpr int fenceItemId = 92;

MapPosition operator+(const MapPosition& a, const MapPosition& b)
{
    return {a.x + b.x, a.y + b.y};
}
}

// Where an object shows first

/// The object itself stays where it is.
bool GameMapEditLayer::isFreeAt(MapAreaBase* area, AreaBase* object, const MapPosition& tile)
{
    // isCollision is given the object but no tile, so the tile is written into the object for the
    // test and the old one is put back before returning.
    const MapPosition before = object->getPosAtServerMap();
    object->setPosAtServerMap(tile);
    const bool isFree = !area->isCollision(object, nullptr);
    object->setPosAtServerMap(before);
    return isFree;
}

// Starts from the tile on screen and returns the first free tile found, or {-1, -1} without an
// object or a map. The starting tile comes back when the search finds nothing, so a caller can't
// take the result as free.
MapPosition GameMapEditLayer::getNearestPosition(AreaBase* object)
{
    if (!object || !hasMap())
        return {-1, -1};
    constexpr engine::Point windowPart(0.5f, 0.6f);
    constexpr float cameraSeconds = 0.3f;
    const MapPosition present = object->getPosAtServerMap();
    MapPosition start = getScreenMapPosition();
    standardMapPositionNumber(start.x, start.y, object);
    MapAreaBase* area = getMapAreaBase(start.x, start.y);
    int minX = 0, minY = 0, maxX = 0, maxY = 0;
    // Only an area other than the main one can turn the object away here; on the main area the
    // search starts at once.
    if (area && area != m_map->getMainMapArea())
    {
        const auto showTile = [&](const MapPosition& tile)
        {
            GameUtil::gameSceneMoveToMapPos({static_cast<float>(tile.x), static_cast<float>(tile.y)}, windowPart, 0,
                                            cameraSeconds);
        };
        if (!area->canItemBePlaced(object->getId()))
        {
            // An object that already belongs to the main area stays at its present tile, and the
            // camera goes there. For others the search moves to the middle of the main area.
            if (getMapAreaBase(object) == m_map->getMainMapArea())
            {
                showTile(present);
                return present;
            }
            area = m_map->getMainMapArea();
            getMapAreaEdgeLimit(minX, minY, maxX, maxY, area);
            // Limits of 0 to 40 and 0 to 60 give (20, 30).
            start = {(minX + maxX) / 2, (minY + maxY) / 2};
            showTile(start);
        }
        else if (auto* const house = dynamic_cast<GreenHouse*>(object);
                 house && !m_greenHouses.canMoveToBuildingArea(house))
            return present;
    }
    if (!area)
        return start;

    getMapAreaEdgeLimit(minX, minY, maxX, maxY, area);
    const AreaBaseDimention size = object->getDimention();
    // The search follows one diagonal through the start, in both directions. From (10, 10) it
    // tries (10, 10), then (9, 11) and (11, 9), then (8, 12) and (12, 8). The whole footprint has
    // to stay inside the limits: with maxX at 40, an object 3 tiles wide can stand at x = 37 at
    // most.
    for (int i = 0; i < std::max(maxX - minX, maxY - minY); ++i)
        for (const MapPosition& tile : {MapPosition(start.x - i, start.y + i), MapPosition(start.x + i, start.y - i)})
            if (tile.x >= minX && tile.x <= maxX - size.xDimention && tile.y >= minY &&
                tile.y <= maxY - size.yDimention && isFreeAt(area, object, tile))
                return tile;
    return start;
}

// Searches the main area around the object's own position, so a caller that wants a tile beside
// something else has to set that position first.
MapPosition GameMapEditLayer::getNextPosition(AreaBase* object)
{
    if (!object || !hasMap())
        return {-1, -1};
    MapAreaBase* const land = m_map->getMainMapArea();
    const int width = land->getMapWidth() + land->getExpandWidth();
    const int depth = land->getMapHeight() + land->getExpandHeight();
    const AreaBaseDimention size = object->getDimention();
    const MapPosition last = object->getPosAtServerMap();
    const auto fits = [&](const MapPosition& tile)
    {
        return tile.x >= 0 && tile.x <= width - size.xDimention && tile.y >= 0 && tile.y <= depth - size.yDimention &&
               isFreeAt(land, object, tile);
    };
    // Tries the same row before the same column. An object of 2 by 3 at (10, 5) is tested at x =
    // 12 and 8, then 13 and 7, and so on; after that at y = 8 and 2, then 9 and 1. The loop runs
    // for the longer side, and fits rejects the tiles that lie past the edge on the shorter one.
    for (int i = 0; i < std::max(width - last.x, last.x); ++i)
        for (const int direction : {1, -1})
            if (const MapPosition tile(last.x + direction * (i + size.xDimention), last.y); fits(tile))
                return tile;
    for (int i = 0; i < std::max(depth - last.y, last.y); ++i)
        for (const int direction : {1, -1})
            if (const MapPosition tile(last.x, last.y + direction * (i + size.yDimention)); fits(tile))
                return tile;
    // No free tile in the row or the column leaves the tile on screen, which isn't tested for
    // collisions.
    MapPosition fallback = getScreenMapPosition();
    fallback.standardNumber(size.xDimention, size.yDimention, width - 1 - size.xDimention, depth - 1 - size.yDimention);
    return fallback;
}

// One by one

/// Shows a waiting object, with the ring for placing it.
void GameMapEditLayer::hover(AreaBase* object, const MapPosition& tile, MapAreaBase* area)
{
    m_floatingObject = object;
    object->setZOrder(mapEffectZOrder);
    object->setOverLappedIgnored(false);
    auto* const house = dynamic_cast<GreenHouse*>(object);
    if (house)
        m_greenHouses.bringOut(house);
    object->setObjectHightLightAndOverLapped(true, false, true);
    object->setVisible(true);
    clearCurrentSelect(true);
    // Taken before anything moves, because moveGreenHouse needs both the tile it leaves and the
    // tile it goes to. That is also why a greenhouse changes its area without having its position
    // set here, while other objects get the new tile first.
    const MapPosition before = object->getPosAtServerMap();
    if (house)
    {
        changeMapAreaBaseIfNeed(area, house);
        m_greenHouses.moveGreenHouse(house, before, tile, false);
    }
    else
    {
        object->setPosAtServerMap(tile);
        changeMapAreaBaseIfNeed(area, object);
        putOnTile(object, area, tile);
    }
    object->objectMoved(false);
    insertToCurrentSelectPlace(object, true);
    addSelectPopup(true);
    updateTick();
}

void GameMapEditLayer::addFloatingObject(int itemId)
{
    if (!hasMap() || itemId == 0)
        return;
    // The move in progress is given up before another object is fetched, so that two don't float
    // at once.
    abandonSelectMove();
    AreaBase* const object = getAvailFloatingAreaBase(itemId);
    if (!object)
        return;
    const MapPosition tile = getNearestPosition(object);
    MapAreaBase* area = getMapAreaBase(tile.x, tile.y);
    // On the second farm an object of the water map belongs to the water area, whichever area its
    // tile falls in.
    if (currentScene() == SceneTypeSecondFarm && object->m_areaData->isInWaterMap() && m_map->getWaterMapArea())
        area = m_map->getWaterMapArea();
    // The main area stands in when no area covers the tile.
    hover(object, tile, area ? area : m_map->getMainMapArea());
}

void GameMapEditLayer::finilazeFloatingObject()
{
    // Holds the object through the whole method, since m_floatingObject is cleared below while the
    // object is still in use.
    const Ref<AreaBase> placed(m_floatingObject.get());
    if (!placed || !hasMap())
        return;
    const int itemId = placed->getId();
    const MapEditCategory category = getMapAreaBaseType(itemId);
    removeAreaBaseTempory(placed);
    setPlaceType(placed, placeOnGround);
    placed->setObjectHightLightAndOverLapped(false, false, true);
    if (auto* const house = dynamic_cast<GreenHouse*>(placed.get()))
        m_greenHouses.finishMove(house);
    addToHashMap(placed);
    removeSelectPopup();
    restoreOrder(placed);
    clearCurrentSelect(true);
    m_floatingObject = nullptr;
    const MapPosition last = placed->getPosAtServerMap();
    refreshMapCharmPoint();
    saveToLocalFile();

    if (AreaBase* const next = getAvailFloatingAreaBase(itemId))
    {
        if (m_panel)
            m_panel->showTemporyArea(category);
        // getNextPosition searches from the object's own position, so the next object borrows the
        // tile of the one just settled. Its real position is put back before hover, which reads it
        // as the tile the object comes from.
        const MapPosition before = next->getPosAtServerMap();
        next->setPosAtServerMap(last);
        const MapPosition tile = getNextPosition(next);
        next->setPosAtServerMap(before);
        return hover(next, tile, getMapAreaBase(tile.x, tile.y));
    }
    // Reached when none of this item is left; the panel's choice is reset and the category's
    // waiting objects are shown again.
    if (m_panel)
        m_panel->updateTemporySelect(0);
    showWaitingObjects(category);
}

// Many at once

void GameMapEditLayer::enabledBatchFloating()
{
    if (isBatchFloatingControllButtonEnabled())
        setDragSelectMode(MapEditMode::BatchPlace);
}

void GameMapEditLayer::rectFloating()
{
    if (!hasMap() || m_floatingItemId == 0)
        return;
    MapAreaBase* const land = m_map->getMainMapArea();
    // The pins can lie in any order. With (8, 3) and (2, 10) the origin is (2, 3), the width 6 and
    // the depth 7.
    const MapPosition origin(std::min(m_pinTiles[0].x, m_pinTiles[1].x), std::min(m_pinTiles[0].y, m_pinTiles[1].y));
    const int width = std::abs(m_pinTiles[1].x - m_pinTiles[0].x);
    const int depth = std::abs(m_pinTiles[1].y - m_pinTiles[0].y);
    std::vector<AreaBase*> objects;
    getAllAvailFloatingAreaBase(m_floatingItemId, objects);
    if (objects.empty())
        return land->setSelectRect(origin.x, origin.y, width, depth, false);

    // All are hidden first and only those that get a tile are shown again, so a rectangle that
    // shrinks leaves no surplus objects on view.
    for (AreaBase* const object : objects)
        object->setVisible(false);
    AreaBase* const first = objects.front();
    // The step is worked out from the unturned footprint, so a flipped first object is turned back
    // before its size is read.
    if (first->m_areaData->getFlipped() != 0)
        first->rotateObject();
    const AreaBaseDimention size = first->getDimentionForCollison();
    MapPosition step(size.xDimention, size.yDimention);
    const bool canTurn = step.x != step.y && first->m_areaData->getFlipable();
    // Turns the objects when their longer side would run across the rectangle's longer side. In a
    // rectangle of 9 by 4, an object of 1 by 3 is turned and steps by 3 and 1, which gives 3
    // columns and 4 rows for 12 objects; unturned there would be 9.
    const bool isTurned = canTurn && ((width > depth && step.x < step.y) || (width < depth && step.x > step.y));
    if (isTurned)
        std::swap(step.x, step.y);
    // The fences of a line share the tiles at which they meet.
    if (m_floatingItemId == fenceItemId && std::max(step.x, step.y) > 1)
        --(step.x > step.y ? step.x : step.y);

    clearCurrentSelect(true);
    // A fence of 3 by 1 steps by 2, so a width of 8 holds 4 columns. A step of 0 gives no columns
    // instead of a division by zero.
    const int columns = step.x > 0 ? width / step.x : 0;
    const int rows = step.y > 0 ? depth / step.y : 0;
    // With no columns the count is 0, so the loop that divides by columns isn't entered.
    const size_t count = std::min(objects.size(), static_cast<size_t>(columns) * static_cast<size_t>(rows));
    bool overlaps = false;
    for (size_t i = 0; i < count; ++i)
    {
        AreaBase* const object = objects[i];
        // Fills row by row: with 3 columns, object 4 goes to column 1 of row 1.
        const int column = static_cast<int>(i) % columns;
        const int row = static_cast<int>(i) / columns;
        const MapPosition tile = origin + MapPosition(column * step.x, row * step.y);
        object->setVisible(true);
        object->setPosAtServerMap(tile);
        // An object may still be turned from an earlier rectangle, so it is rotated only if its
        // state differs from the one wanted now.
        if (canTurn && (object->m_areaData->getFlipped() != 0) != isTurned)
            object->rotateObject();
        // Set again after the turn, so that rotating can't leave the object on another tile.
        object->setPosAtServerMap(tile);
        changeMapAreaBaseIfNeed(land, object);
        putOnTile(object, land, tile);
        restoreOrder(object);
        // The rectangle needs one verdict for all objects, so the test stops at the first overlap.
        // objectMoved has to run before isOverLapped is read.
        if (!overlaps)
        {
            object->objectMoved(false);
            overlaps = object->isOverLapped();
        }
        insertToCurrentSelectPlace(object, false);
    }
    updateAreaBaseOutline();
    land->setSelectRect(origin.x, origin.y, width, depth, overlaps);
}

void GameMapEditLayer::finilazeBatchFloatingObjects()
{
    if (!hasMap())
        return;
    removeSelectPopup();
    // The list is walked as it stands, and the selection is cleared only after the loop.
    for (AreaBase* const object : m_selectedList)
    {
        removeAreaBaseTempory(object);
        setPlaceType(object, placeOnGround);
        object->setObjectHightLightAndOverLapped(false, false, true);
        addToHashMap(object);
        restoreOrder(object);
    }
    // Read before the mode changes, as setDragSelectMode may alter m_floatingItemId.
    const MapEditCategory category = getMapAreaBaseType(m_floatingItemId);
    clearCurrentSelect(true);
    m_floatingObject = nullptr;
    refreshMapCharmPoint();
    saveToLocalFile();
    // Raised before the mode changes, so that setDragSelectMode already finds it set.
    m_isBatchPlaced = true;
    setDragSelectMode(MapEditMode::Normal);
    if (m_panel)
        m_panel->updateTemporySelect(0);
    showWaitingObjects(category);
}

void GameMapEditLayer::abandonSelectFloating()
{
    // Only objects still waiting are hidden; selected ones that stand on the ground stay in view.
    for (AreaBase* const object : m_selectedList)
        if (object->m_areaData->getPlaceType() == storeInTemporyArea)
        {
            object->setVisible(false);
            object->setObjectHightLightAndOverLapped(false, false, true);
        }
    removeSelectPopup();
    clearCurrentSelect(true);
    hideSelectPins(true);
}

// The ring's buttons

void GameMapEditLayer::placeToMapTicketPressed(engine::Object*)
{
    ConnectedAreaRender::sharedInstance()->setNeedUpdate(roadsAndPonds);
    if (m_mode == MapEditMode::BatchPlace)
        finilazeBatchFloatingObjects();
    else
        finilazeFloatingObject();
}

void GameMapEditLayer::placeToMapCrossPressed(engine::Object*)
{
    if (m_mode != MapEditMode::BatchPlace)
        return abandonSelectMove();
    // In batch mode the cross leads back to placing the same item singly. The id is copied because
    // it is needed after the mode has changed.
    const int itemId = m_floatingItemId;
    setDragSelectMode(MapEditMode::Normal);
    if (itemId != 0)
        addFloatingObject(itemId);
}

void GameMapEditLayer::placeToMapRotatePressed(engine::Object*)
{
    rotateSelects();
}
