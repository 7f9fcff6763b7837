/*
 * Holds the step's start and its success callback, each body being NOT_BUILT_YET alone.
 */
#include "Game/GameState/LoadStep/GameLoadStepGetAccountData.h"

#include "Engine/Platform/NotBuiltYet.h"

void GameLoadStepGetAccountData::execute()
{
    NOT_BUILT_YET;
}

void GameLoadStepGetAccountData::onWebRequestSuccessed(Zentik::CWebRequestBase*)
{
    NOT_BUILT_YET;
}
