/*
 * Takes requests to move objects on the map, by map position or by point. Only
 * tryFinalizeMovingObjPosition reports back, and it answers false. finalizeMovingObjPosition
 * returns nothing, so code that needs an outcome has to use the first.
 */
#include "Game/Map/GameMap.h"

#include "Engine/Platform/NotBuiltYet.h"

// The argument's type chooses between this and the overload for engine::Point, so the kind of
// coordinate decides which body runs.
void GameMap::moveObject(const MapPosition&, AreaBase*)
{
    NOT_BUILT_YET;
}

void GameMap::moveObject(const engine::Point&, AreaBase*)
{
    NOT_BUILT_YET;
}

void GameMap::moveObjectAnimated(const engine::Point&, AreaBase*)
{
    NOT_BUILT_YET;
}

void GameMap::jumpSelectedObject()
{
    NOT_BUILT_YET;
}

void GameMap::jumpSelectedObjectWhenPlow()
{
    NOT_BUILT_YET;
}

bool GameMap::tryFinalizeMovingObjPosition()
{
    NOT_BUILT_YET;
    return false;
}

void GameMap::finalizeMovingObjPosition()
{
    NOT_BUILT_YET;
}

void GameMap::showDustAnimationForAreaBase(AreaBase*, bool)
{
    NOT_BUILT_YET;
}
