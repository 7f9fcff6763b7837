/*
 * Reads the list of packages shipped with the application, copies or unpacks the wanted ones into
 * the resource cache on a pool thread, and makes their versions the local ones. Control runs from
 * init to startCache, which hands one task to the pool, and then through update once a frame. The
 * worker passes finished packages over in m_justCached under the mutex and sets no resource
 * version itself. When the counter has reached the total, update writes the done list and the
 * table's local versions.
 */
#include "Framework/Resourcing/CPreloadResourceManager.h"

#include "Engine/Base/Object.h"
#include "Engine/Files/Files.h"
#include "Framework/Configuration/CConfigurationManager.h"
#include "Framework/Engine/CEngine.h"
#include "Framework/Resourcing/CResourceManager.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Framework/Serialize/DataRange.h"
#include "Library/Debugging/Logging.h"
#include "Library/Files/IFileManager.h"
#include "Library/Files/Path.h"
#include "Library/Threading/QMThreadPool.h"
#include "Library/Util/Lasting.h"
#include "Library/Util/Text.h"

#include <rapidjson/stringbuffer.h>
#include <rapidjson/writer.h>

using namespace Zentik;

namespace
{
constexpr const char* packageList = "config/preload_list.json";
constexpr const char* packageFolder = "config/preload_packages/";

constinit Lasting<CPreloadResourceManager> shared;

/// Which packages are in the cache, as remembered between runs.
std::string getDoneListPath()
{
    return getEngine()->getConfigurationManager()->getCacheRootPath() + "/file_preloaded.json";
}
}

CPreloadResourceManager* CPreloadResourceManager::sharedInstance()
{
    return shared.get();
}

void CPreloadResourceManager::init(CPreloadItemPathResolver* resolver)
{
    if (m_initialised)
        return;
    loadPreloads(resolver);
    loadPreloadVersions();
    m_initialised = true;
}

// The server's versions must be in the table before this runs, because wanted is decided only
// here. A listed version must be a bare tag such as "_3f9a", as getRemoteVersion returns.
void CPreloadResourceManager::loadPreloads(CPreloadItemPathResolver* resolver)
{
    loadVersionList(packageList, m_items);
    m_total = static_cast<int>(m_items.size());
    for (auto& [name, item] : m_items)
    {
        const CRemoteResource* const resource = getEngine()->getResourceManager()->getRemoteResource(name.c_str());
        item.wanted = resource && isStringEqual(resource->getRemoteVersion(), item.version.c_str());
        if (!resolver || !resolver->onResolveItemPath(name, item.place))
            item.place = {name, true};
    }
}

void CPreloadResourceManager::loadPreloadVersions()
{
    loadVersionList(getDoneListPath(), m_done);
}

// A file that is missing, empty or no JSON dictionary leaves the map as it was, and both callers
// go on with that. An empty shipped list makes the total zero; an empty done list makes each
// wanted package be copied again.
bool CPreloadResourceManager::loadVersionList(const std::string& path, Items& items)
{
    std::string text;
    if (!engine::Files::read(path, text) || text.empty())
        return false;
    CJSONReader reader;
    if (!reader.parse(text.data(), text.size()))
        return false;
    IDataObject* const root = reader.getRootDataObject();
    if (!root->isDictionary())
    {
        getEngine()->getDefaultLogger()->writeLog(LogInfo, LogCategory::Resource, "Preload reousce version is empty.");
        return false;
    }
    for (const auto [name, version] : DataMembers(root))
        items[name] = {name, version->getString()};
    return !items.empty();
}

void CPreloadResourceManager::startCache()
{
    // With a total of zero the flag stays unset, so a call before init doesn't use up the one
    // start.
    if (!m_total || std::exchange(m_isStarted, true))
        return;
    // What can't be copied now is downloaded. Nobody must wait for it.
    if (!QMThreadPool::AddTask(new CacheTask(this)))
        m_processed = m_total;
}

void CacheTask::Run()
{
    {
        const engine::AutoreleasePool pool;
        m_manager->doPreload();
    }
    delete this;
}

void CPreloadResourceManager::doPreload()
{
    Items items;
    {
        const QMMutexKeeper keeper(m_mutex);
        // Taking the list out lets the copying below run without the mutex, for which update would
        // otherwise wait.
        items.swap(m_items);
    }
    for (const auto& [name, item] : items)
    {
        // The game may go on with the pool started again, and nobody must wait for the rest.
        if (QMThreadPool::isStopped())
        {
            m_processed = m_total;
            return;
        }
        if (item.wanted && shouldCache(item) && copyPackage(item))
        {
            const QMMutexKeeper keeper(m_mutex);
            m_justCached[name] = item;
        }
        // Skipped and failed packages count as well, since m_total includes them; else the
        // progress would stop short of it.
        ++m_processed;
    }
}

bool CPreloadResourceManager::shouldCache(const PreloadItem& item)
{
    const QMMutexKeeper keeper(m_mutex);
    const auto done = m_done.find(item.name);
    return done == m_done.end() || done->second.version != item.version;
}

bool CPreloadResourceManager::copyPackage(const PreloadItem& item)
{
    if (item.place.path.empty() || item.name.empty())
        return false;

    IFileManager* const files = getEngine()->getFileManager();
    // "ui/shop.zip" with version "_3f9a" is read from "config/preload_packages/ui/shop_3f9a.zip".
    const std::string source = packageFolder + addVersion(item.name, item.version);
    const std::string target = getEngine()->getResourceManager()->getCacheRootPath() + "/" + item.place.path;
    const std::string folder = parentFolder(target);
    files->createDirectoryAtPath(folder.c_str());
    return item.place.extract ? files->unzip(source, folder.c_str(), true)
                              : files->copyItemAtPath(source.c_str(), target.c_str());
}

std::string CPreloadResourceManager::addVersion(const std::string& name, const std::string& version)
{
    // The first dot counts here, so "a.b.zip" with "_1" becomes "a_1.b.zip". A name without a dot
    // stays as it is.
    const size_t dot = name.find('.');
    return dot == name.npos ? name : std::string(name).insert(dot, version);
}

void CPreloadResourceManager::update(float)
{
    if (!m_total)
        return;
    // Read before the swap below. The worker stores a package before it raises the counter, so a
    // full count means that the last package is in this swap; in the reverse order it could miss
    // the save.
    const bool isFinished = m_processed == m_total;
    Items fresh;
    {
        const QMMutexKeeper keeper(m_mutex);
        fresh.swap(m_justCached);
        for (const auto& [name, item] : fresh)
            m_done[name] = item;
    }
    for (const auto& [name, item] : fresh)
        if (CRemoteResource* const resource = getEngine()->getResourceManager()->getRemoteResource(name.c_str()))
            resource->setLocalVersion(item.version.c_str());

    // The flag starts true, so a run that copies nothing writes nothing. Once a package arrives it
    // stays false until the count is full and the lists are written.
    m_isSaved = m_isSaved && fresh.empty();
    if (isFinished && !m_isSaved)
        savePreloadList();
}

void CPreloadResourceManager::savePreloadList()
{
    rapidjson::StringBuffer text;
    rapidjson::Writer writer(text);
    writer.StartObject();
    // Needs no mutex: after init only update, which calls this, changes m_done, and the worker
    // just reads it.
    for (const auto& [name, item] : m_done)
    {
        writer.Key(name.c_str());
        writer.String(item.version.c_str());
    }
    writer.EndObject();
    getEngine()->getFileManager()->writeToFile(getDoneListPath().c_str(), text.GetString(), text.GetSize());
    getEngine()->getResourceManager()->saveLocalVersionInfo();
    m_isSaved = true;
}

void CPreloadResourceManager::getProgress(int& processed, int& total) const
{
    processed = m_processed;
    total = m_total;
}
