/*
 * Takes requests to show and hide arrows and effects over map objects. No call returns a value, so
 * a caller can't learn whether anything is shown.
 */
#include "Game/Map/GameMap.h"

#include "Engine/Platform/NotBuiltYet.h"

void GameMap::showAreaBaseArrow(AreaBase*)
{
    NOT_BUILT_YET;
}

void GameMap::hideAreaBaseArrow()
{
    NOT_BUILT_YET;
}

// Takes a float, the shape of a timer callback, though the value is unnamed and not read.
void GameMap::autoHideAreaBaseArrow(float)
{
    NOT_BUILT_YET;
}

void GameMap::showMaterialNotEnoughTipArrow(AreaBase*, int)
{
    NOT_BUILT_YET;
}

void GameMap::moveToAndShowArrowToAnimalNest(int, bool)
{
    NOT_BUILT_YET;
}

void GameMap::showRegisterFx()
{
    NOT_BUILT_YET;
}

void GameMap::hideRegisterFx()
{
    NOT_BUILT_YET;
}
