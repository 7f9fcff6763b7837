#pragma once

#include "Engine/Script/ScriptHandler.h"
#include "Framework/GameLoad/GameLoader.h"

/// Tells scripts about the progress of their own loader.
class GameLoaderDelegateLua final : public Zentik::GameLoaderDelegate
{
public:
    /// The scripts end it with destroy(), and recognise their loader by the tag. 0 is no function.
    static GameLoaderDelegateLua* create(int endStepHandler, int endProcessHandler, int tag);
    static void destroy(GameLoaderDelegateLua* delegate);

    void endStep(Zentik::GameLoader* loader) override;
    void endProcess(Zentik::GameLoader* loader) override;

private:
    engine::ScriptHandler m_endStep;
    engine::ScriptHandler m_endProcess;
    int m_tag = 0;
};
