/*
 * Gives the base parsing step the light reload's parser, along with the fetched answer.
 */
#include "Game/Session/GameState/LoadStep/GameLoadStepParseUserData.h"

#include "Game/Session/WebService/InitData/LightLoad.h"

GameLoadStepParseUserData::GameLoadStepParseUserData(Zentik::CWebRequestBase* answer)
    : GameLoadStepForParsing(LOADSTEP_ParseUserData, std::make_unique<LightLoadParseUserData>(), answer)
{
}
