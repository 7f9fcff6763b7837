/*
 * Gives the parsing step its number, LOADSTEP_ParseSecondFarm; beyond that both bodies are
 * NOT_BUILT_YET alone.
 */
#include "Game/GameState/LoadStep/GameLoadStepParseSecondFram.h"

#include "Engine/Platform/NotBuiltYet.h"

GameLoadStepParseSecondFram::GameLoadStepParseSecondFram(Zentik::CWebRequestBase*)
    : CGameLoadStep(LOADSTEP_ParseSecondFarm)
{
    NOT_BUILT_YET;
}

void GameLoadStepParseSecondFram::execute()
{
    NOT_BUILT_YET;
}
