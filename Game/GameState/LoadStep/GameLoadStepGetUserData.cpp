/*
 * Holds the user data step's start and both outcomes of its request, each NOT_BUILT_YET alone.
 */
#include "Game/GameState/LoadStep/GameLoadStepGetUserData.h"

#include "Engine/Platform/NotBuiltYet.h"

void GameLoadStepGetUserData::execute()
{
    NOT_BUILT_YET;
}

void GameLoadStepGetUserData::onWebRequestSuccessed(Zentik::CWebRequestBase*)
{
    NOT_BUILT_YET;
}

void GameLoadStepGetUserData::onWebRequestFailed(Zentik::CWebRequestBase*)
{
    NOT_BUILT_YET;
}
