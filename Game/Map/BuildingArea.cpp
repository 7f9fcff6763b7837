/*
 * Placement queries that run the NOT_BUILT_YET marker and refuse: no position belongs to the area,
 * no rectangle is in the map and no item can be placed.
 */
#include "Game/Map/BuildingArea.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Map/MapPosition.h"

bool BuildingArea::posBelongToThisArea(const MapPosition&)
{
    NOT_BUILT_YET;
    return false;
}

bool BuildingArea::isRectInMap(const engine::Point&)
{
    NOT_BUILT_YET;
    return false;
}

// The result is a value-initialised position with no sign of failure in it. Returning it by value
// takes the full type, hence the MapPosition include.
MapPosition BuildingArea::calculateServerPosition(const engine::Point&, AreaBase*)
{
    NOT_BUILT_YET;
    return {};
}

bool BuildingArea::canItemBePlaced(int)
{
    NOT_BUILT_YET;
    return false;
}

GameMapExpand* BuildingArea::getMapExpandLayer()
{
    NOT_BUILT_YET;
    return nullptr;
}
