/*
 * Offers the steps of loading a map as separate calls, from beginLoadMap to endLoadMap, but none
 * of them calls another, so the order is up to the caller. Only three give a result: loadMapObject
 * and chooseAbandonAreaBase return 0, and cannotRemoveObjForCollision returns false.
 */
#include "Game/Map/GameMap.h"

#include "Engine/Platform/NotBuiltYet.h"

void GameMap::loadMap()
{
    NOT_BUILT_YET;
}

void GameMap::beginLoadMap()
{
    NOT_BUILT_YET;
}

void GameMap::scheduleLoadMapObject(float)
{
    NOT_BUILT_YET;
}

// Takes and returns a float, unlike scheduleLoadMapObject, which returns nothing. The result is 0
// whatever goes in.
float GameMap::loadMapObject(float)
{
    NOT_BUILT_YET;
    return 0;
}

void GameMap::internalLoadMapObject()
{
    NOT_BUILT_YET;
}

void GameMap::endLoadMap()
{
    NOT_BUILT_YET;
}

void GameMap::loadingCheckCollision(AreaBase*)
{
    NOT_BUILT_YET;
}

// The question is negative, so false reads as "may be removed". Mind the double negation when
// testing it.
bool GameMap::cannotRemoveObjForCollision(AreaBase*)
{
    NOT_BUILT_YET;
    return false;
}

int GameMap::chooseAbandonAreaBase(AreaBase*, AreaBase*)
{
    NOT_BUILT_YET;
    return 0;
}

void GameMap::enterMapEditorLayoutIfHasTemporyData()
{
    NOT_BUILT_YET;
}

void GameMap::updateAllPlantsGrowth()
{
    NOT_BUILT_YET;
}

void GameMap::initBirdFly()
{
    NOT_BUILT_YET;
}
