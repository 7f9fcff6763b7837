/*
 * Copies the packaged resources into the cache in a worker task while the scheduler polls for the
 * end. onStartStep first gives the preload manager the rules for where each package goes. execute
 * then starts the polling and the copy, and onCheckCopyStatus reports progress, starts the caching
 * after the copy and completes the step when the counts meet. Worker and step share nothing but an
 * atomic flag.
 */
#include "Game/Session/GameState/LoadStep/GameLoadStepCopyBuiltInResources.h"

#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scheduler.h"
#include "Framework/Resourcing/CPreloadResourceManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/Session/Downloads/CQMResourceSettings.h"
#include "Library/Threading/QMThreadPool.h"

#include <algorithm>
#include <iterator>

namespace
{
/// Where the names of shipped packages begin. The first that fits counts.
constexpr std::string_view prefixes[] = {"assets/buildings/",
                                         "assets/decorations/",
                                         "assets/furniture/",
                                         "assets/trees/",
                                         "assets/animals/",
                                         "assets/",
                                         "icon/",
                                         "lua_scripts/"};
constexpr std::string_view settingsFolder = "lua_scripts/lua_conf/";

/// Finds the place of a shipped package in the cache.
class PackagePlaces : public CPreloadItemPathResolver
{
public:
    bool onResolveItemPath(const std::string& name, PreloadItemPathResolveResult& place) override
    {
        // The order of the list decides: "assets/trees/oak.zip" becomes "oak.zip", but would
        // become "trees/oak.zip" if "assets/" stood first. A name that fits no prefix is refused.
        const auto* const prefix = std::find_if(std::begin(prefixes), std::end(prefixes),
                                                [&](std::string_view one) { return name.starts_with(one); });
        if (prefix == std::end(prefixes))
            return false;
        // Only the folder's length is cut off, so this relies on isJsonSetting accepting just
        // names inside settingsFolder. "lua_scripts/lua_conf/a.json" then becomes
        // "settings_conf/a.json", while other scripts go to "scripts/".
        if (CQMResourceSettings::isJsonSetting(name.c_str()))
            place.path = "settings_conf/" + name.substr(settingsFolder.size());
        else
            place.path = (*prefix == "lua_scripts/" ? "scripts/" : "") + name.substr(prefix->size());
        place.extract = *prefix != "icon/" && place.path.find(".zip") != std::string::npos;
        return true;
    }
};

// Deletes itself at the end of Run, so it must be made with new and run only once.
class CopyFilesTask : public Zentik::QMRunnable
{
public:
    explicit CopyFilesTask(std::shared_ptr<std::atomic<bool>> isDone) : QMRunnable(1), m_isDone(std::move(isDone)) {}
    void Run() override
    {
        // The flag is raised only after this returns, since the poll takes it as the sign to start
        // the caching.
        getApp()->getResourceManager()->copyBuiltInResourcesToCache();
        *m_isDone = true;
        delete this;
    }

private:
    std::shared_ptr<std::atomic<bool>> m_isDone;
};

engine::Scheduler* scheduler()
{
    return engine::Director::instance()->getScheduler();
}
}

GameLoadStepCopyBuiltInResources::~GameLoadStepCopyBuiltInResources()
{
    // The scheduler holds a callback into this step and must not call it once it is gone.
    scheduler()->unscheduleAll(this);
}

void GameLoadStepCopyBuiltInResources::onStartStep(int type, int stepCount)
{
    // A local object: the manager can use it only during init.
    PackagePlaces places;
    CPreloadResourceManager::sharedInstance()->init(&places);
    CGameLoadStep::onStartStep(type, stepCount);
}

void GameLoadStepCopyBuiltInResources::execute()
{
    // Each run gets a new flag, so a worker left from an earlier run can't end this one. It must
    // exist before the first poll reads it.
    m_isCopyDone = std::make_shared<std::atomic<bool>>(false);
    scheduler()->schedule({this, &GameLoadStepCopyBuiltInResources::onCheckCopyStatus}, 0);
    // Without workers it is done here: the load must not wait for ever.
    if (!Zentik::QMThreadPool::AddTask(new CopyFilesTask(m_isCopyDone), true))
        (new CopyFilesTask(m_isCopyDone))->Run();
}

void GameLoadStepCopyBuiltInResources::onCheckCopyStatus(float)
{
    CPreloadResourceManager* const packages = CPreloadResourceManager::sharedInstance();
    int done = 0;
    int total = 0;
    packages->getProgress(done, total);
    // One is added to both counts: 0 of 9 shows as 1 of 10, and 9 of 9 as 10 of 10. Without
    // packages nothing is reported.
    if (total > 0)
        getApp()->getEventCenter()->sigUnzippingProgress(done + 1, total + 1);
    if (!*m_isCopyDone)
        return;
    // Each poll after the copy passes here until the counts meet, so startCache has to bear
    // repeated calls.
    packages->startCache();
    if (done < total)
        return;
    // Stops the polling first, so that no later poll completes the step again.
    scheduler()->unscheduleAll(this);
    complete();
}
