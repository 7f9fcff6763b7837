/*
 * Holds the version info step's start, which is NOT_BUILT_YET alone.
 */
#include "Game/GameState/LoadStep/GameLoadStepGetVersionInfo.h"

#include "Engine/Platform/NotBuiltYet.h"

void GameLoadStepGetVersionInfo::execute()
{
    NOT_BUILT_YET;
}
