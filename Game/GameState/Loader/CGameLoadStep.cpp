/*
 * The step name is an empty text, not null, for every number.
 */
#include "Game/GameState/Loader/CGameLoadStep.h"

#include "Engine/Platform/NotBuiltYet.h"

const char* g_GetLoadStepName(int)
{
    NOT_BUILT_YET;
    return "";
}

void CGameLoadStep::onStartStep(int, int)
{
    NOT_BUILT_YET;
}
