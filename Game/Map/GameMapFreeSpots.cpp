/*
 * Looks for free places on the map and reports them in two ways. The getters return a
 * default-built MapPosition, while moveToEmptyPlace and findEmptyPlaceByPos answer false.
 * MapPosition.h is included because returning that type by value needs its definition.
 */
#include "Game/Map/GameMap.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Map/MapPosition.h"

MapPosition GameMap::getEmptyPositionForFloatingObj()
{
    NOT_BUILT_YET;
    return {};
}

MapPosition GameMap::getPlowNextPosition()
{
    NOT_BUILT_YET;
    return {};
}

// The position has no "nothing found" mark of its own, so a caller can't tell from it whether a
// place is free.
MapPosition GameMap::getNextPossiblePosition(AreaBase*)
{
    NOT_BUILT_YET;
    return {};
}

// False for any position and object, so the caller must have a path for an object that wasn't
// placed.
bool GameMap::moveToEmptyPlace(const MapPosition&, AreaBase*, int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool GameMap::findEmptyPlaceByPos(const engine::Point&, AreaBase*)
{
    NOT_BUILT_YET;
    return false;
}

void GameMap::makeAreabaseMove(AreaBase*, const MapPosition&, int, bool)
{
    NOT_BUILT_YET;
}

void GameMap::tryMoveAreaBase(AreaBase*, const MapPosition&)
{
    NOT_BUILT_YET;
}

void GameMap::removeFloatingObj()
{
    NOT_BUILT_YET;
}

void GameMap::onMoveAnimationCompleted(AreaBase*)
{
    NOT_BUILT_YET;
}

void GameMap::showCollidingObjects(bool)
{
    NOT_BUILT_YET;
}
