#pragma once

#include "Game/Session/GameState/Loader/GameLoadStepForWebRequest.h"

/// Fetches the data of the fishing scene.
class FishingLoadStepGetData : public GameLoadStepForWebRequest
{
public:
    FishingLoadStepGetData() : GameLoadStepForWebRequest(LOADSTEP_FishingGetData) {}

    void execute() override;
};
