#pragma once

#include "Game/Session/GameState/Loader/GameLoadStepForWebRequest.h"

/// Fetches the versions of all configurations.
class GameLoadStepGetVersionInfo : public GameLoadStepForWebRequest
{
public:
    GameLoadStepGetVersionInfo() : GameLoadStepForWebRequest(LOADSTEP_getVersionInfo) {}

    void execute() override;
};
