/*
 * Checks that the grid of a map area equals one built from scratch. One function copies the cells,
 * clears the grid, adds the objects again and compares both copies as text; the other does so area
 * by area and stops at the first difference. The rebuilt grid stays in place, so a second check of
 * the same area no longer sees the old fault.
 */
#pragma once

#include "Game/Farm/Map/AreaItem.h"
#include "Game/Farm/Map/BuildingArea.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/MapAreaBase.h"
#include "Game/Farm/Map/WaterMapArea.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"

#include <string>
#include <vector>

/// Compares the grid of an area with one that is made anew from what stands there. The first difference, or "".
inline std::string findGridFault(GameMap& map, MapAreaBase& land)
{
    const int width = land.getMapWidth() + land.getExpandWidth();
    const int depth = land.getMapHeight() + land.getExpandHeight();
    // Copies the cells themselves, since the rebuild changes the grid under any pointer. Tile x, y
    // lands at index x * depth + y.
    const auto copyGrid = [&]
    {
        std::vector<AreaItem> cells;
        for (int x = 0; x < width; ++x)
            for (int y = 0; y < depth; ++y)
                cells.push_back(*land.getAreaItemInHashMap(land.getMapXBase() + x, land.getMapYBase() + y));
        return cells;
    };
    const std::vector<AreaItem> found = copyGrid();
    land.clearHashMap();
    // Hidden or attached objects and those of other areas are left out, so a cell that still names
    // one shows up as a difference.
    for (AreaBase* const object : map.getObjects())
        if (object->isVisible() && !object->isObjectAttached() && object->getParent() == &land)
            land.addObjToHashMap(object, false);
    const std::vector<AreaItem> right = copyGrid();

    const auto describe = [](const AreaItem& cell)
    {
        // The fences of a line share the tiles at which they meet.
        const bool isFence = cell.areaBase && cell.areaBase->m_areaData->getKind() == "fence";
        const auto name = [](AreaBase* object) { return object ? std::to_string(object->getObjectId()) : "-"; };
        return (isFence ? "fence" : name(cell.areaBase)) + " " + name(cell.tree) + " " + name(cell.greenHouse) + " " +
               name(cell.waterModeObj) + (cell.isWater ? " water" : "") + (cell.isWaterMode ? " on water" : "") +
               (cell.isGreenHouse ? " greenhouse" : "") + (cell.isPlot ? " plot" : "");
    };
    // The index leads back to the tile: with a depth of 10, index 23 is tile 2,3, counted from the
    // area's base.
    for (size_t i = 0; i < found.size(); ++i)
        if (describe(found[i]) != describe(right[i]))
            return "At " + std::to_string(static_cast<int>(i) / depth) + "," +
                   std::to_string(static_cast<int>(i) % depth) + " the grid has \"" + describe(found[i]) + "\" for \"" +
                   describe(right[i]) + "\"";
    return "";
}

/// The same for all areas of the map.
inline std::string findGridFault(GameMap& map)
{
    // An area that is null counts as faultless.
    for (MapAreaBase* const land : {map.getMainMapArea(), static_cast<MapAreaBase*>(map.getBuildingArea()),
                                    static_cast<MapAreaBase*>(map.getWaterMapArea())})
        if (const std::string fault = land ? findGridFault(map, *land) : ""; !fault.empty())
            return fault;
    return "";
}
