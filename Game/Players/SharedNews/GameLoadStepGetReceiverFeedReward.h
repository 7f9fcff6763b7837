#pragma once

#include "Game/Session/GameState/Loader/GameLoadStepForWebRequest.h"

/// Asks for the reward of a shared feed link.
class GameLoadStepGetReceiverFeedReward : public GameLoadStepForWebRequest
{
public:
    GameLoadStepGetReceiverFeedReward() : GameLoadStepForWebRequest(LOADSTEP_GetReceiverFeedReward) {}

    void execute() override;
};
