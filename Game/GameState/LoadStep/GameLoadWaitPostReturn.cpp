/*
 * Holds the waiting step's start and postCompleted(), both NOT_BUILT_YET alone.
 */
#include "Game/GameState/LoadStep/GameLoadWaitPostReturn.h"

#include "Engine/Platform/NotBuiltYet.h"

void GameLoadWaitPostReturn::execute()
{
    NOT_BUILT_YET;
}

void GameLoadWaitPostReturn::postCompleted()
{
    NOT_BUILT_YET;
}
