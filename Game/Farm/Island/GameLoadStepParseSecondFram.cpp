/*
 * Sets up the parsing step with the fetched answer and the reader for it.
 */
#include "Game/Farm/Island/GameLoadStepParseSecondFram.h"

#include "Game/Farm/Island/SecondFarmLoading.h"

GameLoadStepParseSecondFram::GameLoadStepParseSecondFram(Zentik::CWebRequestBase* answer)
    : GameLoadStepForParsing(LOADSTEP_ParseSecondFarm, std::make_unique<SecondFarmLoadingParseData>(), answer)
{
}
