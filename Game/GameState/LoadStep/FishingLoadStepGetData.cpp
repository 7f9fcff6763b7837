#include "Game/GameState/LoadStep/FishingLoadStepGetData.h"

#include "Engine/Platform/NotBuiltYet.h"

void FishingLoadStepGetData::execute()
{
    NOT_BUILT_YET;
}
