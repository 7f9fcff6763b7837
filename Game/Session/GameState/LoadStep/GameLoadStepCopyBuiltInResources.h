#pragma once

#include "Game/Session/GameState/Loader/CGameLoadStep.h"

#include <atomic>
#include <memory>

/// Brings the packaged resources into the cache.
class GameLoadStepCopyBuiltInResources : public CGameLoadStep
{
public:
    GameLoadStepCopyBuiltInResources() : CGameLoadStep(LOADSTEP_CopyBuiltInResources) {}
    ~GameLoadStepCopyBuiltInResources() override;

    void execute() override;
    void onStartStep(int type, int stepCount) override;

private:
    void onCheckCopyStatus(float);

    std::shared_ptr<std::atomic<bool>> m_isCopyDone; ///< set by the worker, which may outlive the step
};
