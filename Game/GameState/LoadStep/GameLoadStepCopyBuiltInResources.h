/*
 * Pairs a load step with a worker task, so that files can be copied on another thread. The task
 * points to its step, and the flag behind markCopyDone() is the state that the two threads share.
 * Among the prefixes the narrower folders stand before "assets/": were it first, "assets/trees/a"
 * would fit it and never reach "assets/trees/".
 */
#pragma once

#include "Engine/Base/Object.h"
#include "Framework/Resourcing/CPreloadResourceManager.h"
#include "Game/GameState/Loader/CGameLoadStep.h"

#include <atomic>

/// Copies the packaged resources into the cache.
class GameLoadStepCopyBuiltInResources : public CGameLoadStep, public engine::Object, public CPreloadItemPathResolver
{
public:
    GameLoadStepCopyBuiltInResources() : CGameLoadStep(LOADSTEP_CopyBuiltInResources) {}

    void execute() override;
    void onStartStep(int type, int stepCount) override;

    /// Called by the worker.
    void markCopyDone() { m_isCopyDone = true; }
    bool onResolveItemPath(const std::string& path, PreloadItemPathResolveResult& result) override;

protected:
    void onCheckCopyStatus(float);

    /// Where the names of shipped packages begin. The first that fits counts.
    static constexpr const char* prefixes[] = {"assets/buildings/",
                                               "assets/decorations/",
                                               "assets/furniture/",
                                               "assets/trees/",
                                               "assets/animals/",
                                               "assets/",
                                               "icon/",
                                               "lua_scripts/"};

private:
    // Atomic because the worker may set it while another thread reads it; with a plain bool that
    // would be a data race.
    std::atomic<bool> m_isCopyDone = false;
};

/// Copies them on a worker thread.
class CopyFilesTask : public Zentik::QMRunnable
{
public:
    explicit CopyFilesTask(GameLoadStepCopyBuiltInResources* step) : QMRunnable(1), m_step(step) {}
    void Run() override;

protected:
    // A plain pointer that doesn't keep the step alive, so the step must outlast the task.
    GameLoadStepCopyBuiltInResources* m_step;
};
