/*
 * Answers false at the start, move and end of a seed touch, which tells the caller it wasn't dealt
 * with here.
 */
#include "Game/Map/GameMap.h"

#include "Engine/Platform/NotBuiltYet.h"

// The bool reference is left as passed, so the caller must set it before the call.
bool GameMap::dealWithSeedTouchBegin(engine::Touch*, bool&)
{
    NOT_BUILT_YET;
    return false;
}

bool GameMap::dealWithSeedTouchMoved(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

bool GameMap::dealWithSeedTouchEnd(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}
