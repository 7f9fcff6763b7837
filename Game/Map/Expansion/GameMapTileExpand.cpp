/*
 * Answers look-ups of expansion units with null and the bounds test with false, whatever position
 * is given. Code that goes from a map position to a unit must therefore handle having no unit. The
 * remaining calls return nothing.
 */
#include "Game/Map/Expansion/GameMapTileExpand.h"

#include "Engine/Platform/NotBuiltYet.h"

GameMapTileExpand::GameMapTileExpand()
{
    NOT_BUILT_YET;
}

GameMapTileExpand::~GameMapTileExpand() = default;

void GameMapTileExpand::initExpand(int, int)
{
    NOT_BUILT_YET;
}

void GameMapTileExpand::render()
{
    NOT_BUILT_YET;
}

bool GameMapTileExpand::isRectInMap(const MapPosition&)
{
    NOT_BUILT_YET;
    return false;
}

// Null for any position, the same as getUnlockableTile, so check the pointer before calling a unit
// method on it.
GameMapTileExpandUnit* GameMapTileExpand::getTileUnit(const MapPosition&)
{
    NOT_BUILT_YET;
    return nullptr;
}

void GameMapTileExpand::onTileClicked(const MapPosition&)
{
    NOT_BUILT_YET;
}

void GameMapTileExpand::updateStatus(const std::string&)
{
    NOT_BUILT_YET;
}

GameMapTileExpandUnit* GameMapTileExpand::getUnlockableTile()
{
    NOT_BUILT_YET;
    return nullptr;
}

// The pointer is unnamed and isn't kept by this body, so the call gives this object no hold on the
// map.
void GameMapTileExpand::setMap(GameMap*)
{
    NOT_BUILT_YET;
}
