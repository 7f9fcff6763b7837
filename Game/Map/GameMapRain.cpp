/*
 * Starts rain on the map and brings the weather back to normal through separate calls that don't
 * call one another. canPerformRain gives 0 and applyRainNormal gives false, while the other ways
 * of applying rain return nothing.
 */
#include "Game/Map/GameMap.h"

#include "Engine/Platform/NotBuiltYet.h"

// An int rather than a bool, so compare it as a number. In a plain condition 0 counts as a
// refusal.
int GameMap::canPerformRain()
{
    NOT_BUILT_YET;
    return 0;
}

bool GameMap::applyRainNormal(StoreData*, const char*, const char*, engine::Dictionary*)
{
    NOT_BUILT_YET;
    return false;
}

void GameMap::applyRain(StoreData*)
{
    NOT_BUILT_YET;
}

void GameMap::applyRainforGift(StoreData*)
{
    NOT_BUILT_YET;
}

void GameMap::applyRainOnMap(StoreData*)
{
    NOT_BUILT_YET;
}

void GameMap::initObjsToRain()
{
    NOT_BUILT_YET;
}

void GameMap::rainMapObjects(float)
{
    NOT_BUILT_YET;
}

void GameMap::weatherBackToNormal(float)
{
    NOT_BUILT_YET;
}
