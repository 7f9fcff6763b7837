/*
 * Holds the second farm step's start and success callback, both NOT_BUILT_YET alone.
 */
#include "Game/GameState/LoadStep/GameLoadStepGetDataForSecondFarm.h"

#include "Engine/Platform/NotBuiltYet.h"

void GameLoadStepGetDataForSecondFarm::execute()
{
    NOT_BUILT_YET;
}

void GameLoadStepGetDataForSecondFarm::onWebRequestSuccessed(Zentik::CWebRequestBase*)
{
    NOT_BUILT_YET;
}
