/*
 * Keeps a grid of which object stands on which tile of an area, and answers from it whether
 * another object would collide there. Position and size become a Footprint clipped to the land,
 * which adding, removing and the collision checks walk alike. A cell holds its occupant apart from
 * the greenhouse, tree and duck that reach over it, so each can be withdrawn alone. While the grid
 * is empty, nothing is entered and nothing is found in the way.
 */
#include "Game/Farm/Map/MapAreaBase.h"

#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Machines/AutomationManager.h"
#include "Game/Objects/Plants/GreenHouse.h"

#include <algorithm>
#include <utility>

namespace
{
bool isFence(AreaBase* object)
{
    return object->m_areaData->getKind() == "fence";
}

bool canBeAutomated(AreaBase* object)
{
    const std::string type = object->m_areaData->getType();
    return type == "gear" || type == "animals";
}

bool isPlacedOnGround(AreaBase* object)
{
    return object->m_areaData->getPlaceType() == placeOnGround;
}
}

/// The tiles that an object covers, in the area's own coordinates.
struct MapAreaBase::Footprint
{
    // All of them, also those beyond the land
    MapPosition near;
    // One past the last tile, as end is too: an object at 10 that covers 4 tiles has far 14 and
    // its last tile at 13.
    MapPosition far;
    AreaBaseDimention size; ///< without the free space around a tree

    // Those on the land
    MapPosition begin;
    MapPosition end;

    bool isInOwnSize(int x, int y) const { return x - near.x < size.xDimention && y - near.y < size.yDimention; }
    bool isBorder(int x, int y) const { return x == near.x || x == far.x - 1 || y == near.y || y == far.y - 1; }
    bool isCorner(int x, int y) const { return (x == near.x || x == far.x - 1) && (y == near.y || y == far.y - 1); }

    template <class F> void forEachTile(F function) const
    {
        for (int x = begin.x; x < end.x; ++x)
            for (int y = begin.y; y < end.y; ++y)
                function(x, y);
    }
};

MapAreaBase::Footprint MapAreaBase::footprintOf(AreaBase* object) const
{
    const MapPosition near = object->getPosAtServerMap();
    const AreaBaseDimention covered = object->getDimentionForCollison();
    Footprint result;
    result.size = object->getDimention();
    result.near = {near.x - m_mapXBase, near.y - m_mapYBase};
    result.far = {result.near.x + covered.xDimention, result.near.y + covered.yDimention};
    // The land may be larger than the grid until growHashMap has run, so the smaller of the two
    // bounds the walk. This is why callers dereference cellAt without a test, once they know the
    // grid is not empty.
    const int width = std::min(m_mapWidth + m_expandWidth, m_gridWidth);
    const int depth = std::min(m_mapHeight + m_expandHeight, m_gridDepth);
    result.begin = result.near;
    // An object at -2 that covers 4 tiles is clipped to 0 up to 2. One wholly beyond the far side
    // gets begin equal to end, and loops do nothing.
    result.begin.standardNumber(0, 0, width, depth);
    result.end = result.far;
    result.end.standardNumber(0, 0, width, depth);
    return result;
}

// Objects of the area

void MapAreaBase::addObject(AreaBase* object)
{
    // Leaving the old parent may drop the last reference, so this one holds the object until
    // addChild.
    const engine::Ref<AreaBase> keep(object);
    object->removeFromParent(false);
    object->setPosition(adjustPosition(object->getPosAtLocalMap(), object, false));
    addChild(object, getObjOrderIndex(object));
    addObjToMapArea(object);
}

void MapAreaBase::addObjToMapArea(AreaBase* object)
{
    if (!object || !object->m_areaData)
        return;
    if (canBeAutomated(object))
        AutomationManager::instance()->addToAutomatableList(object);
    if (isPlacedOnGround(object) && !object->isInCombineOperation())
        addObjToHashMap(object, false);
}

void MapAreaBase::removeObject(AreaBase* object)
{
    // Goes first, as it needs the object's data and position, and removeFromParent may release the
    // object.
    removeObjFromMapArea(object);
    object->removeFromParent();
}

void MapAreaBase::removeObjFromMapArea(AreaBase* object)
{
    AutomationManager::instance()->removeFromAutomatableList(object);
    removeObjFromHashMap(object);
}

int MapAreaBase::getObjOrderIndex(AreaBase* object)
{
    const MapPosition near = object->getPosAtServerMap();
    const AreaBaseDimention size = object->getDimention();
    // Adds up the coordinates of the middle, each half rounded down: an object of 3 by 5 at (10,
    // 20) gets 10 + 1 + 20 + 2 = 33.
    return near.x + size.xDimention / 2 + near.y + size.yDimention / 2;
}

// The grid

void MapAreaBase::initHashMap()
{
    m_hashMap.assign(static_cast<size_t>(m_gridWidth) * static_cast<size_t>(m_gridDepth), {});
}

void MapAreaBase::releaseHashMap()
{
    m_hashMap = {};
}

void MapAreaBase::clearHashMap()
{
    std::fill(m_hashMap.begin(), m_hashMap.end(), AreaItem());
}

// Does not shrink the grid. Cell pointers taken earlier become invalid, as the cells move.
void MapAreaBase::growHashMap()
{
    const int width = std::max(m_gridWidth, m_mapWidth + m_expandWidth);
    const int depth = std::max(m_gridDepth, m_mapHeight + m_expandHeight);
    if (m_hashMap.empty() || (width == m_gridWidth && depth == m_gridDepth))
        return;
    std::vector<AreaItem> grown(static_cast<size_t>(width) * static_cast<size_t>(depth));
    // A cell's index depends on the depth, so a plain resize would misplace the cells; each column
    // is copied to its new start. When the depth goes from 40 to 50, cell (2, 3) moves from 83 to
    // 103.
    for (int x = 0; x < m_gridWidth; ++x)
        std::copy_n(m_hashMap.begin() + x * m_gridDepth, m_gridDepth, grown.begin() + x * depth);
    m_hashMap = std::move(grown);
    m_gridWidth = width;
    m_gridDepth = depth;
}

AreaItem* MapAreaBase::cellAt(int localX, int localY)
{
    // Both coordinates are checked apart, since a y equal to the depth would otherwise land in the
    // next column.
    if (m_hashMap.empty() || localX < 0 || localX >= m_gridWidth || localY < 0 || localY >= m_gridDepth)
        return nullptr;
    return &m_hashMap[static_cast<size_t>(localX) * static_cast<size_t>(m_gridDepth) + static_cast<size_t>(localY)];
}

// Each coordinate is judged for itself: with a base of 1500, both 1503 and 3 give 3. Null outside
// the grid.
AreaItem* MapAreaBase::getAreaItemInHashMap(int x, int y)
{
    // Callers may also give the area's own coordinates, which are smaller than its base.
    return cellAt(x >= m_mapXBase ? x - m_mapXBase : x, y >= m_mapYBase ? y - m_mapYBase : y);
}

AreaBase* MapAreaBase::getObjInHashMap(int x, int y)
{
    const AreaItem* const cell = getAreaItemInHashMap(x, y);
    return cell ? cell->areaBase : nullptr;
}

// Force takes tiles from their present occupants, though not for a greenhouse or a tree. The cell
// does not remember whom it lost. An object's own tiles count as free for it.
void MapAreaBase::addObjToHashMap(AreaBase* object, bool force)
{
    if (!object || !object->m_areaData || !isPlacedOnGround(object) || m_hashMap.empty())
        return;
    AreaItem own;
    CGameMapHelper::getExtraParams(object, own);
    object->setOverLappedIgnored(false);
    const Footprint tiles = footprintOf(object);
    tiles.forEachTile(
        [&](int x, int y)
        {
            AreaItem& cell = *cellAt(x, y);
            bool takesTile = !own.isWaterMode;
            if (own.isGreenHouse)
            {
                // A greenhouse occupies only its border, so that others can take the tiles within:
                // one of 4 by 4 takes 12 tiles, and the inner 4 merely bear its mark.
                takesTile = tiles.isBorder(x, y);
                cell.greenHouse = object;
                cell.isGreenHouse = true;
            }
            else if (own.tree)
            {
                // The free space around a tree bears its mark but gets no occupant, so other
                // objects can still take those tiles.
                takesTile = tiles.isInOwnSize(x, y);
                cell.tree = object;
            }
            const bool takesFromOthers = force && !own.isGreenHouse && !own.tree;
            if (takesTile && (!cell.areaBase || cell.areaBase == object || takesFromOthers))
            {
                cell.areaBase = object;
                cell.isWater = own.isWater;
                cell.isPlot = own.isPlot;
            }
            if (own.isWaterMode)
            {
                cell.waterModeObj = object;
                cell.isWaterMode = true;
            }
        });
}

// Works from the object's present footprint, so it must run before the object moves or changes
// size. Each mark is cleared only where it still names this object.
void MapAreaBase::removeObjFromHashMap(AreaBase* object)
{
    if (!object || !object->m_areaData || m_hashMap.empty())
        return;
    // It may hover over others, whose tiles stay theirs.
    const bool sharesItsEnds = isFence(object);
    const Footprint tiles = footprintOf(object);
    tiles.forEachTile(
        [&](int x, int y)
        {
            AreaItem& cell = *cellAt(x, y);
            if (cell.areaBase == object)
            {
                // Fences that meet share a tile, but its cell names just one of them. When that
                // one goes, the tile passes to the other, which would else have a gap at its end.
                cell.areaBase = sharesItsEnds && tiles.isCorner(x, y) ? findOverlappedFence(x, y, object) : nullptr;
                cell.isWater = cell.isPlot = false;
            }
            if (cell.greenHouse == object)
            {
                cell.greenHouse = nullptr;
                cell.isGreenHouse = false;
            }
            if (cell.tree == object)
                cell.tree = nullptr;
            if (cell.waterModeObj == object)
            {
                cell.waterModeObj = nullptr;
                cell.isWaterMode = false;
            }
        });
}

// Finds another fence that ends or begins on the tile. One over the tiles (5, 7) to (9, 7) has the
// server position (5, 7) and the local position (10, 8), one past its last tile. At tile (9, 7) it
// is met through the left neighbour and matches behindTile.
AreaBase* MapAreaBase::findOverlappedFence(int localX, int localY, AreaBase* object)
{
    const MapPosition tile(localX + m_mapXBase, localY + m_mapYBase);
    const MapPosition behindTile(tile.x + 1, tile.y + 1);
    const struct
    {
        int x, y;
        bool endsHere; ///< else it begins here
    } neighbours[] = {{localX - 1, localY, true},
                      {localX, localY - 1, true},
                      {localX + 1, localY, false},
                      {localX, localY + 1, false}};
    for (const auto& neighbour : neighbours)
    {
        const AreaItem* const cell = cellAt(neighbour.x, neighbour.y);
        AreaBase* const fence = cell ? cell->areaBase : nullptr;
        if (!fence || fence == object || !isFence(fence))
            continue;
        if (neighbour.endsHere ? fence->getPosAtLocalMap() == behindTile : fence->getPosAtServerMap() == tile)
            return fence;
    }
    return nullptr;
}

// Collisions

/// Goes over the tiles of one object, and tells for each what it collides with there.
class MapAreaBase::CollisionWalk
{
public:
    struct Hit
    {
        bool collides = false;
        AreaBase* object = nullptr; ///< null for dry land under a duck
        bool isOccupant = false;    ///< a plot among these can make room
    };

    CollisionWalk(MapAreaBase* area, AreaBase* object)
        : m_area(area), m_object(object), m_tiles(area->footprintOf(object))
    {
        CGameMapHelper::getExtraParams(object, m_own);
        object->setOverLappedIgnored(false);
        m_isFence = isFence(object);
    }

    const Footprint& tiles() const { return m_tiles; }
    bool isPlot() const { return m_own.isPlot; }

    // Depends on the tiles asked before, as an occupant met once gives no further hit. So each
    // query needs a walk of its own and asks for each tile once.
    Hit check(int x, int y)
    {
        const AreaItem& cell = *m_area->cellAt(x, y);
        AreaBase* const occupant = cell.areaBase;
        if (occupant && !m_own.tree)
        {
            // Fences are judged anew on each tile, since one tile may be a shared end and the next
            // a real overlap. Trees skip this block, as their own size and their free space follow
            // different rules.
            const bool fencesMeet = occupant != m_object && m_isFence && isFence(occupant);
            if (!fencesMeet && !m_seen.emplace(occupant, cell.waterModeObj).second)
                return {};
            if (!occupant->isVisible() || !isPlacedOnGround(occupant))
                return {};
        }
        const Hit hit = m_own.isGreenHouse ? checkUnderGreenHouse(cell, x, y) : checkTile(cell, x, y);
        if (!hit.isOccupant)
            return hit;
        if (!hit.object || hit.object == m_object || isSharedFenceEnd(hit.object, x, y))
            return {};
        return hit;
    }

private:
    static Hit with(AreaBase* object) { return {true, object, false}; }
    static Hit withOccupant(const AreaItem& cell) { return {cell.areaBase != nullptr, cell.areaBase, true}; }

    static bool canStandIn(AreaBase* greenHouse, AreaBase* object)
    {
        const auto* const house = dynamic_cast<GreenHouse*>(greenHouse);
        return house && !greenHouse->m_areaData->isUnderConstruction() && house->canBeContain(object) &&
               CGameMapHelper::checkForGreenHouseCollision(object, greenHouse);
    }

    Hit checkTile(const AreaItem& cell, int x, int y) const
    {
        if (cell.isGreenHouse)
        {
            if (m_own.tree && cell.tree && cell.tree != m_object)
                return with(cell.tree);
            if (cell.greenHouse)
            {
                if (m_own.tree && (!m_tiles.isInOwnSize(x, y) || cell.tree == m_object))
                    return {};
                if (!canStandIn(cell.greenHouse, m_object))
                    return with(cell.greenHouse);
            }
        }
        else if (m_own.isWaterMode)
        {
            // Dry land stops a duck, but there is no object to name, so callers must allow for
            // null.
            if (!cell.isWater)
                return with(nullptr);
            // With another duck on the tile the test falls through, and the hit then names the
            // occupant below, not that duck.
            if (!cell.isWaterMode || cell.waterModeObj == m_object)
                return {};
        }
        if (m_own.tree)
        {
            // Trees may not overlap even in their free space, while other occupants are let be
            // there.
            if (cell.tree && cell.tree != m_object)
                return with(cell.tree);
            if (!m_tiles.isInOwnSize(x, y))
                return {};
        }
        return withOccupant(cell);
    }

    // On the border any occupant is in the way. Within it, an occupant may stay if this greenhouse
    // can contain it, and an empty tile still collides inside another greenhouse.
    Hit checkUnderGreenHouse(const AreaItem& cell, int x, int y) const
    {
        if (m_tiles.isBorder(x, y))
            return withOccupant(cell);
        if (cell.areaBase)
            return canStandIn(m_object, cell.areaBase) ? Hit{} : withOccupant(cell);
        if (cell.greenHouse && cell.greenHouse != m_object)
            return with(cell.greenHouse);
        return {};
    }

    /// The fences of a line share the tiles at which they meet.
    bool isSharedFenceEnd(AreaBase* other, int x, int y) const
    {
        if (!m_isFence || !isFence(other) || !m_tiles.isCorner(x, y))
            return false;
        const MapPosition near = other->getPosAtServerMap();
        const MapPosition far = other->getPosAtLocalMap();
        // Fences with the same start that also end together or run the same way lie on each other,
        // which is no meeting of ends.
        if (near == m_object->getPosAtServerMap() &&
            (far == m_object->getPosAtLocalMap() ||
             other->m_areaData->getFlipped() == m_object->m_areaData->getFlipped()))
            return false;
        const MapPosition tile(x + m_area->m_mapXBase, y + m_area->m_mapYBase);
        // For a fence from (5, 7) to the local position (10, 8), these are the tiles (5, 7) and
        // (9, 7).
        return tile == near || tile == MapPosition(far.x - 1, far.y - 1);
    }

    MapAreaBase* m_area;
    AreaBase* m_object;
    Footprint m_tiles;
    AreaItem m_own;
    bool m_isFence = false;
    std::set<std::pair<AreaBase*, AreaBase*>> m_seen; ///< occupants, with the ducks on them: once is enough
};

bool MapAreaBase::isCollision(AreaBase* object, std::set<AreaBase*>* plots, bool ignoreLock)
{
    return isObjCollisonInHashMap(object, plots, nullptr, ignoreLock);
}

/// Whether plots under a new object are sold instead of being in its way. While the layout is edited they are.
bool MapAreaBase::canPlotsMakeRoom() const
{
    const GameMap* const map = mapOnScreen();
    return !map || map->getState() != GameMapState_mapEdit;
}

// Stops at the first hit that cannot make room. A missing object counts as a collision, an empty
// grid as none. False says nothing about tiles beyond the land, which are not looked at. The set
// of plots is complete only with false, since a blocking hit ends the search early.
bool MapAreaBase::isObjCollisonInHashMap(AreaBase* object, std::set<AreaBase*>* plots, AreaBase** firstHit,
                                         bool ignoreLock)
{
    if (plots)
        plots->clear();
    if (!object || !object->m_areaData)
        return true;
    if (m_hashMap.empty())
        return false;

    CollisionWalk walk(this, object);
    const Footprint& tiles = walk.tiles();
    const bool plotsMakeRoom = !walk.isPlot() && canPlotsMakeRoom();
    for (int x = tiles.begin.x; x < tiles.end.x; ++x)
        for (int y = tiles.begin.y; y < tiles.end.y; ++y)
        {
            // Locked land stops the object's own size, while the free space around a tree may
            // reach over it.
            if (!ignoreLock && tiles.isInOwnSize(x, y) && isMapPositionInLockTile(m_mapXBase + x, m_mapYBase + y))
                return true;
            const CollisionWalk::Hit hit = walk.check(x, y);
            if (!hit.collides)
                continue;
            if (firstHit && hit.object)
                *firstHit = hit.object;
            if (hit.isOccupant && plotsMakeRoom && isPlotThatMakesRoom(*cellAt(x, y)))
            {
                if (plots)
                    plots->insert(hit.object);
                continue;
            }
            return true;
        }
    return false;
}

bool MapAreaBase::isPlotThatMakesRoom(const AreaItem& cell)
{
    // A plot with rare seeds stays in the way. The flag is entered along with the occupant, so
    // areaBase is read without a test for null.
    return cell.isPlot && !isRareSeedsPlant(cell.areaBase->m_areaData);
}

// Plots are in the way here like other occupants. The first hit settles the result: false if both
// are fences, else true, and firstHit names the object either way.
bool MapAreaBase::isObjCollisonInHashMapConsideSeed(AreaBase* object, AreaBase** firstHit, bool ignoreLock)
{
    if (!object || !object->m_areaData)
        return true;
    if (m_hashMap.empty())
        return false;

    CollisionWalk walk(this, object);
    const Footprint& tiles = walk.tiles();
    for (int x = tiles.begin.x; x < tiles.end.x; ++x)
        for (int y = tiles.begin.y; y < tiles.end.y; ++y)
        {
            if (!ignoreLock && tiles.isInOwnSize(x, y) && isMapPositionInLockTile(m_mapXBase + x, m_mapYBase + y))
                return true;
            const CollisionWalk::Hit hit = walk.check(x, y);
            if (!hit.collides)
                continue;
            if (firstHit && hit.object)
                *firstHit = hit.object;
            return !(hit.object && isFence(object) && isFence(hit.object));
        }
    return false;
}

bool MapAreaBase::getCollisionCountMap(AreaBase* object, std::map<AreaBase*, int>& counts)
{
    counts.clear();
    if (!object || !object->m_areaData || m_hashMap.empty())
        return false;

    CollisionWalk walk(this, object);
    // Nobody asks about plots when a base is put under what stands there, so they are in its way.
    const bool plotsMakeRoom = !walk.isPlot() && canPlotsMakeRoom() && !object->isCombinableBase();
    const auto countAgain = [&counts](AreaBase* covered)
    {
        const auto found = counts.find(covered);
        if (found != counts.end())
            ++found->second;
    };
    walk.tiles().forEachTile(
        [&](int x, int y)
        {
            const AreaItem& cell = *cellAt(x, y);
            // Counting comes before the check, which reports an occupant once. With 3 shared
            // tiles, the first enters it with 1 and the others raise it to 2 and 3; in the other
            // order the first would count twice.
            countAgain(cell.waterModeObj);
            countAgain(cell.areaBase);
            const CollisionWalk::Hit hit = walk.check(x, y);
            if (!hit.collides || !hit.object || (hit.isOccupant && plotsMakeRoom && isPlotThatMakesRoom(cell)))
                return;
            counts.emplace(hit.object, 1);
        });
    return !counts.empty();
}
