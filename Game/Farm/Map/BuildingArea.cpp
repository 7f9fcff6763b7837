/*
 * Shifts tiles from the area's own count to the server's: a local tile (3, 4) with bases 100 and
 * 50 becomes (103, 54). Questions of placing and expansion go to the map tile controller.
 */
#include "Game/Farm/Map/BuildingArea.h"

#include "Game/Farm/Map/Expansion/GameMapExpandBlock.h"
#include "Game/Farm/Map/Expansion/MapTileController.h"

bool BuildingArea::posBelongToThisArea(const MapPosition& position)
{
    // Reaching one of the two bases is enough.
    return position.x >= m_mapXBase || position.y >= m_mapYBase;
}

bool BuildingArea::isRectInMap(const engine::Point&)
{
    return false;
}

MapPosition BuildingArea::calculateServerPosition(const engine::Point& world, AreaBase* object)
{
    const MapPosition local = MapAreaBase::calculateServerPosition(world, object);
    return {local.x + m_mapXBase, local.y + m_mapYBase};
}

bool BuildingArea::canItemBePlaced(int itemId)
{
    return getMapTileController()->isWhiteId(itemId);
}

GameMapExpand* BuildingArea::getMapExpandLayer()
{
    return getMapTileController()->getGameMapExpandBlock();
}
