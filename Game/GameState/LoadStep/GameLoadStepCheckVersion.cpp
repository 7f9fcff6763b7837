/*
 * Holds the version check step's start, its two request outcomes and two helpers. Each body is
 * NOT_BUILT_YET alone, and the arguments are unnamed because nothing reads them.
 */
#include "Game/GameState/LoadStep/GameLoadStepCheckVersion.h"

#include "Engine/Platform/NotBuiltYet.h"

void GameLoadStepCheckVersion::execute()
{
    NOT_BUILT_YET;
}

void GameLoadStepCheckVersion::onWebRequestSuccessed(Zentik::CWebRequestBase*)
{
    NOT_BUILT_YET;
}

void GameLoadStepCheckVersion::onWebRequestFailed(Zentik::CWebRequestBase*)
{
    NOT_BUILT_YET;
}

void GameLoadStepCheckVersion::checkComplete(bool)
{
    NOT_BUILT_YET;
}

void GameLoadStepCheckVersion::netAnalysis(GetVersionCheck*)
{
    NOT_BUILT_YET;
}
