/*
 * Holds the loader delegate for scripts. create() returns null, which its callers must check for,
 * and the other functions are NOT_BUILT_YET alone.
 */
#include "Game/GameState/Loader/GameLoaderDelegateLua.h"

#include "Engine/Platform/NotBuiltYet.h"

GameLoaderDelegateLua* GameLoaderDelegateLua::create(int, int, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

void GameLoaderDelegateLua::destroy(GameLoaderDelegateLua*)
{
    NOT_BUILT_YET;
}

void GameLoaderDelegateLua::endStep(Zentik::GameLoader*)
{
    NOT_BUILT_YET;
}

void GameLoaderDelegateLua::endProcess(Zentik::GameLoader*)
{
    NOT_BUILT_YET;
}
