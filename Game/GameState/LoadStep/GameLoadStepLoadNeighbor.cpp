#include "Game/GameState/LoadStep/GameLoadStepLoadNeighbor.h"

#include "Engine/Platform/NotBuiltYet.h"

void GameLoadStepLoadNeighbor::execute()
{
    NOT_BUILT_YET;
}
