/*
 * Passes the loader's events on to two script functions. Both get the tag given at creation, so
 * one function can serve several loaders and tell them apart.
 */
#include "Game/Session/GameState/Loader/GameLoaderDelegateLua.h"

#include "Engine/Base/Values.h"
#include "Engine/Script/ScriptClass.h"

GameLoaderDelegateLua* GameLoaderDelegateLua::create(int endStepHandler, int endProcessHandler, int tag)
{
    auto* const delegate = new GameLoaderDelegateLua;
    delegate->m_endStep.reset(endStepHandler);
    delegate->m_endProcess.reset(endProcessHandler);
    delegate->m_tag = tag;
    return delegate;
}

// The counterpart of create(), which returns a plain owning pointer; the script must not use the
// delegate afterwards.
void GameLoaderDelegateLua::destroy(GameLoaderDelegateLua* delegate)
{
    delete delegate;
}

void GameLoaderDelegateLua::endStep(Zentik::GameLoader* loader)
{
    if (!loader)
        return;
    Zentik::IGameLoadStep* const step = loader->getCurrentStep();
    // With no current step the number is -1: a delegate with tag 7 then calls the function with 7
    // and -1.
    m_endStep.call({engine::Integer::create(m_tag), engine::Integer::create(step ? step->getType() : -1)});
}

void GameLoaderDelegateLua::endProcess(Zentik::GameLoader* loader)
{
    if (loader)
        m_endProcess.call(m_tag);
}

// The classes are registered as a side effect of initialising this static object.
static const auto binding =
    engine::ScriptClass<GameLoaderDelegateLua, Zentik::GameLoaderDelegate>("Game", "GameLoaderDelegateLua")
        .function("create", &GameLoaderDelegateLua::create)
        .function("destroy", &GameLoaderDelegateLua::destroy);
