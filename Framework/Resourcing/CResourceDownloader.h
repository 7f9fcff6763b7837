#pragma once

#include "Engine/Base/Object.h"
#include "Library/Net/HTTP/IWebRequestDelegate.h"
#include "Library/Threading/QMMutex.h"

#include <map>
#include <string>
#include <vector>

namespace Zentik
{
class CResourceWebRequest;

/// Is told how a download ended. What couldn't be stored is a failure, too.
class IResourceDownloaderCallback
{
public:
    virtual void onResourceDownloaded(bool success, CResourceWebRequest* request) = 0;

protected:
    ~IResourceDownloaderCallback() = default;
};

/// Sends each download once, and tells everyone who waits for it.
class CResourceDownloader : public engine::Object, public IWebRequestDelegate
{
public:
    ~CResourceDownloader() override;

    void onWebRequestSuccessed(CWebRequestBase* request) override;
    void onWebRequestFailed(CWebRequestBase* request) override;
    virtual void download(CResourceWebRequest* request);

    /// Takes over the request. Its callback is told of the end, even when another request fetches the same URL.
    void startDownload(CResourceWebRequest* request);
    bool isInDownloading(const std::string& url);

    /// The requests for every URL that is being fetched; the first of each is on its way, the others wait for it.
    /// Those without a URL wait for nobody.
    using Requests = std::multimap<std::string, CResourceWebRequest*>;
    const Requests& getMultiMap() const { return m_requests; }

private:
    void finish(bool success, CResourceWebRequest* request);
    std::vector<CResourceWebRequest*> takeWaiting(CResourceWebRequest* request);

    Requests m_requests;
    QMMutex m_mutex;
};

/// The downloader that batches and the resource manager own.
class CResourceDownloaderPro : public CResourceDownloader
{
};
}
