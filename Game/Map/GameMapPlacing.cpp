/*
 * Answers false to every request to add a floating object, whatever name, number or position is
 * given.
 */
#include "Game/Map/GameMap.h"

#include "Engine/Platform/NotBuiltYet.h"

bool GameMap::addFloatingObj(const char*, int, float, float)
{
    NOT_BUILT_YET;
    return false;
}
