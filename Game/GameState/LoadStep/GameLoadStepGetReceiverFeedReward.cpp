#include "Game/GameState/LoadStep/GameLoadStepGetReceiverFeedReward.h"

#include "Engine/Platform/NotBuiltYet.h"

void GameLoadStepGetReceiverFeedReward::execute()
{
    NOT_BUILT_YET;
}
