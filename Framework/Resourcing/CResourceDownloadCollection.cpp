/*
 * Downloads a set of resources with a bounded number of requests under way and counts how they
 * end. addResource fills the set, startDownload copies it into a sorted waiting list and starts
 * the first requests, and results come back through onResourceDownloaded. That either asks the
 * next server for the same resource or calls finish, which starts a waiting one and tells the
 * delegate. m_pending decides whether a result still counts, so one that arrives after clear()
 * changes no counter.
 */
#include "Framework/Resourcing/CResourceDownloadCollection.h"

#include "Engine/Platform/Log.h"
#include "Framework/Engine/CEngine.h"
#include "Framework/Resourcing/CResourceManager.h"
#include "Framework/Resourcing/CResourceWebRequest.h"
#include "Framework/Resourcing/ResourceDownloadUserData.h"

#include <algorithm>
#include <cstring>
#include <limits>

namespace Zentik
{
namespace
{
/// The workers refuse what their queue can't take.
constexpr int mostAtOnce = 128;
}

bool CResourceDownloadCollection::addResource(CRemoteResource* resource, bool canBeIgnore)
{
    // Null counts as nothing to do, so callers see false only where the remote path is missing.
    if (!resource)
        return true;
    if (!resource->getRemotePath())
        return false;
    std::string path;
    if (!getEngine()->getResourceManager()->isNeedDownload(resource, path))
        return true;
    resource->setCanBeIgnore(canBeIgnore);
    m_resources.insert(resource);
    // The sum stops at the largest unsigned value and doesn't wrap: at 4294967000, a file of 1000
    // bytes adds only 295.
    m_totalSize += std::min(resource->getFileSize(), std::numeric_limits<unsigned>::max() - m_totalSize);
    return true;
}

void CResourceDownloadCollection::startDownload()
{
    if (!getEngine()->getResourceManager()->getResourceServerCount())
        engine::reportAssertion("Framework/Resourcing/ResourceDownloadCollection", "startDownload", __LINE__);
    if (m_resources.empty())
    {
        if (m_delegate)
            m_delegate->onAllResourceDownloadCompleted(this);
        return;
    }

    m_downloaded = 0;
    // m_resources stays whole for getTotalCount(), while this copy shrinks with each finished
    // resource.
    m_pending = m_resources;
    m_waiting.assign(m_resources.begin(), m_resources.end());
    // In the same order each time, wherever they lie in memory.
    std::sort(m_waiting.begin(), m_waiting.end(),
              [](const CRemoteResource* a, const CRemoteResource* b)
              { return std::strcmp(a->getRemotePath(), b->getRemotePath()) < 0; });
    // With 200 resources, 128 start here and 72 wait until finish() calls startNext() for them.
    // With fewer than 128, the surplus calls find the list empty and return.
    for (int i = 0; i < mostAtOnce; ++i)
        startNext();
}

void CResourceDownloadCollection::startNext()
{
    if (m_waiting.empty())
        return;
    // Taken from the back, which is cheap for a vector, so the paths start in descending order.
    CRemoteResource* const resource = m_waiting.back();
    m_waiting.pop_back();
    const CResourceManager* const manager = getEngine()->getResourceManager();
    const char* const server = manager->getPreferResourceServer();
    // The number is the index of the server to ask after this one. A preferred server stands
    // outside that count, so 0 comes next; without one, server 0 is used up here and 1 comes next.
    m_downloader.startDownload(server ? createRequest(resource, server, 0)
                                      : createRequest(resource, manager->getResourceServer(0), 1));
}

CResourceWebRequest* CResourceDownloadCollection::createRequest(CRemoteResource* resource, const char* server,
                                                                uint8_t serverIndex)
{
    const CResourceManager* const manager = getEngine()->getResourceManager();
    std::string url;
    manager->getFullRemoteURL(resource, url, server);
    std::string path;
    const bool isZip =
        resource->getResourceType() == ResourceTypeZip || resource->getResourceType() == ResourceTypeNeighborZip;
    // An archive is saved beside its final place, under the name with .zip. Other types are saved
    // under their local path itself.
    if (isZip)
        manager->getZipFullLocalPath(resource, path);
    else
        manager->getFullLocalPath(resource, path);

    auto data = std::make_unique<ResourceDownloadUserData>();
    data->setRemoteResource(resource);
    data->setResourceServerIndex(serverIndex);

    // A bare pointer, because startDownload() of the downloader takes the request over.
    auto* const request = new CResourceWebRequest;
    request->setPriority(static_cast<uint8_t>(m_priority));
    request->setServiceURL(url.c_str());
    request->setSavePath(path);
    request->setCallback(this);
    request->setRetryCount(manager->getRetryCount());
    request->setDownload(std::move(data));
    return request;
}

void CResourceDownloadCollection::onResourceDownloaded(bool success, CResourceWebRequest* request)
{
    const ResourceDownloadUserData* const data = request->getDownload();
    if (!data)
        return;
    const CResourceManager* const manager = getEngine()->getResourceManager();
    CRemoteResource* const resource = data->getRemoteResource();
    const uint8_t server = data->getResourceServerIndex();
    // The batch may have been cleared meanwhile.
    const bool isWanted = m_pending.contains(resource);
    // With three servers and none preferred, the first request carries 1. Failures lead to server
    // 1 (carrying 2) and server 2 (carrying 3), and then 3 < 3 ends it. The resource stays in
    // m_pending all the while, so it is counted once, at the end.
    if (!success && isWanted && server < manager->getResourceServerWithoutPreferCount())
    {
        m_downloader.startDownload(
            createRequest(resource, manager->getResourceServer(server), static_cast<uint8_t>(server + 1)));
        return;
    }
    // Done even for a batch that was cleared, since the file has been stored by now. The version
    // is the one that the request's own data asked for.
    if (success)
        resource->onResourceUpdated(data->getWantedResource()->getRemoteVersion());
    if (isWanted)
        finish(success, resource, request);
}

// A delegate may clear or destroy the batch or begin the next one, so nothing follows the last call.
void CResourceDownloadCollection::finish(bool success, CRemoteResource* resource, CResourceWebRequest* request)
{
    // Members are brought up to date and the free place is filled before the delegate is called,
    // because afterwards this object may be gone.
    m_pending.erase(resource);
    startNext();
    ++m_downloaded;
    if (!success)
        ++(resource->getCanBeIgnore() ? m_failedOnCanBeIgnore : m_failedOnRequire);
    // The downloader is a member, so its life ends with the batch, and the local pointer can still
    // be asked when the batch can't.
    const std::weak_ptr<const void> life = m_downloader.getLife();
    if (m_delegate)
        m_delegate->onOneResourceDownloadCompleted(success, resource, request);
    // The life is checked first, as the other conditions read members. After a clear() in the
    // delegate both counts are 0 and would be equal, so m_downloaded must also be more than 0.
    if (!life.expired() && m_delegate && m_downloaded && m_downloaded == getTotalCount())
        m_delegate->onAllResourceDownloadCompleted(this);
}

// Requests under way aren't stopped. With m_pending empty, their failures lead to no other server
// and their ends aren't passed to the delegate. The delegate and the priority stay as they are.
void CResourceDownloadCollection::clear()
{
    m_resources.clear();
    m_pending.clear();
    m_waiting.clear();
    m_downloaded = 0;
    m_failedOnRequire = 0;
    m_failedOnCanBeIgnore = 0;
    m_totalSize = 0;
}
}
