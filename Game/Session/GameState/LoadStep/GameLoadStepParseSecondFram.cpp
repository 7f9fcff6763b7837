/*
 * Gives the base parsing step the second farm's parser; the base copies the answer and runs it.
 */
#include "Game/Session/GameState/LoadStep/GameLoadStepParseSecondFram.h"

#include "Game/Session/WebService/InitData/SecondFarmLoading.h"

GameLoadStepParseSecondFram::GameLoadStepParseSecondFram(Zentik::CWebRequestBase* answer)
    : GameLoadStepForParsing(LOADSTEP_ParseSecondFarm, std::make_unique<SecondFarmLoadingParseData>(), answer)
{
}
