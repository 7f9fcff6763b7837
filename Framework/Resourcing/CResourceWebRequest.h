#pragma once

#include "Library/Net/HTTP/CWebRequestBase.h"

#include <memory>
#include <string>

namespace Zentik
{
class CRemoteResource;
class IResourceDownloaderCallback;
class ResourceDownloadUserData;

/// Downloads one resource to a file, then checks, stores and unpacks it on the worker thread. Until all is well, what
/// was there before stays. Scripts are stored only when the version table names the digest of what has arrived.
class CResourceWebRequest : public CWebRequestBase
{
public:
    CResourceWebRequest();
    ~CResourceWebRequest() override;

    bool receive(const char* bytes, size_t length) override;
    size_t getResponseSize() const override { return m_responseSize; }
    /// Forgets what has arrived so far.
    void dropResponse();

    void preRetry() override;
    void onRetrySuccess() override;
    /// Retries after which more has arrived than ever before are not counted.
    bool canRetry() override;
    QMHttpTask* createTask(bool async) override;
    void postSuccess() override;
    void logToRUM() override;

    /// Null for none.
    ResourceDownloadUserData* getDownload() const { return m_download.get(); }
    void setDownload(std::unique_ptr<ResourceDownloadUserData> download);
    std::unique_ptr<ResourceDownloadUserData> takeDownload();

    /// Told of the end by the downloader. Not owned.
    virtual IResourceDownloaderCallback* getCallback() const { return m_callback; }
    virtual void setCallback(IResourceDownloaderCallback* callback) { m_callback = callback; }
    /// A picture saved without extension gets that of its content type.
    virtual const std::string& getSavePath() const { return m_savePath; }
    virtual void setSavePath(const std::string& path) { m_savePath = path; }
    virtual int getPreferServerIndex() const { return m_preferServerIndex; }
    virtual void setPreferServerIndex(int index) { m_preferServerIndex = index; }
    /// Whether what arrived could also be stored and unpacked.
    virtual bool getIsSuccessedOnWriteToDisk() const { return m_writeSucceeded; }
    virtual void setIsSuccessedOnWriteToDisk(bool succeeded) { m_writeSucceeded = succeeded; }
    /// For the monitoring.
    virtual const std::string& getExtraInfo() const { return m_extraInfo; }
    virtual void setExtraInfo(const std::string& info) { m_extraInfo = info; }

private:
    struct Arrival;
    Arrival& arrival();
    const CRemoteResource* getWantedResource() const;
    /// A picture that only has a URL, which players, other servers or advertisements name.
    bool isForeignPicture() const;
    bool isIntact(const std::string& digest);
    bool isUsable();
    void addPictureExtension();
    bool store();

    std::string describe() const;

    std::unique_ptr<ResourceDownloadUserData> m_download;
    std::unique_ptr<Arrival> m_arrival; ///< until it is stored
    size_t m_responseSize = 0;
    size_t m_longestResponse = 0;   ///< of all attempts
    unsigned m_lastUsefulRetry = 0; ///< the last one that brought more than all before it
    bool m_isVouchedFor = false;    ///< by the version table
    IResourceDownloaderCallback* m_callback = nullptr;
    std::string m_savePath;
    int m_preferServerIndex = 0;
    bool m_writeSucceeded = false;
    std::string m_extraInfo;
};
}
