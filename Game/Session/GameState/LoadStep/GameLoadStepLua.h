#pragma once

#include "Engine/Script/ScriptHandler.h"
#include "Game/Session/GameState/Loader/CGameLoadStep.h"

/// The first load-step number that scripts may use.
inline constexpr int LOADSTEP_LUA = 100000;

/// A load step whose work is a script function, which gets the step's number.
class GameLoadStepLua : public CGameLoadStep
{
public:
    /// The loader that it is added to owns it.
    static GameLoadStepLua* create(int type, int handler);
    GameLoadStepLua(int type, int handler) : CGameLoadStep(type) { m_handler.reset(handler); }

    void execute() override;
    /// Called by the script when its work is done. The code 0 is a success.
    void endStep(const char* message, int code);

private:
    engine::ScriptHandler m_handler;
};
