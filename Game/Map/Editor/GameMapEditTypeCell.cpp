/*
 * Constructor and selection hook of the category tab; both leave the tab index alone.
 */
#include "Game/Map/Editor/GameMapEditTypeCell.h"

#include "Engine/Platform/NotBuiltYet.h"

// The arguments are unnamed and not kept. The tab index starts at 0 from its initialiser in the
// class, and setIndex changes it later.
GameMapEditTypeCell::GameMapEditTypeCell(const char*, int, const engine::Size&)
{
    NOT_BUILT_YET;
}

void GameMapEditTypeCell::setIsSelected(bool, int)
{
    NOT_BUILT_YET;
}
