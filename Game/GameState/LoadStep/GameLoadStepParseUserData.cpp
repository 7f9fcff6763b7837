/*
 * Builds the step from a new LightLoadParseUserData, passed on as a unique_ptr, and the answer to
 * read.
 */
#include "Game/GameState/LoadStep/GameLoadStepParseUserData.h"

#include "Game/WebService/InitData/LightLoad.h"

GameLoadStepParseUserData::GameLoadStepParseUserData(Zentik::CWebRequestBase* answer)
    : GameLoadStepForParsing(LOADSTEP_ParseUserData, std::make_unique<LightLoadParseUserData>(), answer)
{
}
