/*
 * Answers, for the second farm's water, which tiles are open, which positions are valid and where
 * an object may stand. Map positions are turned into tiles relative to the area's base and then
 * matched to a grid of 24-tile parts. Whether a part is open comes from the scripts and is kept in
 * m_unlocked until refreshTileUnlockStatus() asks again. The middle is refused by the tile checks,
 * and placement pushes objects out of it.
 */
#include "Game/Farm/Map/WaterMapArea.h"

#include "Engine/Script/ScriptClass.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/StoreData.h"
#include "Game/Objects/AreaBase.h"

#include <algorithm>
#include <cstdlib>

namespace
{
constexpr int partSize = 24; ///< tiles
constexpr int partCount = 11;
/// Where each part lies, in parts.
const MapPosition parts[partCount] = {{2, 2}, {3, 2}, {3, 1}, {3, 0}, {2, 0}, {1, 0},
                                      {1, 1}, {1, 2}, {0, 2}, {0, 1}, {0, 0}};

/// The middle, in which nothing is built.
struct Centre
{
    // The same square as the place {2, 1} that the table above leaves out: 48 to 72 across and 24
    // to 48 down. The table, partSize and these numbers must change together.
    static constexpr int left = 48, right = 72, far = 24, near = 48; ///< tiles from the area's first one
    static constexpr int middleX = (left + right) / 2, middleY = (far + near) / 2;

    static bool contains(int x, int y) { return x >= left && x < right && y >= far && y < near; }
};
}

// Which parts are open

bool WaterMapArea::isTileUnlocked(int x, int y)
{
    // A coordinate below the area's base is taken as already relative to it, so both kinds of
    // position work here.
    const int localX = x >= m_mapXBase ? x - m_mapXBase : x;
    const int localY = y >= m_mapYBase ? y - m_mapYBase : y;
    // Negative values must go before the division, which rounds towards zero: -5 / 24 is 0 and
    // would pass for the first column.
    if (localX < 0 || localY < 0 || Centre::contains(localX, localY))
        return false;
    // Tile (80, 30) gives 80 / 24 = 3 and 30 / 24 = 1; {3, 1} has index 2 in the table, so it is
    // part 3.
    const auto* const part =
        std::find(std::begin(parts), std::end(parts), MapPosition(localX / partSize, localY / partSize));
    return part != std::end(parts) && isTileUnlocked(static_cast<int>(part - parts) + 1);
}

bool WaterMapArea::isTileUnlocked(int part)
{
    // The first question fills the list, which is never empty afterwards; later changes show only
    // after another refresh.
    if (m_unlocked.empty())
        refreshTileUnlockStatus();
    return part >= 1 && part <= partCount && m_unlocked[static_cast<size_t>(part - 1)];
}

void WaterMapArea::refreshTileUnlockStatus()
{
    // Starts with all parts locked, so a part whose script call fails stays locked.
    m_unlocked.assign(partCount, false);
    for (int part = 1; part <= partCount; ++part)
    {
        CLuaHelper::Values results;
        if (CLuaHelper::executeGlobalFunction("resort/controller.lua", "Resort_IsTileUnlockedById", {part}, results, 1))
            m_unlocked[static_cast<size_t>(part - 1)] = CLuaHelper::getBoolValue(results.front());
    }
}

MapPosition WaterMapArea::getTileMapPosByIndex(int part)
{
    if (part < 1 || part > partCount)
        return {0, 0};
    const MapPosition& place = parts[part - 1];
    // For part 3, which lies at {3, 1}, this is the base plus (72, 24).
    return {m_mapXBase + partSize * place.x, m_mapYBase + partSize * place.y};
}

// What belongs to the water

bool WaterMapArea::isRectInMap(const engine::Point&)
{
    return false;
}

bool WaterMapArea::posBelongToThisArea(const MapPosition& position)
{
    return position.x >= m_mapXBase || position.y >= m_mapYBase;
}

bool WaterMapArea::isVaildMapPosition(const MapPosition& position)
{
    // Only bounds and the middle count here: a position in a locked part is still valid.
    const int x = position.x - m_mapXBase;
    const int y = position.y - m_mapYBase;
    return x >= 0 && x < m_mapWidth && y >= 0 && y < m_mapHeight && !Centre::contains(x, y);
}

bool WaterMapArea::canItemBePlaced(int itemId)
{
    constexpr int plot = 1;
    const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    // Item 1 passes whatever its store data says; an id without store data is refused.
    return itemId == plot || (item && item->isInWaterMap());
}

bool WaterMapArea::isMapPositionInLockTile(int x, int y)
{
    // The middle and places outside the table count as locked, too.
    return !isTileUnlocked(x, y);
}

GameMapExpand* WaterMapArea::getMapExpandLayer()
{
    return nullptr;
}

// Places

MapPosition WaterMapArea::calculateServerPosition(const MapPosition& farCorner, AreaBase* object)
{
    const AreaBaseDimention size = object->getDimention();
    // The position is the object's far corner, so it must be at least the object's size from the
    // near edge and may lie on the far one.
    int x = std::max(size.xDimention, std::min(farCorner.x - m_mapXBase, m_mapWidth));
    int y = std::max(size.yDimention, std::min(farCorner.y - m_mapYBase, m_mapHeight));

    // What would lie on the middle goes to the nearer side of it.
    const int right = size.xDimention + Centre::right;
    const int near = size.yDimention + Centre::near;
    // The object covers x - size to x, so it touches the middle only while x is between 48 and 72
    // + size. Equality on either side means that it just stands next to it.
    if (x > Centre::left && x < right && y > Centre::far && y < near)
    {
        // The axis with the larger distance from the centre gives the shorter way out. A 4x4
        // object with its corner at (70, 40) is 10 and 4 away, so x moves: 70 - 24 = 46 is more
        // than 76 / 2 = 38, and x becomes 76. The object then covers 72 to 76.
        if (std::abs(x - Centre::middleX) > std::abs(y - Centre::middleY))
            x = x - partSize > right / 2 ? right : Centre::left;
        else
            y = y > (near + partSize) / 2 ? near : Centre::far;
    }
    return {x + m_mapXBase, y + m_mapYBase};
}

MapPosition WaterMapArea::calculateServerPosition(const engine::Point& world, AreaBase* object)
{
    return calculateServerPosition(convertToAbsoluteMap(convertToNodeSpace(world)), object);
}

// Scripts call these methods by the quoted names, which must stay as they are even if a method is
// renamed.
static const auto binding = engine::ScriptClass<WaterMapArea, MapAreaBase>("Game", "WaterMapArea")
                                .method("refreshTileUnlockStatus", &WaterMapArea::refreshTileUnlockStatus)
                                .method("getTileMapPosByIndex", &WaterMapArea::getTileMapPosByIndex);
