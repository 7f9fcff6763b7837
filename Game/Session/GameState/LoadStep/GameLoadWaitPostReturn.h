#pragma once

#include "Engine/Base/Signal.h"
#include "Game/Farm/Scene/SceneType.h"
#include "Game/Session/GameState/Loader/CGameLoadStep.h"

/// Waits until the queued farm actions have been saved, then makes the farm to load the current one. Meanwhile the
/// player can't add actions.
class GameLoadWaitPostReturn : public CGameLoadStep, public engine::has_slots
{
public:
    explicit GameLoadWaitPostReturn(SceneType scene) : CGameLoadStep(LOADSTEP_WaitPostReturn), m_scene(scene) {}
    ~GameLoadWaitPostReturn() override;

    void execute() override;
    void postCompleted();

protected:
    SceneType m_scene;

private:
    void setWaiting(bool waits);

    bool m_isWaiting = false;
};
