#include "Game/GameState/LoadStep/GameLoadStepSceneLoaded.h"

#include "Engine/Platform/NotBuiltYet.h"

void GameLoadStepSceneLoaded::execute()
{
    NOT_BUILT_YET;
}
