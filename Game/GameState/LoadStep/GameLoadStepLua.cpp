/*
 * Holds the script step's functions; create() returns null, so its callers must check the result.
 */
#include "Game/GameState/LoadStep/GameLoadStepLua.h"

#include "Engine/Platform/NotBuiltYet.h"

GameLoadStepLua* GameLoadStepLua::create(int, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

void GameLoadStepLua::execute()
{
    NOT_BUILT_YET;
}

void GameLoadStepLua::endStep(const char*, int)
{
    NOT_BUILT_YET;
}
