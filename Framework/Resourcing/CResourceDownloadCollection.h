#pragma once

#include "Framework/Resourcing/CResourceDownloader.h"

#include <cstdint>
#include <unordered_set>
#include <vector>

namespace Zentik
{
class CRemoteResource;
class CResourceDownloadCollection;

/// Is told of each finished resource and of the whole batch.
class IResourceDownloadCollectionDelegate
{
public:
    virtual ~IResourceDownloadCollectionDelegate() = default;
    virtual void onOneResourceDownloadCompleted(bool success, CRemoteResource* resource,
                                                CResourceWebRequest* request) = 0;
    virtual void onAllResourceDownloadCompleted(CResourceDownloadCollection* collection) = 0;
};

/// A batch of downloads that falls back from server to server. It may be used again after clear().
class CResourceDownloadCollection : public IResourceDownloaderCallback
{
public:
    explicit CResourceDownloadCollection(IResourceDownloadCollectionDelegate* delegate) : m_delegate(delegate) {}
    virtual ~CResourceDownloadCollection() = default;

    void onResourceDownloaded(bool success, CResourceWebRequest* request) override;

    /// The class of workers for its requests.
    virtual int getPriority() const { return m_priority; }
    virtual void setPriority(int priority) { m_priority = priority; }
    /// Not owned.
    virtual IResourceDownloadCollectionDelegate* getDelegate() const { return m_delegate; }
    virtual void setDelegate(IResourceDownloadCollectionDelegate* delegate) { m_delegate = delegate; }
    /// Expected bytes of all that was added.
    virtual unsigned getTotalSize() const { return m_totalSize; }
    virtual void setTotalSize(unsigned bytes) { m_totalSize = bytes; }

    /// Takes in what isn't up to date, once. False for a resource without a remote path.
    bool addResource(CRemoteResource* resource, bool canBeIgnore);
    /// A batch without resources is complete at once.
    void startDownload();
    CResourceWebRequest* createRequest(CRemoteResource* resource, const char* server, uint8_t serverIndex);
    void clear();

    int getTotalCount() const { return static_cast<int>(m_resources.size()); }
    /// Finished, well or not.
    int getDownloaded() const { return m_downloaded; }
    int getFailedOnRequire() const { return m_failedOnRequire; }
    int getFailedOnCanBeIgnore() const { return m_failedOnCanBeIgnore; }
    void dump() const {}

private:
    void startNext();
    void finish(bool success, CRemoteResource* resource, CResourceWebRequest* request);

    std::unordered_set<CRemoteResource*> m_resources; ///< of the table, which keeps them
    std::unordered_set<CRemoteResource*> m_pending;   ///< not finished yet
    std::vector<CRemoteResource*> m_waiting;          ///< not even started
    CResourceDownloaderPro m_downloader;
    int m_downloaded = 0;
    int m_failedOnRequire = 0;
    int m_failedOnCanBeIgnore = 0;
    int m_priority = 3;
    IResourceDownloadCollectionDelegate* m_delegate;
    unsigned m_totalSize = 0;
};
}
