/*
 * Setup, position lookup and after-animation hook of one building-area expansion tile, with bodies
 * that hold only the NOT_BUILT_YET marker.
 */
#include "Game/Map/Expansion/BuildingAreaExpandTile.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Map/MapPosition.h"

BuildingAreaExpandTile::BuildingAreaExpandTile()
{
    NOT_BUILT_YET;
}

void BuildingAreaExpandTile::initTile()
{
    NOT_BUILT_YET;
}

void BuildingAreaExpandTile::initAnimationPlants()
{
    NOT_BUILT_YET;
}

MapPosition BuildingAreaExpandTile::getWoodPanelMapPosition()
{
    NOT_BUILT_YET;
    return {};
}

// Null for any tile, so callers need a check before they follow the pointer.
MapAreaBase* BuildingAreaExpandTile::getParentArea()
{
    NOT_BUILT_YET;
    return nullptr;
}

void BuildingAreaExpandTile::runAfterExpandAnim()
{
    NOT_BUILT_YET;
}
