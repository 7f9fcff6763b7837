#pragma once

#include "Engine/Base/Signal.h"
#include "Game/Session/GameState/Loader/CGameLoadStep.h"

/// Shows the log-in panel and waits for the log-in.
class GameLoadStepLogin : public CGameLoadStep, public engine::has_slots
{
public:
    GameLoadStepLogin() : CGameLoadStep(LOADSTEP_Login) {}

    void execute() override;
    virtual void onUserAuth(bool authorised);

private:
    bool m_isLoggedIn = false;
};
