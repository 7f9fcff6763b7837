/*
 * Turns map records into tagged rectangles of tiles and sorts these into connected groups. create
 * reads a record and enters roads and buildings whole, while ponds go through initArea, which may
 * cut them up. Neighbours found with isConnected are noted by insertConnect, and the push methods
 * then build the groups from those notes, so all neighbours must be entered before the first push.
 * Tags come from one shared counter and entries under a used tag aren't replaced, so resetNum goes
 * together with an emptied table.
 */
#include "Game/Farm/Map/Roads/RoadPondInfo.h"

#include "Engine/Platform/Random.h"
#include "Game/Farm/Map/Roads/PondPathController.h"
#include "Game/Farm/Map/Roads/RoadController.h"
#include "Game/Objects/AreaData.h"

#include <algorithm>
#include <utility>

namespace
{
// Both ends can come out: for 1 and 6 a remainder by 6 is added to 1. When high isn't above low
// the answer is low, without a draw.
int drawBetween(int low, int high)
{
    return low + (high > low ? engine::Random::next() % (high - low + 1) : 0);
}

bool share(const std::set<int>& a, const std::set<int>& b)
{
    return std::any_of(a.begin(), a.end(), [&b](int tag) { return b.count(tag) > 0; });
}
}

float MapPoint::getDistance(const MapPoint& other) const
{
    return std::hypot(static_cast<float>(x - other.x), static_cast<float>(y - other.y));
}

RoadPondInfo::RoadPondInfo() : number(++numCurrent) {}

RoadPondInfo::RoadPondInfo(PathType pathType, int object, int item, int left, int right, int near, int far)
    : type(pathType), itemId(item), objectId(object), number(++numCurrent), x1(right), x0(left), y1(far), y0(near)
{
}

// A tag is used up even for a null record or an unknown kind. Such a piece keeps PathTypeNone, and
// create leaves it out.
RoadPondInfo::RoadPondInfo(AreaData* record) : RoadPondInfo()
{
    if (!record)
        return;
    RoadController* const roads = RoadController::sharedInstance();
    itemId = record->getId();
    objectId = record->getObjectId();
    isFlipped = record->getFlipped() == 1;
    if (roads->isRoadsObjectItemId(itemId))
        type = PathTypeRoad;
    else if (roads->isPondObjectItemId(itemId))
        type = PathTypeWater;
    else if (record->getKind() == "helipad")
        type = PathTypeHelipad;
    else if (record->getKind() == "pet_house")
        type = PathTypePetHouse;
    x0 = record->getPosX();
    y0 = record->getPosY();
    // The far bounds are the last tiles inside: position 8 with size 4 gives 8 to 11.
    x1 = x0 + record->getSizeX() - 1;
    y1 = y0 + record->getSizeY() - 1;
}

void RoadPondInfo::create(AreaData* record, std::map<int, RoadPondInfo>& infos)
{
    const RoadPondInfo info(record);
    if (info.isWater())
        initArea(info, infos);
    else if (info.tpValid())
        infos.emplace(info.number, info);
}

/// Cuts a pond into rectangles around the animals on it.
void RoadPondInfo::initArea(const RoadPondInfo& water, std::map<int, RoadPondInfo>& infos)
{
    // One list for each x, holding runs of tiles in the same state. With y from 0 to 3 and a
    // blocked tile at 2, the column becomes 0 to 1 free, 2 blocked, 3 free.
    std::vector<std::vector<AreaInfo>> columns;
    bool isWhole = true;
    for (int x = water.x0; x <= water.x1; ++x)
    {
        std::vector<AreaInfo>& column = columns.emplace_back();
        for (int y = water.y0; y <= water.y1; ++y)
        {
            const int isFree = PondPathController::sharedInstance()->isValidForPath(x, y);
            isWhole = isWhole && isFree;
            if (column.empty() || column.back().valid != isFree)
                column.push_back({x, y, x, y, isFree});
            column.back().y1 = y;
        }
    }
    if (isWhole)
    {
        // An uncut pond keeps its own tag. Otherwise the parts get new ones and the pond's tag
        // stays out of the table; a pond without a free tile adds nothing.
        infos.emplace(water.number, water);
        return;
    }

    // A strip takes over the one before it when both have the same rows.
    for (size_t i = 1; i < columns.size(); ++i)
        for (AreaInfo& strip : columns[i])
            for (AreaInfo& before : columns[i - 1])
                if (strip.valid == 1 && before.valid == 1 && strip.y0 == before.y0 && strip.y1 == before.y1)
                {
                    // Columns must be taken in rising x, because the strip before may already be
                    // widened and hands on its x0. Three equal columns at 0, 1 and 2 end as one
                    // strip from 0 to 2, with the first two marked -1.
                    strip.x0 = before.x0;
                    before.valid = -1;
                }
    for (const std::vector<AreaInfo>& column : columns)
        for (const AreaInfo& strip : column)
            if (strip.valid == 1)
            {
                // Parts keep the pond's object and item ids, so several entries can stand for one
                // object.
                const RoadPondInfo part(PathTypeWater, water.objectId, water.itemId, strip.x0, strip.x1, strip.y0,
                                        strip.y1);
                infos.emplace(part.number, part);
            }
}

// Neighbours and groups

bool RoadPondInfo::isConnected(const RoadPondInfo& other) const
{
    // The span of both is compared with the sum of their sizes: smaller means overlap, equal means
    // they touch. Columns 0 to 3 and 4 to 7 span 8 of 8 and touch, so they connect if their rows
    // overlap. At a corner both directions are merely equal, which fails.
    const int unionWidth = std::max(other.x1 - x0, x1 - other.x0) + 1;
    const int unionDepth = std::max(other.y1 - y0, y1 - other.y0) + 1;
    const int widths = x1 - x0 + 1 + other.x1 - other.x0 + 1;
    const int depths = y1 - y0 + 1 + other.y1 - other.y0 + 1;
    return (unionWidth < widths && unionDepth <= depths) || (unionWidth <= widths && unionDepth < depths);
}

// Notes the other piece here alone; the other one's sets don't change.
void RoadPondInfo::insertConnect(const RoadPondInfo& other)
{
    if (other.isRoad() || other.isBuild())
        roadNeighbours.insert(other.number);
    else if (other.isWater())
        pondNeighbours.insert(other.number);
}

bool RoadPondInfo::findInRoads(const std::set<int>& group) const
{
    return group.count(number) || share(roadNeighbours, group);
}

bool RoadPondInfo::findInPonds(const std::set<int>& group) const
{
    return group.count(number) || share(pondNeighbours, group);
}

void RoadPondInfo::pushOnlyRoads(Groups& groups)
{
    // The flag lets a piece join once per grouping, so a later push has no effect, even with new
    // neighbours. Each of the three groupings has its own flag.
    if ((isRoad() || isBuild()) && !std::exchange(isInOnlyRoads, true))
        join(groups, true, false);
}

void RoadPondInfo::pushRoadsPonds(Groups& groups)
{
    if (tpValid() && !std::exchange(isInRoadsPonds, true))
        join(groups, true, true);
}

void RoadPondInfo::pushOnlyPonds(Groups& groups)
{
    if (isWater() && !std::exchange(isInOnlyPonds, true))
        join(groups, false, true);
}

/// All groups that the piece touches become one. A group that was merged away stays empty until a new one needs a
/// place.
void RoadPondInfo::join(Groups& groups, bool withRoads, bool withPonds) const
{
    // Runs from the back, so merged tags end up in the frontmost group that fits. With {1,2}, {5},
    // {7,8} and a piece 3 beside 2 and 7, the result is {1,2,3,7,8}, {5} and an empty set.
    std::set<int>* joined = nullptr;
    std::set<int>* free = nullptr;
    for (auto group = groups.rbegin(); group != groups.rend(); ++group)
    {
        if (group->empty())
        {
            free = &*group;
            continue;
        }
        if (!(withRoads && findInRoads(*group)) && !(withPonds && findInPonds(*group)))
            continue;
        if (joined)
        {
            group->merge(*joined);
            // merge leaves behind the tags that both sets hold, so the rest has to be cleared for
            // the set to count as free.
            joined->clear();
            free = joined;
        }
        joined = &*group;
    }
    if (!joined)
        joined = free ? free : &groups.emplace_back();
    // Neighbours go in along with the piece, before their own push, which then finds the group by
    // their own tag.
    joined->insert(number);
    if (withRoads)
        joined->insert(roadNeighbours.begin(), roadNeighbours.end());
    if (withPonds)
        joined->insert(pondNeighbours.begin(), pondNeighbours.end());
}

// Tiles

engine::Rect RoadPondInfo::getRect() const
{
    return {static_cast<float>(x0), static_cast<float>(y0), static_cast<float>(x1 - x0 + 1),
            static_cast<float>(y1 - y0 + 1)};
}

bool RoadPondInfo::isWalkable(int x, int y) const
{
    if (x < x0 || x > x1 || y < y0 || y > y1)
        return false;
    const bool isOnSide = x == x0 || x == x1 || y == y0 || y == y1;
    // With x1 = 13 and no flip, the open side is columns 11 to 13; a flipped house has its last
    // three rows instead.
    if (isPetHouse())
        return isOnSide || (isFlipped ? y >= y1 - 2 : x >= x1 - 2);
    return !isHelipad() || isOnSide;
}

void RoadPondInfo::getAllPosToTag(std::map<int, int>& tags) const
{
    for (int x = x0; x <= x1; ++x)
        for (int y = y0; y <= y1; ++y)
            if (isWalkable(x, y))
                tags[getTileKey(x, y)] = number;
}

bool RoadPondInfo::isValidPos(int x, int y, bool withPonds, bool onlyPonds) const
{
    // onlyPonds without withPonds refuses every tile. For water the pond is asked again below, as
    // its state may differ from when it was cut.
    if (!tpValid() || (isWater() ? !withPonds : onlyPonds) || !isWalkable(x, y))
        return false;
    return !isWater() || PondPathController::sharedInstance()->isValidForPath(x, y);
}

MapPoint RoadPondInfo::getStartPoint() const
{
    const int middleX = (x0 + x1) / 2;
    const int middleY = (y0 + y1) / 2;
    if (!isBuild())
        return {middleX, middleY};
    // A pet house starts one tile in from its open side, which is still walkable; a helipad must
    // start on the side itself. A house at x 10 to 17 and y 20 to 27, not flipped, gives (16, 23).
    const int inside = isPetHouse() ? 1 : 0;
    return isFlipped ? MapPoint(middleX, y1 - inside) : MapPoint(x1 - inside, middleY);
}

MapPoint RoadPondInfo::getCenterPoint() const
{
    // Rounds up where a side has an even number of tiles: 0 to 3 gives 2, while 5 to 5 stays 5.
    // Buildings get no special care, so the tile may not be walkable.
    return {(x0 + x1 + (x0 < x1)) / 2, (y0 + y1 + (y0 < y1)) / 2};
}

bool RoadPondInfo::getRandomPoint(MapPoint& point) const
{
    if (!tpValid())
        return false;
    // Any tile of the rectangle will do for roads and ponds. For buildings one coordinate is then
    // overwritten, to move the point onto a walkable side or row.
    point = {drawBetween(x0, x1), drawBetween(y0, y1)};
    if (isHelipad())
    {
        const int side = drawBetween(1, 4);
        (side <= 2 ? point.x : point.y) = side == 1 ? x0 : side == 2 ? x1 : side == 3 ? y0 : y1;
    }
    else if (isPetHouse())
    {
        // Half of the walks lead before the open side.
        const int place = drawBetween(1, 6);
        if (isFlipped)
            (place <= 4 ? point.y : point.x) = place <= 3 ? y1 - place + 1 : place == 4 ? y0 : place == 5 ? x0 : x1;
        else
            (place <= 4 ? point.x : point.y) = place <= 3 ? x1 - place + 1 : place == 4 ? x0 : place == 5 ? y0 : y1;
    }
    return true;
}
