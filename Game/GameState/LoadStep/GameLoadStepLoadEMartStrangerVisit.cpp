/*
 * Holds the start and the success callback of a visit step, both NOT_BUILT_YET alone.
 */
#include "Game/GameState/LoadStep/GameLoadStepLoadEMartStrangerVisit.h"

#include "Engine/Platform/NotBuiltYet.h"

void GameLoadStepLoadEMartStrangerVisit::execute()
{
    NOT_BUILT_YET;
}

void GameLoadStepLoadEMartStrangerVisit::onWebRequestSuccessed(Zentik::CWebRequestBase*)
{
    NOT_BUILT_YET;
}
