/*
 * Holds the light load step's start and both outcomes of its request, each NOT_BUILT_YET alone.
 */
#include "Game/GameState/LoadStep/GameLoadStepLightLoad.h"

#include "Engine/Platform/NotBuiltYet.h"

void GameLoadStepLightLoad::execute()
{
    NOT_BUILT_YET;
}

void GameLoadStepLightLoad::onWebRequestSuccessed(Zentik::CWebRequestBase*)
{
    NOT_BUILT_YET;
}

void GameLoadStepLightLoad::onWebRequestFailed(Zentik::CWebRequestBase*)
{
    NOT_BUILT_YET;
}
