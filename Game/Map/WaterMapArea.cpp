/*
 * Answers tile and position questions for WaterMapArea with constants: false for each test, a
 * value-initialised MapPosition for conversions and nullptr for the expand layer. The overloads
 * stand alone, so none converts its argument and forwards it.
 */
#include "Game/Map/WaterMapArea.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Map/MapPosition.h"

bool WaterMapArea::isTileUnlocked(int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool WaterMapArea::isTileUnlocked(int)
{
    NOT_BUILT_YET;
    return false;
}

void WaterMapArea::refreshTileUnlockStatus()
{
    NOT_BUILT_YET;
}

// Any index, including a negative one, gives the same value-initialised position, so the result
// does not show whether the index was in range.
MapPosition WaterMapArea::getTileMapPosByIndex(int)
{
    NOT_BUILT_YET;
    return {};
}

bool WaterMapArea::isRectInMap(const engine::Point&)
{
    NOT_BUILT_YET;
    return false;
}

bool WaterMapArea::posBelongToThisArea(const MapPosition&)
{
    NOT_BUILT_YET;
    return false;
}

bool WaterMapArea::isVaildMapPosition(const MapPosition&)
{
    NOT_BUILT_YET;
    return false;
}

bool WaterMapArea::canItemBePlaced(int)
{
    NOT_BUILT_YET;
    return false;
}

// Not the opposite of isTileUnlocked(): both return false, so do not derive one answer from the
// other.
bool WaterMapArea::isMapPositionInLockTile(int, int)
{
    NOT_BUILT_YET;
    return false;
}

GameMapExpand* WaterMapArea::getMapExpandLayer()
{
    NOT_BUILT_YET;
    return nullptr;
}

MapPosition WaterMapArea::calculateServerPosition(const MapPosition&, AreaBase*)
{
    NOT_BUILT_YET;
    return {};
}

// Differs from the overload above only in taking an engine::Point; the position is not converted
// and handed to that overload.
MapPosition WaterMapArea::calculateServerPosition(const engine::Point&, AreaBase*)
{
    NOT_BUILT_YET;
    return {};
}
