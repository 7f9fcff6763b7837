/*
 * Lets a script act as a load step: execute() calls the script function with the step's number,
 * and the script later calls endStep() to pass the result to the loader. Until then the step stays
 * open.
 */
#include "Game/Session/GameState/LoadStep/GameLoadStepLua.h"

#include "Engine/Script/ScriptClass.h"
#include "Library/Debugging/CError.h"

GameLoadStepLua* GameLoadStepLua::create(int type, int handler)
{
    return new GameLoadStepLua(type, handler);
}

void GameLoadStepLua::execute()
{
    m_handler.call(m_type);
}

void GameLoadStepLua::endStep(const char* message, int code)
{
    if (!m_delegate)
        return;
    // A success also travels as an error object, with code 0, where other steps pass null. The
    // object lives only for the duration of the call.
    Zentik::CError error(0, code);
    error.setMessage(message);
    m_delegate->onStepCompleted(&error, this);
}

static const auto binding = engine::ScriptClass<GameLoadStepLua, Zentik::IGameLoadStep>("Game", "GameLoadStepLua")
                                .function("create", &GameLoadStepLua::create)
                                .method("execute", &GameLoadStepLua::execute)
                                .method("endStep", &GameLoadStepLua::endStep);
static const auto firstNumber = engine::ScriptGlobals("Game").constant("LOADSTEP_LUA", LOADSTEP_LUA);
