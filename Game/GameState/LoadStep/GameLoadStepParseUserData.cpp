#include "Game/GameState/LoadStep/GameLoadStepParseUserData.h"

#include "Engine/Platform/NotBuiltYet.h"

GameLoadStepParseUserData::GameLoadStepParseUserData(Zentik::CWebRequestBase*) : CGameLoadStep(LOADSTEP_ParseUserData)
{
    NOT_BUILT_YET;
}

void GameLoadStepParseUserData::execute()
{
    NOT_BUILT_YET;
}
