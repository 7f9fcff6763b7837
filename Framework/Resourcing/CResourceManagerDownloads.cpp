/*
 * Starts the manager's own downloads, handles their ends and moves on to the next server after a
 * failure. Both startDownload functions describe what is wanted in a DownloadUserData and pass it
 * to send, which drops repeated wishes and gives a request to the downloader. The end arrives in
 * onResourceDownloaded, which reports it under the name and type from that data or sends the same
 * data again with another URL.
 */
#include "Framework/Engine/CEngine.h"
#include "Framework/Resourcing/CResourceManager.h"
#include "Framework/Resourcing/CResourceWebRequest.h"
#include "Framework/Resourcing/DownloadUserData.h"
#include "Library/Debugging/Logging.h"

#include <algorithm>

namespace Zentik
{
namespace
{
// Used for the next server, since the priority of the first request isn't handed on.
constexpr int fallbackPriority = 3;

// The resource may be null for a download by URL alone; onResourceDownloaded() then has no other
// server to turn to.
std::unique_ptr<DownloadUserData> describe(CRemoteResource* resource, const char* name, const char* type)
{
    auto download = std::make_unique<DownloadUserData>();
    download->setName(name);
    download->setType(type);
    download->setRemoteResource(resource);
    return download;
}
}

void CResourceManager::startDownload(CRemoteResource* resource, const char* name, const char* type,
                                     const char* savePath, int priority)
{
    // Ends with a log entry only: no request is made, so no event follows.
    if (!getResourceServerCount())
    {
        getEngine()->getDefaultLogger()->writeLog(LogError, LogCategory::Resource, "No resource server found.");
        return;
    }
    std::unique_ptr<DownloadUserData> download = describe(resource, name, type);
    // The index names the server to ask after a failure. If getFirstServer() gives a preferred
    // one, server 0 is still untried; otherwise it is in use now and 1 follows.
    download->setResourceServerIndex(getPreferServers().empty() ? 1 : 0);
    std::string url;
    getFullRemoteURL(resource, url);
    send(url, std::move(download), savePath ? savePath : "", priority);
}

void CResourceManager::startDownload(const char* url, const char* name, const char* type, const char* savePath,
                                     int priority)
{
    send(url ? url : "", describe(nullptr, name, type), savePath ? savePath : "", priority);
}

/// Whoever asks again for the same hears of the first one's end.
void CResourceManager::send(const std::string& url, std::unique_ptr<DownloadUserData> download,
                            const std::string& savePath, int priority)
{
    const auto [first, last] = m_downloader.getMultiMap().equal_range(url);
    // Same means the same URL, name and type; save path and priority aren't compared. A request
    // that differs in name or type goes to the downloader, which lets it wait for the same URL but
    // tells of its end separately.
    const auto isSame = [&download](const auto& entry)
    {
        // The cast relies on send() being the one place that fills this downloader, always with a
        // DownloadUserData.
        const auto* const other = static_cast<const DownloadUserData*>(entry.second->getDownload());
        return other && other->getName() == download->getName() && other->getType() == download->getType();
    };
    if (std::any_of(first, last, isSame))
        return;
    auto* const request = new CResourceWebRequest;
    request->setCallback(this);
    request->setServiceURL(url.c_str());
    request->setSavePath(savePath);
    request->setPriority(static_cast<uint8_t>(priority));
    request->setDownload(std::move(download));
    m_downloader.startDownload(request);
}

void CResourceManager::onResourceDownloaded(bool success, CResourceWebRequest* request)
{
    std::unique_ptr<DownloadUserData> download;
    // The data is taken out of the request, so that it can move into the next one if another
    // server is tried.
    if (request)
        download.reset(static_cast<DownloadUserData*>(request->takeDownload().release()));
    if (!download)
        return;

    // Read from the request, as storing may have added an extension to the path that was asked
    // for.
    const std::string path = request->getSavePath();
    CRemoteResource* const resource = download->getRemoteResource();
    if (success)
    {
        if (resource)
            resource->onResourceUpdated(download->getWantedResource()->getRemoteVersion());
        onImageResourceDownloaded(path.c_str(), download->getName().c_str(), download->getType().c_str());
        return;
    }

    const uint8_t server = download->getResourceServerIndex();
    // With two servers and none preferred, the first request carries 1. Its failure leads to
    // server 1, carrying 2, and the next failure is reported because 2 >= 2. A download by URL
    // alone is reported at its first failure.
    if (!resource || server >= getResourceServerWithoutPreferCount())
    {
        onImageResourceDownloadFailed(path.c_str(), download->getName().c_str(), download->getType().c_str());
        return;
    }
    download->setResourceServerIndex(static_cast<uint8_t>(server + 1));
    std::string url;
    getFullRemoteURL(resource, url, getResourceServer(server));
    // The downloader has already removed the failed request from its map, so send() doesn't
    // mistake it for one still under way.
    send(url, std::move(download), path, fallbackPriority);
}
}
