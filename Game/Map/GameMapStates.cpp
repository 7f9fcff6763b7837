/*
 * Takes changes of the map's state and answers false to the back button. setState and
 * onMapStateChanged take a plain int, while addToOrRemoveFromInspector takes two MapStateType
 * values.
 */
#include "Game/Map/GameMap.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Map/GameMapState.h"

void GameMap::setState(int)
{
    NOT_BUILT_YET;
}

void GameMap::addToOrRemoveFromInspector(GameMap::MapStateType, GameMap::MapStateType)
{
    NOT_BUILT_YET;
}

void GameMap::onMapStateChanged(int)
{
    NOT_BUILT_YET;
}

bool GameMap::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

// Returns null, so test for a panel before using it.
MapEditPanel* GameMap::getMapEditPanel()
{
    NOT_BUILT_YET;
    return nullptr;
}
