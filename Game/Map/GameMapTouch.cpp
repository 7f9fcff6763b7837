/*
 * Answers false to each new touch on the map. Moves and ends return nothing, and no handler reads
 * its touch or event.
 */
#include "Game/Map/GameMap.h"

#include "Engine/Platform/NotBuiltYet.h"

bool GameMap::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void GameMap::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void GameMap::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void GameMap::computeDifferenceBetweenTouch(engine::Touch*)
{
    NOT_BUILT_YET;
}

void GameMap::swallowEnable(bool)
{
    NOT_BUILT_YET;
}
