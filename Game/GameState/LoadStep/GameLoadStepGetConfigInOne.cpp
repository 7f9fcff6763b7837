/*
 * Holds the configuration step's start and its success callback, both NOT_BUILT_YET alone.
 */
#include "Game/GameState/LoadStep/GameLoadStepGetConfigInOne.h"

#include "Engine/Platform/NotBuiltYet.h"

void GameLoadStepGetConfigInOne::execute()
{
    NOT_BUILT_YET;
}

void GameLoadStepGetConfigInOne::onWebRequestSuccessed(Zentik::CWebRequestBase*)
{
    NOT_BUILT_YET;
}
