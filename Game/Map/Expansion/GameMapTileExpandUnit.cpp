/*
 * Provides the per-unit side of tile expansion, with a constructor that takes the owning type
 * GameMapTileExpand by pointer. That pointer is unnamed, so this constructor stores no link to it.
 * The one query, isUnlocked, answers false.
 */
#include "Game/Map/Expansion/GameMapTileExpandUnit.h"

#include "Engine/Platform/NotBuiltYet.h"

GameMapTileExpandUnit::GameMapTileExpandUnit(GameMapTileExpand*)
{
    NOT_BUILT_YET;
}

void GameMapTileExpandUnit::update(float)
{
    NOT_BUILT_YET;
}

void GameMapTileExpandUnit::initTile()
{
    NOT_BUILT_YET;
}

// Three ints in a row: swapping two of them at a call still compiles, so check the order against
// the declaration.
void GameMapTileExpandUnit::setCoord(int, int, int)
{
    NOT_BUILT_YET;
}

void GameMapTileExpandUnit::setPosType(GameMapTileExpandUnit::MapTilePos)
{
    NOT_BUILT_YET;
}

bool GameMapTileExpandUnit::isUnlocked()
{
    NOT_BUILT_YET;
    return false;
}

void GameMapTileExpandUnit::updateStatus()
{
    NOT_BUILT_YET;
}

void GameMapTileExpandUnit::resetColor(bool)
{
    NOT_BUILT_YET;
}

void GameMapTileExpandUnit::onClicked()
{
    NOT_BUILT_YET;
}

// The items and the float come by non-const reference, so changes made here would reach the
// caller. As the parameters are unnamed, the caller's three values are not touched through them.
void GameMapTileExpandUnit::render(GlobalRenderItem&, GlobalRenderItem&, float&)
{
    NOT_BUILT_YET;
}

void GameMapTileExpandUnit::updateTileId()
{
    NOT_BUILT_YET;
}

void GameMapTileExpandUnit::onEffectDone()
{
    NOT_BUILT_YET;
}
