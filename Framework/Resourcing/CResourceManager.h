#pragma once

#include "Framework/Resourcing/CLocalResourceManager.h"
#include "Framework/Resourcing/CRemoteResourceManager.h"
#include "Framework/Resourcing/CResourceDownloader.h"

#include <memory>
#include <mutex>
#include <string>

namespace Zentik
{
class DownloadUserData;

/// Gives the path of a resource, or fetches it first. Paths that functions return last until the end of the frame.
class CResourceManager : public CLocalResourceManager, public CRemoteResourceManager, public IResourceDownloaderCallback
{
public:
    void dump() override;

    /// The path of a picture by URL, or null after its download has begun; the event centre tells of the end.
    virtual const char* loadImage(const char* url, const char* name, const char* type, int priority);
    virtual void onLogDownloadRequestToRUM(CResourceWebRequest*) {}
    void onResourceDownloaded(bool success, CResourceWebRequest* request) override;
    virtual void onImageResourceDownloaded(const char* path, const char* name, const char* type);
    virtual void onImageResourceDownloadFailed(const char* path, const char* name, const char* type);
    /// Whether an empty folder counts as missing.
    virtual bool getCheckContentsOfFolder() const { return m_checkContentsOfFolder; }
    virtual void setCheckContentsOfFolder(bool checks) { m_checkContentsOfFolder = checks; }

    /// Where a resource is stored. Leaves the text as it is for one without a local path.
    void getFullLocalPath(const CRemoteResource* resource, std::string& out) const;
    /// Where its archive is stored before it is unpacked.
    void getZipFullLocalPath(const CRemoteResource* resource, std::string& out) const;
    void getFullRemoteURL(const CRemoteResource* resource, std::string& out, const char* server) const;
    /// On the first server.
    void getFullRemoteURL(const CRemoteResource* resource, std::string& out) const;

    /// Whether there is no current copy. The path tells where it looked last.
    bool isNeedDownload(const CRemoteResource* resource, std::string& path) const;
    static bool underVersionControl(const CRemoteResource* resource);

    /// The path of a current copy, or null after its download has begun.
    const char* loadResource(CRemoteResource* resource, const char* name, const char* type, int priority);
    void startDownload(CRemoteResource* resource, const char* name, const char* type, const char* savePath,
                       int priority);
    void startDownload(const char* url, const char* name, const char* type, const char* savePath, int priority);

    /// False for an empty path, and for one that begins in the resource cache but leads out of it: names may come from
    /// servers.
    bool isPlaceForFiles(const std::string& path) const;
    /// Where downloads wait until they are whole. The first call also finishes what an earlier run was storing when it
    /// was killed, so it comes before the files are used. Any thread.
    std::string getArrivalsFolder() const;

private:
    bool findCopy(const CRemoteResource* resource, std::string& path) const;
    /// A weighted one if there is any.
    const char* getFirstServer() const;
    void send(const std::string& url, std::unique_ptr<DownloadUserData> download, const std::string& savePath,
              int priority);

    CResourceDownloaderPro m_downloader;
    bool m_checkContentsOfFolder = true;
    mutable std::once_flag m_arrivalsCleared;
};
}
