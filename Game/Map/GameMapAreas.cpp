/*
 * Answers requests for a map area with null, whether the area is asked for by role or by position.
 * Callers must be ready to have no area. The calls that add, clear or extend areas return nothing,
 * so their outcome can't be read from the call.
 */
#include "Game/Map/GameMap.h"

#include "Engine/Platform/NotBuiltYet.h"

BuildingArea* GameMap::getBuildingArea()
{
    NOT_BUILT_YET;
    return nullptr;
}

MapAreaBase* GameMap::getCurrentMapArea()
{
    NOT_BUILT_YET;
    return nullptr;
}

// The argument's type picks the overload, MapPosition here and engine::Point below. Changing a
// variable from one type to the other silently changes which body runs.
MapAreaBase* GameMap::chooseMapArea(const MapPosition&)
{
    NOT_BUILT_YET;
    return nullptr;
}

MapAreaBase* GameMap::chooseMapArea(const engine::Point&)
{
    NOT_BUILT_YET;
    return nullptr;
}

void GameMap::addTidewellMainMapArea()
{
    NOT_BUILT_YET;
}

void GameMap::addBuildingArea()
{
    NOT_BUILT_YET;
}

void GameMap::addIslandMainMapArea()
{
    NOT_BUILT_YET;
}

void GameMap::addWaterMapArea()
{
    NOT_BUILT_YET;
}

void GameMap::addThirdFarmMapArea()
{
    NOT_BUILT_YET;
}

void GameMap::clearMapArea()
{
    NOT_BUILT_YET;
}

void GameMap::setIslandMapExpand(GameMapExpandBlock*)
{
    NOT_BUILT_YET;
}

void GameMap::setWaterMapAreaExpand(GameMapExpandBlock*)
{
    NOT_BUILT_YET;
}

void GameMap::setBuildingAreaExpand(GameMapExpandBlock*)
{
    NOT_BUILT_YET;
}

void GameMap::updateLowerBorder()
{
    NOT_BUILT_YET;
}

// The number of arguments picks between this and the one-int extend.
void GameMap::extend(int, int)
{
    NOT_BUILT_YET;
}

void GameMap::extend(int)
{
    NOT_BUILT_YET;
}
