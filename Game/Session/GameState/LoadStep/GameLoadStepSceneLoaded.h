#pragma once

#include "Game/Session/GameState/Loader/CGameLoadStep.h"

/// Reports the end of a farm switch.
class GameLoadStepSceneLoaded : public CGameLoadStep
{
public:
    GameLoadStepSceneLoaded() : CGameLoadStep(LOADSTEP_SceneLoaded) {}

    void execute() override;
};
