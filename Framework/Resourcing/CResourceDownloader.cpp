/*
 * Fetches a URL once for all requests that name it and hands the result to each callback.
 * startDownload files requests in a multimap by URL and sends only the first; the web service
 * proxy reports its end, and finish takes the whole group out, copies the result to the waiting
 * ones and tells them. Waiting requests belong to the downloader, those sent don't. The mutex
 * guards the map and isn't held while callbacks run.
 */
#include "Framework/Resourcing/CResourceDownloader.h"

#include "Engine/Platform/Log.h"
#include "Framework/Engine/CEngine.h"
#include "Framework/Resourcing/CResourceWebRequest.h"
#include "Library/Debugging/CError.h"
#include "Library/Net/HTTP/CWebServiceProxy.h"

namespace Zentik
{
namespace
{
void tell(bool success, CResourceWebRequest* request)
{
    if (IResourceDownloaderCallback* const callback = request->getCallback())
        callback->onResourceDownloaded(success, request);
}

/// A picture may have got an extension.
bool isStoredAt(const std::string& wanted, const std::string& stored)
{
    // For "a/pic", both "a/pic" and "a/pic.png" match, but "a/pic2.png" doesn't, because of the
    // dot.
    return stored == wanted || stored.starts_with(wanted + ".");
}

// The path is copied too, so that a waiting request names the file as it was really stored, with
// its extension.
void copyResult(const CResourceWebRequest& from, CResourceWebRequest& to)
{
    to.setSavePath(from.getSavePath());
    to.setIsSuccessedOnWriteToDisk(from.getIsSuccessedOnWriteToDisk());
    if (const CError* const error = from.getError())
        to.setError(error->getCategory(), error->getErrorCode(), error->getMessage());
}
}

// The client deletes those that are on their way.
CResourceDownloader::~CResourceDownloader()
{
    // A multimap keeps equal keys in the order of insertion, so lower_bound finds the one that was
    // sent. Of three requests for one URL the second and third are deleted here. Those without a
    // URL were all sent and are passed over.
    for (auto entry = m_requests.begin(); entry != m_requests.end(); ++entry)
        if (!entry->first.empty() && entry != m_requests.lower_bound(entry->first))
            delete entry->second;
}

void CResourceDownloader::startDownload(CResourceWebRequest* request)
{
    if (!request)
    {
        engine::reportAssertion("Framework/Resourcing/ResourceDownloader", "startDownload", __LINE__);
        return;
    }
    request->setDelegate(this);
    const std::string& url = request->getServiceURL();
    bool isFirst = false;
    {
        // Looking and inserting share one lock; otherwise two threads could both find the URL free
        // and send it twice.
        const QMMutexKeeper keeper(m_mutex);
        isFirst = url.empty() || !m_requests.contains(url);
        m_requests.emplace(url, request);
    }
    // Sent after the lock is released, so that an end reported at once can enter takeWaiting().
    if (isFirst)
        download(request);
}

bool CResourceDownloader::isInDownloading(const std::string& url)
{
    if (url.empty())
        engine::reportAssertion("Framework/Resourcing/ResourceDownloader", "isInDownloading", __LINE__);
    const QMMutexKeeper keeper(m_mutex);
    return m_requests.contains(url);
}

void CResourceDownloader::download(CResourceWebRequest* request)
{
    if (request)
        getEngine()->getWebServiceProxy()->send(request);
}

void CResourceDownloader::onWebRequestSuccessed(CWebRequestBase* request)
{
    auto* const download = static_cast<CResourceWebRequest*>(request);
    // A transfer that went well still fails here if its file couldn't be written.
    finish(download->getIsSuccessedOnWriteToDisk(), download);
}

// The client has used up all retries by now.
void CResourceDownloader::onWebRequestFailed(CWebRequestBase* request)
{
    finish(false, static_cast<CResourceWebRequest*>(request));
}

std::vector<CResourceWebRequest*> CResourceDownloader::takeWaiting(CResourceWebRequest* request)
{
    const QMMutexKeeper keeper(m_mutex);
    std::vector<CResourceWebRequest*> waiting;
    const auto [begin, end] = m_requests.equal_range(request->getServiceURL());
    for (auto entry = begin; entry != end;)
    {
        const bool isOther = entry->second != request;
        // Requests without a URL share the empty key but have nothing in common, so only the
        // finished one is removed.
        if (isOther && entry->first.empty())
        {
            ++entry;
            continue;
        }
        if (isOther)
            waiting.push_back(entry->second);
        entry = m_requests.erase(entry);
    }
    return waiting;
}

void CResourceDownloader::finish(bool success, CResourceWebRequest* request)
{
    // Owns the waiting requests from here on and deletes them when the function ends, after their
    // callbacks have run.
    std::vector<std::unique_ptr<CResourceWebRequest>> waiting;
    for (CResourceWebRequest* const other : takeWaiting(request))
    {
        // The file lies elsewhere than this one wants it, so it is fetched again. The group has
        // left the map, so the first such request is sent and later ones wait behind it. After a
        // failure all share the result, whatever their paths.
        if (success && !isStoredAt(other->getSavePath(), request->getSavePath()))
        {
            startDownload(other);
            continue;
        }
        copyResult(*request, *other);
        waiting.emplace_back(other);
    }

    // A callback may destroy the downloader, and then there is nobody left to tell.
    const std::weak_ptr<const void> life = getLife();
    tell(success, request);
    // Asked again before each call, since any of the callbacks may have destroyed the downloader.
    for (const std::unique_ptr<CResourceWebRequest>& other : waiting)
        if (!life.expired())
            tell(success, other.get());
}
}
