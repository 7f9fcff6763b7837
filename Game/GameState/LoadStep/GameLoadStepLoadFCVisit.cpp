/*
 * Holds this visit step's start and success callback, both NOT_BUILT_YET alone.
 */
#include "Game/GameState/LoadStep/GameLoadStepLoadFCVisit.h"

#include "Engine/Platform/NotBuiltYet.h"

void GameLoadStepLoadFCVisit::execute()
{
    NOT_BUILT_YET;
}

void GameLoadStepLoadFCVisit::onWebRequestSuccessed(Zentik::CWebRequestBase*)
{
    NOT_BUILT_YET;
}
