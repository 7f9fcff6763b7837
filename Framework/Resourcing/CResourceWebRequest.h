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
/// was there before stays. Scripts are stored only when the version table names the digest of what has arrived. Owns
/// its user data, which must be a ResourceDownloadUserData.
class CResourceWebRequest : public CWebRequestBase
{
public:
    CResourceWebRequest();
    ~CResourceWebRequest() override;

    bool receive(const char* bytes, size_t length) override;
    size_t getResponseSize() const override { return m_responseSize; }
    /// Forgets what has arrived so far.
    void dropResponse();

    void preRetry() override { dropResponse(); }
    void endRetry() override;
    bool canRetry() override;
    void postSuccess() override;
    void logToRUM() override;

    ResourceDownloadUserData* getDownload() const;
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
    bool isIntact(const std::string& digest);
    bool isNoPicture();
    void addPictureExtension();
    bool store();

    std::unique_ptr<Arrival> m_arrival; ///< until it is stored
    size_t m_responseSize = 0;
    bool m_isVouchedFor = false; ///< by the version table
    IResourceDownloaderCallback* m_callback = nullptr;
    std::string m_savePath;
    int m_preferServerIndex = 0;
    bool m_writeSucceeded = false;
    std::string m_extraInfo;
};
}
