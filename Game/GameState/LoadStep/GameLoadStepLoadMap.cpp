/*
 * Holds the map step's start and loadingComplete(), both NOT_BUILT_YET alone.
 */
#include "Game/GameState/LoadStep/GameLoadStepLoadMap.h"

#include "Engine/Platform/NotBuiltYet.h"

void GameLoadStepLoadMap::execute()
{
    NOT_BUILT_YET;
}

void GameLoadStepLoadMap::loadingComplete()
{
    NOT_BUILT_YET;
}
