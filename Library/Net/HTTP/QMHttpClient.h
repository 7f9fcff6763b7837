#pragma once

#include "Engine/Base/Object.h"
#include "Library/Threading/QMMutex.h"

#include <atomic>
#include <set>
#include <string>
#include <vector>

namespace Zentik
{
class CWebRequestBase;

/// Adds up bytes while it is switched on.
class CAccumulator
{
public:
    void add(unsigned long count) { m_value += m_isCounting ? count : 0; }
    void start() { m_isCounting = true; }
    void stop() { m_isCounting = false; }
    void reset() { m_value = 0; }
    unsigned long getValue() const { return m_value; }

private:
    std::atomic<unsigned long> m_value{0};
    bool m_isCounting = false;
};

/// Sends requests on worker threads and answers on the main thread. Each request gets exactly one answer, whatever
/// happens to it. New settings hold for the transfers that begin after them.
class QMHttpClient : public engine::Object
{
public:
    static QMHttpClient* instance();
    ~QMHttpClient() override;

    /// From now on answers are delivered every frame. 0 when names can be looked up.
    int init();

    /// Takes over the request, which is deleted after its delegate was told. A retry goes before all that waits.
    void send(CWebRequestBase* request, bool retry);
    /// Makes the transfer on this thread, and answers before it returns unless it must be tried again.
    void sendSync(CWebRequestBase* request, bool retry);

    /// Hands over a finished request, from any thread.
    void onResponse(CWebRequestBase* request);
    /// The same for one that failed and must not be tried again.
    void giveUp(CWebRequestBase* request);
    /// Answers what has finished since the last frame, and sends again what has waited long enough for it.
    void dispatchResponseCallbacks(float dt);
    /// Answers one finished request now.
    void onWebRequest(CWebRequestBase* request);
    /// Sends a failed request again, from any thread. The same server gets some time to recover before.
    void processRequestRetry(CWebRequestBase* request);
    /// In a pause there are no frames, so nothing waits for its next attempt.
    void pause();
    void resume() { m_isPaused = false; }

    // Settings

    /// Seconds, also for the whole transfer.
    int getConnTimeout() const { return m_connTimeout; }
    void setConnTimeout(int seconds) { m_connTimeout = seconds; }
    int getReadTimeout() const { return m_readTimeout; }
    void setReadTimeout(int seconds) { m_readTimeout = seconds; }
    virtual bool getShareDNS() const { return m_shareDNS; }
    virtual void setShareDNS(bool share) { m_shareDNS = share; }
    virtual int getDNSCacheTimeout() const { return m_dnsCacheTimeout; }
    virtual void setDNSCacheTimeout(int seconds) { m_dnsCacheTimeout = seconds; }
    virtual bool getUseCookie() const { return m_useCookie; }
    virtual void setUseCookie(bool use) { m_useCookie = use; }
    /// Empty for none.
    void updateProxySetting(const std::string& proxy);
    std::string getProxySetting() const;
    /// Addresses with commas between them, empty for the system's.
    void updateDNSServers(const std::string& servers);
    std::string getDNSServers() const;
    /// The file of the authorities that servers must be certified by.
    void setCertificateFile(const std::string& path);
    std::string getCertificateFile() const;

    // Downloaded bytes

    void startDownloadSize();
    void stopDownloadSize();
    void addDownloadSize(unsigned long bytes);
    unsigned long getDownloadSize() const { return m_downloadSize.getValue(); }

    // Logging

    /// Types of requests that are kept out of the log. The caller changes the set itself.
    std::set<std::string>& getNoLoggingRequestTypes() { return m_noLoggingRequestTypes; }
    bool willLogging(CWebRequestBase* request) const;
    void logRequest(CWebRequestBase* request, bool retry, bool sending, bool success);

    /// Guards the names that all transfers share.
    QMMutex& getDNSLocker() { return m_dnsLocker; }
    /// What transfers share, for libcurl; null when there is nothing.
    void* getShareHandle() const { return m_shareHandle; }

private:
    QMHttpClient();

    struct Response
    {
        CWebRequestBase* request;
        bool isFinal; ///< never tried again
    };
    /// A request that failed.
    struct Retry
    {
        CWebRequestBase* request;
        float seconds; ///< until the next attempt
    };
    void addResponse(const Response& response);
    void sendRetries(float passed);
    bool succeed(CWebRequestBase* request);
    void fail(CWebRequestBase* request);

    std::atomic<int> m_connTimeout = 10;
    std::atomic<int> m_readTimeout = 120;
    QMMutex m_downloadSizeMutex;
    CAccumulator m_downloadSize;
    QMMutex m_responseMutex;
    std::vector<Response> m_pendingResponses;
    std::vector<Retry> m_retries; ///< guarded by the mutex of the responses
    std::atomic<bool> m_isPaused = false;
    std::set<std::string> m_noLoggingRequestTypes;
    QMMutex m_dnsLocker;
    void* m_shareHandle = nullptr;
    std::atomic<bool> m_shareDNS = true;
    std::atomic<int> m_dnsCacheTimeout = 1800;
    std::atomic<bool> m_useCookie = false;
};
}
