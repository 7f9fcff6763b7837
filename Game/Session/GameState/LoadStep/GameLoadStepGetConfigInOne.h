#pragma once

#include "Game/Session/GameState/Loader/GameLoadStepForWebRequest.h"

/// Fetches the combined configuration file, or reads the one on the device while it is current.
class GameLoadStepGetConfigInOne : public GameLoadStepForWebRequest
{
public:
    GameLoadStepGetConfigInOne() : GameLoadStepForWebRequest(LOADSTEP_GetConfigInOne) {}

    void execute() override;
    void onWebRequestSuccessed(Zentik::CWebRequestBase* request) override;
};
