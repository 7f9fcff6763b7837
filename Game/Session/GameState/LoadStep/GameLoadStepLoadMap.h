#pragma once

#include "Engine/Base/Signal.h"
#include "Game/Session/GameState/Loader/CGameLoadStep.h"

/// Has the farm map built and waits for it.
class GameLoadStepLoadMap : public CGameLoadStep, public engine::has_slots
{
public:
    GameLoadStepLoadMap() : CGameLoadStep(LOADSTEP_LoadMap) {}

    void execute() override;
    void loadingComplete();
};
