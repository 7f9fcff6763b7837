#pragma once

#include "Library/Threading/QMMutex.h"
#include "Library/Threading/QMRunnable.h"

#include <atomic>
#include <map>
#include <string>

/// Where a shipped package belongs, below the resource cache, and whether it is unpacked there.
struct PreloadItemPathResolveResult
{
    std::string path;
    bool extract = false;
};

/// One shipped package.
struct PreloadItem
{
    std::string name;
    std::string version;
    bool wanted = false; ///< the server offers the same version
    PreloadItemPathResolveResult place{};
};

/// Says where a shipped package belongs in the cache.
class CPreloadItemPathResolver
{
public:
    virtual ~CPreloadItemPathResolver() = default;
    /// False when it doesn't know; then the package is unpacked under its own name.
    virtual bool onResolveItemPath(const std::string& name, PreloadItemPathResolveResult& result) = 0;
};

/// Copies packages that ship with the application into the cache while the game loads, so that a fresh installation
/// needn't download them.
class CPreloadResourceManager
{
public:
    /// The one of the game.
    static CPreloadResourceManager* sharedInstance();

    /// Only the first call counts. The resolver is asked at once and may go then.
    void init(CPreloadItemPathResolver* resolver);
    /// Begins to copy. Only the first call counts, too.
    void startCache();
    void getProgress(int& processed, int& total) const;
    /// Called every frame while the game loads. Takes over what is there by now.
    void update(float dt);

private:
    friend class CacheTask;
    using Items = std::map<std::string, PreloadItem>;

    void loadPreloads(CPreloadItemPathResolver* resolver);
    void loadPreloadVersions();
    static bool loadVersionList(const std::string& path, Items& items);
    void doPreload();
    static bool copyPackage(const PreloadItem& item);
    bool shouldCache(const PreloadItem& item);
    static std::string addVersion(const std::string& name, const std::string& version);
    void savePreloadList();

    Zentik::QMMutex m_mutex; ///< guards the three lists
    Items m_items;
    Items m_done;       ///< in the cache, as remembered between runs
    Items m_justCached; ///< not yet taken over by the main thread
    std::atomic<int> m_processed = 0;
    int m_total = 0;
    bool m_initialised = false;
    bool m_isStarted = false;
    bool m_isSaved = true;
};

/// Copies the shipped packages on a worker thread.
class CacheTask : public Zentik::QMRunnable
{
public:
    explicit CacheTask(CPreloadResourceManager* manager) : QMRunnable(1), m_manager(manager) {}
    void Run() override;

private:
    CPreloadResourceManager* m_manager;
};
