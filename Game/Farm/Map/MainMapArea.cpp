/*
 * Limits an area to main-land positions and widens its hit test: where the diamond test fails, a
 * point still counts if an unlocked unit of the tile expansion covers it.
 */
#include "Game/Farm/Map/MainMapArea.h"

#include "Game/Farm/Map/Expansion/GameMapTileExpand.h"
#include "Game/Farm/Map/Expansion/GameMapTileExpandUnit.h"

bool MainMapArea::posBelongToThisArea(const MapPosition& position)
{
    return position.isOnMainLand();
}

bool MainMapArea::isRectInMap(const engine::Point& world)
{
    if (MapAreaBase::isRectInMap(world))
        return true;
    GameMapTileExpand* const rings = getTileExpand();
    if (!rings)
        return false;
    GameMapTileExpandUnit* const unit = rings->getTileUnit(convertToAbsoluteMap(convertToNodeSpace(world)));
    return unit && unit->isUnlocked();
}
