/*
 * Holds what web request steps inherit: the preparation and both outcomes of a request, each
 * NOT_BUILT_YET alone.
 */
#include "Game/GameState/Loader/GameLoadStepForWebRequest.h"

#include "Engine/Platform/NotBuiltYet.h"

void GameLoadStepForWebRequest::onWebRequestSuccessed(Zentik::CWebRequestBase*)
{
    NOT_BUILT_YET;
}

void GameLoadStepForWebRequest::onWebRequestFailed(Zentik::CWebRequestBase*)
{
    NOT_BUILT_YET;
}

void GameLoadStepForWebRequest::preExecute()
{
    NOT_BUILT_YET;
}
