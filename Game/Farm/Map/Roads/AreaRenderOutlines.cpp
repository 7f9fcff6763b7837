/*
 * Turns the free borders of road or pond pieces into textured strips and appends them to
 * m_outlines. updateAreasEdge has getFreeSides list the sides without a neighbour of the same kind
 * as directed units, and takeLoop then pulls chains out of that list until it is empty. A closed
 * chain gets a rounded band from makeArc at its corners, and straight stretches arise by joining
 * the last pair of one corner to the first of the next. Ponds yield one strip per loop, roads one
 * per run of a single item. Tiles become screen points through the main map area, so without it
 * nothing is built.
 */
#include "Game/Farm/Map/Roads/AreaRender.h"

#include "Game/Farm/Map/Expansion/MapTileController.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/MapAreaBase.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Objects/AreaBase.h"

#include <algorithm>
#include <iterator>
#include <utility>

using engine::Point;

namespace
{
// Offset between the origins of neighbouring pieces, by which isJoinedAt looks for a third piece.
constexpr int pieceTiles = 4;
// A border along the tile axes needs at least four sides to come back to its start.
constexpr size_t fewestUnits = 4;
// Texture coordinate gained per point of distance on the screen: 500 points advance the picture by
// 1.5.
constexpr float texturesPerPoint = 0.003f;

MapAreaBase* mainArea()
{
    GameMap* const map = mapOnScreen();
    return map ? map->getMainMapArea() : nullptr;
}

// takeLoop can also stop at a dead end or at a used unit other than the first, so the ends have to
// be compared.
bool isClosed(const std::vector<edgeUnit>& loop)
{
    return loop.size() >= fewestUnits && loop.back().endX == loop.front().startX &&
           loop.back().endY == loop.front().startY;
}

// Units run along the axes, so two that go straight on keep one coordinate. (0,0)-(0,4)-(0,8)
// keeps x at 0; (0,0)-(0,4)-(4,4) changes both and is a corner.
bool isCorner(const edgeUnit& before, const edgeUnit& after)
{
    return before.startX != after.endX && before.startY != after.endY;
}

/// The unit after the i-th of a closed loop.
const edgeUnit& next(const std::vector<edgeUnit>& loop, size_t i)
{
    return loop[(i + 1) % loop.size()];
}

int sign(int value)
{
    return (value > 0) - (value < 0);
}

/// The quarter of a circle by which the band turns at a corner, as angles from its beginning. The centre lies some
/// tiles from the corner, between its two sides.
std::vector<EdgePair> makeArc(const edgeUnit& before, const edgeUnit& after, float centreTiles,
                              std::initializer_list<int> steps)
{
    // Four steps make the quarter circle, 4 * 0.3927 = 1.5708. The difference of the radii, 1.4
    // tiles, is the width of the band.
    constexpr float stepAngle = 0.3927f;
    constexpr float nearRadius = 0.1f;
    constexpr float farRadius = 1.5f;
    MapAreaBase* const area = mainArea();
    if (!area)
        return {};
    const int cornerX = after.startX;
    const int cornerY = after.startY;
    // One side runs along x and the other along y, so each sum has one non-zero sign and is 1 or
    // -1. The sides (0,0)-(0,4)-(4,4) give -1 and 1; with 0.64 tiles the centre is (0.64, 3.36),
    // inside the piece.
    const int wayX = sign(cornerX - before.startX) + sign(cornerX - after.endX);
    const int wayY = sign(cornerY - before.startY) + sign(cornerY - after.endY);
    const Point centre(static_cast<float>(cornerX) - centreTiles * static_cast<float>(wayX),
                       static_cast<float>(cornerY) - centreTiles * static_cast<float>(wayY));
    // Angles count from +y towards +x, since the direction below is (sin, cos). For -1 and 1 the
    // start is 4.712, which faces -x, and four steps later the band faces +y, just as the loop
    // turns.
    const float start = wayX > 0 ? (wayY > 0 ? 0 : 1.5708f) : (wayY < 0 ? 3.14159f : 4.712f);

    // At a corner between two pieces the band bends the other way, and its inner side lies outside of the arc.
    const bool isSameObject = before.objectId == after.objectId;
    std::vector<EdgePair> pairs;
    for (const int step : steps)
    {
        // Between two pieces the steps run backwards so that the pairs still follow the loop. For
        // (0,4)-(4,4)-(4,8) the centre lies on the free ground, and the angle goes from 3.14159
        // down to 1.5708.
        const float angle = start + static_cast<float>(isSameObject ? step : 4 - step) * stepAngle;
        const Point way(std::sin(angle), std::cos(angle));
        EdgePair pair;
        pair.inner = area->convertToScreen(centre + way * (isSameObject ? nearRadius : farRadius));
        pair.outer = area->convertToScreen(centre + way * (isSameObject ? farRadius : nearRadius));
        pair.itemId = before.itemId;
        pairs.push_back(pair);
    }
    return pairs;
}

/// A strip through all pairs, without colours.
renderItem makeStrip(const EdgePair* pairs, size_t count)
{
    renderItem item;
    for (size_t i = 0; i < count; ++i)
    {
        const EdgePair& pair = pairs[i];
        // Pair i becomes vertex 2i on the inner side and 2i + 1 on the outer one; the indices
        // below rely on this order.
        item.vertices.insert(item.vertices.end(), {pair.inner.x, pair.inner.y, 0, pair.outer.x, pair.outer.y, 0});
        item.texCoords.insert(item.texCoords.end(), {pair.along, pair.innerAcross, pair.along, pair.outerAcross});
    }
    // Two triangles join each pair to the one after it. The 16-bit indices limit a strip to 32768
    // pairs.
    for (size_t i = 0; i + 1 < count; ++i)
        for (const size_t corner : {0, 2, 3, 0, 3, 1})
            item.indices.push_back(static_cast<uint16_t>(2 * i + corner));
    item.count = static_cast<int>(count) - 1;
    return item;
}

float outerDistance(const Point& a, const Point& b)
{
    return texturesPerPoint * a.distance(b);
}
}

// Loops

std::vector<edgeUnit> AreaRender::getFreeSides(const std::vector<AreaBase*>& objects, bool roads) const
{
    MapAreaBase* const area = mainArea();
    std::vector<edgeUnit> units;
    if (!area)
        return units;
    const int width = area->getMapWidth() + area->getExpandWidth();
    const int depth = area->getMapHeight() + area->getExpandHeight();
    for (AreaBase* const object : objects)
    {
        const AreaBaseRect place = object->getRect();
        const int farX = place.x + place.width;
        const int farY = place.y + place.height;
        const auto isJoined = [&](int x, int y)
        {
            // Tiles beyond the map, expansion included, count as free, so a piece at the rim gets
            // a border there and no lookup is made outside.
            if (x < 0 || y < 0 || x >= width || y >= depth)
                return false;
            AreaBase* const neighbour = area->getObjInHashMap(x, y);
            // The item itself is not compared, so two different roads side by side have no border
            // between them.
            return neighbour && isRoadOrPond(neighbour->getId(), roads);
        };
        // Along a side from one corner to the next, with the tiles outside of it. One unit for each free stretch.
        const auto walk = [&](int x, int y, int stepX, int stepY, int length, int outsideX, int outsideY)
        {
            int begin = 0;
            // Goes one past the last tile to close a stretch that reaches the end of the side.
            // With 4 tiles and a neighbour at tile 1, the units cover 0 to 1 and 2 to 4.
            for (int i = 0; i <= length; ++i)
            {
                if (i < length && !isJoined(outsideX + stepX * i, outsideY + stepY * i))
                    continue;
                if (i > begin)
                    units.emplace_back(x + stepX * begin, y + stepY * begin, x + stepX * i, y + stepY * i,
                                       object->getObjectId(), object->getId(), place.x, place.y, place.width,
                                       place.height);
                begin = i + 1;
            }
        };
        // The four walks go round the piece in one direction, each ending where another begins.
        // takeLoop depends on this, as it links an end to a start.
        walk(place.x, place.y, 0, 1, place.height, place.x - 1, place.y);
        walk(farX, place.y, -1, 0, place.width, farX - 1, place.y - 1);
        walk(farX, farY, 0, -1, place.height, farX, farY - 1);
        walk(place.x, farY, 1, 0, place.width, place.x, farY);
    }
    return units;
}

// Finds a piece by its origin, and only if one of its free sides is among the units; a piece
// enclosed on all sides has none.
bool AreaRender::findInVector(const std::vector<edgeUnit>& units, int posX, int posY)
{
    return std::any_of(units.begin(), units.end(),
                       [=](const edgeUnit& unit) { return unit.posX == posX && unit.posY == posY; });
}

/// Two pieces that touch only at a corner belong to one loop when a third one lies beside both.
bool AreaRender::isJoinedAt(const MapPosition& corner, const edgeUnit& last, const edgeUnit& next,
                            const std::vector<edgeUnit>& units)
{
    // Only equal pieces placed exactly diagonally to each other need the test. Two units of one
    // piece have an offset of 0 and pass here.
    const bool isSameSize = last.sizeX == next.sizeX && last.sizeY == next.sizeY;
    if (!isSameSize || std::abs(last.posX - next.posX) != last.sizeX || std::abs(last.posY - next.posY) != last.sizeY)
        return true;
    const auto isBeside = [&](const edgeUnit& unit)
    {
        return findInVector(units, unit.posX + pieceTiles, unit.posY) ||
               findInVector(units, unit.posX, unit.posY + pieceTiles);
    };
    // The shared corner is the origin of the last piece, so the next one lies diagonally before
    // it. With origins (4,4) and (0,0), a piece at (4,0) or (0,4) joins them.
    if (corner == MapPosition(last.posX, last.posY))
        return isBeside(next);
    if (corner == MapPosition(next.posX, next.posY))
        return isBeside(last);
    // On the other diagonal the corner is the origin of neither, and the third piece combines one
    // coordinate of each.
    return findInVector(units, last.posX, next.posY) || findInVector(units, next.posX, last.posY);
}

/// Takes sides out of the units that follow each other, from corner to corner.
std::vector<edgeUnit> AreaRender::takeLoop(std::vector<edgeUnit>& units)
{
    const auto find = [&units](const auto& isWanted)
    {
        size_t i = 0;
        while (i < units.size() && !isWanted(i))
            ++i;
        return i;
    };
    std::vector<edgeUnit> loop;
    std::vector<bool> isUsed(units.size());
    int objectId = units.front().objectId;
    size_t found = 0;
    while (found < units.size() && !isUsed[found])
    {
        // The units must stay unchanged until the loop is complete: this reference points into
        // them, and isJoinedAt has to find pieces whose sides are already used.
        const edgeUnit& last = units[found];
        loop.push_back(last);
        isUsed[found] = true;

        const MapPosition corner(last.endX, last.endY);
        const auto startsHere = [&](size_t i) { return units[i].startX == corner.x && units[i].startY == corner.y; };
        // Used units are accepted here on purpose: coming back to one is what ends the loop.
        found = find([&](size_t i) { return startsHere(i) && isJoinedAt(corner, last, units[i], units); });
        if (found < units.size())
            continue;
        // Else it goes on along another object that only touches this corner.
        found = find([&](size_t i) { return startsHere(i) && !isUsed[i] && units[i].objectId != objectId; });
        if (found < units.size())
            objectId = units[found].objectId;
    }

    std::vector<edgeUnit> left;
    for (size_t i = 0; i < units.size(); ++i)
        if (!isUsed[i])
            left.push_back(units[i]);
    units = std::move(left);
    return loop;
}

void AreaRender::updateAreasEdge(const std::vector<AreaBase*>& objects, bool roads)
{
    std::vector<edgeUnit> units = getFreeSides(objects, roads);
    // takeLoop needs a non-empty list and removes at least its first unit, so this comes to an
    // end.
    while (!units.empty())
    {
        const std::vector<edgeUnit> loop = takeLoop(units);
        if (roads)
            updateSingleEdgeForRoads(loop);
        else
            updateSingleEdge(loop);
    }
}

// Ponds

AreaRender::Band AreaRender::getInnerAndOuterEdge(const edgeUnit& before, const edgeUnit& after)
{
    return makeArc(before, after, 0.64f, {0, 1, 2, 3, 4});
}

void AreaRender::updateSingleEdge(const std::vector<edgeUnit>& loop)
{
    if (!isClosed(loop))
        return;
    Band band;
    for (size_t i = 0; i < loop.size(); ++i)
    {
        if (!isCorner(loop[i], next(loop, i)))
            continue;
        for (EdgePair& pair : getInnerAndOuterEdge(loop[i], next(loop, i)))
        {
            // The picture advances by the length of the outer side, across corners and the
            // straight stretches between them alike.
            if (!band.empty())
                pair.along = band.back().along + outerDistance(band.back().outer, pair.outer);
            band.push_back(pair);
        }
    }
    if (band.empty())
        return;
    // The first pair is repeated to close the ring. It needs its own texture coordinate, or the
    // last quad would run the picture all the way back to 0.
    EdgePair end = band.front();
    end.along = band.back().along + outerDistance(band.back().outer, end.outer);
    band.push_back(end);

    renderItem item = makeStrip(band.data(), band.size());
    bool hasFirstStyle = false;
    bool hasSecondStyle = false;
    for (const EdgePair& pair : band)
    {
        const bool isFirstStyle = isFirstPondStyle(pair.itemId);
        (isFirstStyle ? hasFirstStyle : hasSecondStyle) = true;
        // Eight bytes are four channels for each of the two vertices of a pair. The two arrays
        // complement each other, so between pairs of different styles one weight falls from 255 to
        // 0 while the other rises.
        item.colors.insert(item.colors.end(), 8, isFirstStyle ? 255 : 0);
        item.secondColors.insert(item.secondColors.end(), 8, isFirstStyle ? 0 : 255);
    }
    // An empty array marks a style that does not occur in this loop.
    if (!hasFirstStyle)
        item.colors.clear();
    if (!hasSecondStyle)
        item.secondColors.clear();
    m_outlines.push_back(std::move(item));
}

// Roads

AreaRender::Band AreaRender::getInnerAndOuterRoadEdge(const edgeUnit& before, const edgeUnit& after)
{
    // The middle step comes twice, so that one pair can end the item before the corner and another
    // begin the item after it at the same place.
    return makeArc(before, after, 0.8f, {0, 1, 2, 2, 3, 4});
}

/// Whether the picture runs on or back along the unit.
float AreaRender::getTextureDirection(const edgeUnit& unit) const
{
    // The sum of the coordinates falls along such a unit, as from (4,4) to (4,0). Items that are
    // not reversed get -1 on all sides.
    const bool isTowardsViewer = unit.startX + unit.startY > unit.endX + unit.endY;
    return isTextureNeedRevese(unit.itemId) && isTowardsViewer ? 1 : -1;
}

/// Reversed pictures are upright wherever the band runs.
void AreaRender::turnTexture(EdgePair& pair, const EdgePair& reference) const
{
    if (!isTextureNeedRevese(pair.itemId))
        return;
    pair.innerAcross = reference.inner.y < reference.outer.y ? 1 : 0;
    pair.outerAcross = 1 - pair.innerAcross;
}

std::vector<AreaRender::Band> AreaRender::getRoadCorners(const std::vector<edgeUnit>& loop) const
{
    // Pairs 0 to 2 belong to the side before the corner and 3 to 5 to the side after it, matching
    // the six steps of getInnerAndOuterRoadEdge.
    constexpr size_t half = 3;
    std::vector<Band> bands(loop.size());
    const EdgePair* last = nullptr;
    for (size_t i = 0; i < loop.size(); ++i)
    {
        if (!isCorner(loop[i], next(loop, i)))
            continue;
        Band& band = bands[i];
        band = getInnerAndOuterRoadEdge(loop[i], next(loop, i));
        for (size_t k = 0; k < band.size(); ++k)
        {
            const edgeUnit& unit = k < half ? loop[i] : next(loop, i);
            EdgePair& pair = band[k];
            pair.itemId = unit.itemId;
            // Each half takes its orientation from its outermost pair, because the order of inner
            // and outer on the screen can swap within the arc.
            turnTexture(pair, k < half ? band.front() : band.back());
            if (last)
                pair.along = last->along + getTextureDirection(unit) * outerDistance(last->outer, pair.outer);
            last = &pair;
        }
    }
    return bands;
}

/// Where the border runs on straight from one piece to the next, the picture may change.
void AreaRender::addStraightJunctions(const std::vector<edgeUnit>& loop, std::vector<Band>& bands) const
{
    const size_t count = loop.size();
    for (size_t i = 0; i < count; ++i)
    {
        if (!bands[i].empty())
            continue;
        // Both searches need at least one filled band in the loop, or they would not end.
        // Junctions filled earlier in this pass count too.
        size_t back = 1;
        while (bands[(i + count - back) % count].empty())
            ++back;
        size_t ahead = 1;
        while (bands[(i + ahead) % count].empty())
            ++ahead;
        const EdgePair& before = bands[(i + count - back) % count].back();
        const EdgePair& after = bands[(i + ahead) % count].front();
        // Spaces the junctions evenly between two corners. For two in a row the first lies at 1/3;
        // the second then starts from it and takes half of the rest, which is 2/3.
        const float part = static_cast<float>(back) / static_cast<float>(back + ahead);

        EdgePair end;
        end.inner = before.inner + (after.inner - before.inner) * part;
        end.outer = before.outer + (after.outer - before.outer) * part;
        EdgePair begin = end;
        end.itemId = loop[i].itemId;
        end.along = before.along + getTextureDirection(loop[i]) * outerDistance(before.outer, end.outer);
        turnTexture(end, before);
        begin.itemId = next(loop, i).itemId;
        // Counted back from the next band, so the picture fits there. Any jump against the end
        // pair falls between two pairs at one place and takes no room.
        begin.along = after.along - getTextureDirection(next(loop, i)) * outerDistance(after.outer, begin.outer);
        turnTexture(begin, after);
        bands[i] = {end, begin};
    }
}

// Needs a band with at least one pair. The first unit lies on the stretch between the last corner
// and the first, so its direction holds for the closing quad.
void AreaRender::closeRoadBand(const edgeUnit& first, Band& band) const
{
    EdgePair end = band.front();
    end.along = band.back().along + getTextureDirection(first) * outerDistance(band.back().outer, end.outer);
    band.push_back(end);
}

void AreaRender::addRoadOutline(const EdgePair* pairs, size_t count)
{
    renderItem item = makeStrip(pairs, count);
    item.itemId = getRealTextureItemID(pairs->itemId);
    item.colors.assign(count * 8, 255);
    m_outlines.push_back(std::move(item));
}

void AreaRender::updateSingleEdgeForRoads(const std::vector<edgeUnit>& loop)
{
    // Without the area makeArc returns no pairs, and the steps that follow rely on filled corners.
    if (!isClosed(loop) || !mainArea())
        return;
    const bool isOneItem =
        std::all_of(loop.begin(), loop.end(), [&](const edgeUnit& unit) { return unit.itemId == loop.front().itemId; });
    if (isOneItem)
        updateSingleEdgeForSameItemRoads(loop);
    else
        updateSingleEdgeForMultiItemRoads(loop);
}

void AreaRender::updateSingleEdgeForSameItemRoads(const std::vector<edgeUnit>& loop)
{
    Band band;
    for (const Band& corner : getRoadCorners(loop))
        band.insert(band.end(), corner.begin(), corner.end());
    closeRoadBand(loop.front(), band);
    addRoadOutline(band.data(), band.size());
}

void AreaRender::updateSingleEdgeForMultiItemRoads(std::vector<edgeUnit> loop)
{
    // Starting at a straight junction puts the seam of the loop there, where addStraightJunctions
    // lays two pairs on one spot and fits each to its own side. A loop without such a junction
    // keeps its start.
    for (size_t i = 0; i < loop.size(); ++i)
        if (!isCorner(loop[i], next(loop, i)))
        {
            std::rotate(loop.begin(), loop.begin() + static_cast<std::ptrdiff_t>(i), loop.end());
            break;
        }
    std::vector<Band> bands = getRoadCorners(loop);
    addStraightJunctions(loop, bands);
    Band band;
    for (const Band& part : bands)
        band.insert(band.end(), part.begin(), part.end());
    closeRoadBand(loop.front(), band);

    // Neighbouring runs of one item share a pair.
    for (size_t begin = 0; begin + 1 < band.size();)
    {
        // The run takes in the first pair of the next item, which also begins the next run. Both
        // pairs lie on the same spot where items change, so the quad between them has no area and
        // shows nothing of the wrong picture.
        size_t end = begin + 1;
        while (end + 1 < band.size() && band[end].itemId == band[begin].itemId)
            ++end;
        addRoadOutline(&band[begin], end - begin + 1);
        begin = end;
    }
}
