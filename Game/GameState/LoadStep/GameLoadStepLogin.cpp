/*
 * Holds the login step's start and onUserAuth(), both NOT_BUILT_YET alone.
 */
#include "Game/GameState/LoadStep/GameLoadStepLogin.h"

#include "Engine/Platform/NotBuiltYet.h"

void GameLoadStepLogin::execute()
{
    NOT_BUILT_YET;
}

void GameLoadStepLogin::onUserAuth(bool)
{
    NOT_BUILT_YET;
}
