#include "Library/Net/HTTP/QMHttpClient.h"

#include "Engine/Platform/SteadyClock.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scheduler.h"
#include "Library/Net/HTTP/CWebRequestBase.h"
#include "Library/Net/HTTP/IWebRequestDelegate.h"
#include "Library/Net/HTTP/QMHttpTask.h"
#include "Library/Net/HTTP/Resolver.h"
#include "Library/Threading/QMThreadPool.h"
#include "Library/Util/Lasting.h"

#include <curl/curl.h>

#include <algorithm>
#include <csignal>
#include <map>
#include <mutex>
#include <utility>

namespace Zentik
{
namespace
{
/// Replaced on the main thread while workers read it.
struct SharedText
{
    void set(const std::string& newText)
    {
        const std::lock_guard guard(lock);
        text = newText;
    }
    std::string get()
    {
        const std::lock_guard guard(lock);
        return text;
    }

    std::mutex lock;
    std::string text;
};

constinit Lasting<SharedText> proxySetting;
constinit Lasting<SharedText> dnsServer;
constinit Lasting<SharedText> certificateFile;

/// When requests finished, and their numbers by their sending. Answers are given in this order: while the clock stands,
/// as in tests, the threads' race then changes nothing. Guarded by the mutex of the responses.
struct Turns
{
    std::map<const CWebRequestBase*, std::pair<int64_t, uint64_t>> of;
    uint64_t lastNumber = 0;
};
constinit Lasting<Turns> turns;

constexpr char defaultCertificateFile[] = "/data/data/com.zentik.meadowrun/cacert.pem";

constinit std::mutex shareLock; ///< guards what libcurl notes about the sharing itself

void lockCallback(CURL*, curl_lock_data data, curl_lock_access, void* client)
{
    if (data == CURL_LOCK_DATA_DNS)
        static_cast<QMHttpClient*>(client)->getDNSLocker().Lock();
    else if (data == CURL_LOCK_DATA_SHARE)
        shareLock.lock();
}

void unlockCallback(CURL*, curl_lock_data data, void* client)
{
    if (data == CURL_LOCK_DATA_DNS)
        static_cast<QMHttpClient*>(client)->getDNSLocker().Unlock();
    else if (data == CURL_LOCK_DATA_SHARE)
        shareLock.unlock();
}

/// Null when names can't be shared; then each transfer looks them up.
CURLSH* makeShareHandle(QMHttpClient* client)
{
    CURLSH* const handle = curl_share_init();
    if (!handle)
        return nullptr;
    if (!curl_share_setopt(handle, CURLSHOPT_SHARE, CURL_LOCK_DATA_DNS) &&
        !curl_share_setopt(handle, CURLSHOPT_USERDATA, client) &&
        !curl_share_setopt(handle, CURLSHOPT_LOCKFUNC, &lockCallback) &&
        !curl_share_setopt(handle, CURLSHOPT_UNLOCKFUNC, &unlockCallback))
        return handle;
    curl_share_cleanup(handle);
    return nullptr;
}
}

QMHttpClient* QMHttpClient::instance()
{
    static QMHttpClient client;
    return &client;
}

QMHttpClient::QMHttpClient()
{
    // A server that hangs up must not end the game. Phones see to it themselves.
    std::signal(SIGPIPE, SIG_IGN);
    curl_global_init(CURL_GLOBAL_ALL);
    m_shareHandle = makeShareHandle(this);
}

// No worker may be in a transfer when libcurl goes.
QMHttpClient::~QMHttpClient()
{
    QMThreadPool::Stop();
    for (const Response& response : m_pendingResponses)
        delete response.request;
    for (const Retry& retry : m_retries)
        delete retry.request;
    if (m_shareHandle)
        curl_share_cleanup(m_shareHandle);
    curl_global_cleanup();
}

int QMHttpClient::init()
{
    engine::Director::instance()->getScheduler()->schedule({this, &QMHttpClient::dispatchResponseCallbacks}, 0);
    return initResolver();
}

// Sending

void QMHttpClient::send(CWebRequestBase* request, bool retry)
{
    if (!request)
        return;
    logRequest(request, retry, true, false);
    {
        const QMMutexKeeper keeper(m_responseMutex);
        uint64_t& number = turns->of[request].second;
        if (!number) // the next attempt of a worker keeps it
            number = ++turns->lastNumber;
    }
    constexpr int downloads = 3;
    const int priority = request->getPriority();
    const bool force = priority == downloads && request->getRequestType() == "resource_download";
    QMThreadPool::AddTask(request->createTask(true), force, !retry);
}

void QMHttpClient::sendSync(CWebRequestBase* request, bool retry)
{
    if (!request)
        return;
    logRequest(request, retry, true, false);
    request->createTask(false)->Run();
}

void QMHttpClient::processRequestRetry(CWebRequestBase* request)
{
    if (!request)
        return;
    const std::string lastUrl = request->getServiceURL();
    request->preRetry();
    request->reset();
    request->endRetry();

    // Without a pause, all attempts would fall into the same short gap of the network.
    constexpr float step = 0.5f;
    constexpr unsigned mostSteps = 4;
    const bool isSameServer = request->getServiceURL() == lastUrl;
    const float pause = isSameServer ? step * static_cast<float>(std::min(request->getRetriedCount(), mostSteps)) : 0;
    {
        const QMMutexKeeper keeper(m_responseMutex);
        m_retries.push_back({request, pause});
    }
    if (m_isPaused || !pause)
        sendRetries(0);
}

void QMHttpClient::pause()
{
    m_isPaused = true;
    sendRetries(0);
}

/// Another thread may run a request, or end it, as soon as it is sent.
void QMHttpClient::sendRetries(float passed)
{
    std::vector<Retry> due;
    {
        const QMMutexKeeper keeper(m_responseMutex);
        for (Retry& retry : m_retries)
            retry.seconds -= passed;
        const auto waits = [this](const Retry& retry) { return retry.seconds > 0 && !m_isPaused; };
        const auto firstDue = std::stable_partition(m_retries.begin(), m_retries.end(), waits);
        due.assign(firstDue, m_retries.end());
        m_retries.erase(firstDue, m_retries.end());
    }
    for (const Retry& retry : due)
        send(retry.request, true);
}

// Answers

void QMHttpClient::onResponse(CWebRequestBase* request)
{
    addResponse({request, false});
}

void QMHttpClient::giveUp(CWebRequestBase* request)
{
    addResponse({request, true});
}

void QMHttpClient::addResponse(const Response& response)
{
    const QMMutexKeeper keeper(m_responseMutex);
    turns->of[response.request].first = engine::SteadyClock::now();
    const auto isBefore = [](const Response& a, const Response& b)
    { return turns->of[a.request] < turns->of[b.request]; };
    m_pendingResponses.insert(
        std::upper_bound(m_pendingResponses.begin(), m_pendingResponses.end(), response, isBefore), response);
}

void QMHttpClient::dispatchResponseCallbacks(float dt)
{
    sendRetries(dt);
    std::vector<Response> responses;
    {
        const QMMutexKeeper keeper(m_responseMutex);
        responses.swap(m_pendingResponses);
        for (const Response& response : responses)
            turns->of.erase(response.request);
    }
    for (const Response& response : responses)
        if (response.isFinal)
            fail(response.request);
        else
            onWebRequest(response.request);
}

void QMHttpClient::onWebRequest(CWebRequestBase* request)
{
    if (!request)
        return;
    const std::vector<std::string> cookies = request->getCookie();
    if (!cookies.empty())
        QMHttpTask::addTaskCookiesList(request->getServiceURL(), cookies);
    if (!request->getRetryFlag() && succeed(request))
        return;
    if (request->canRetry())
        processRequestRetry(request);
    else
        fail(request);
}

/// False when the delegate finds that the answer is a failure.
bool QMHttpClient::succeed(CWebRequestBase* request)
{
    logRequest(request, false, false, true);
    if (request->getRetriedCount())
        request->onRetrySuccess();
    if (IWebRequestDelegate* const delegate = request->getDelegate())
    {
        request->logToRUM();
        delegate->onWebRequestSuccessed(request);
        if (request->getRetryFlag())
            return false;
    }
    delete request;
    return true;
}

void QMHttpClient::fail(CWebRequestBase* request)
{
    logRequest(request, false, false, false);
    if (IWebRequestDelegate* const delegate = request->getDelegate())
    {
        request->logToRUM();
        delegate->onWebRequestFailed(request);
    }
    delete request;
}

// Settings

void QMHttpClient::updateProxySetting(const std::string& proxy)
{
    proxySetting->set(proxy);
}

std::string QMHttpClient::getProxySetting() const
{
    return proxySetting->get();
}

void QMHttpClient::updateDNSServers(const std::string& servers)
{
    dnsServer->set(servers);
}

std::string QMHttpClient::getDNSServers() const
{
    return dnsServer->get();
}

void QMHttpClient::setCertificateFile(const std::string& path)
{
    certificateFile->set(path);
}

std::string QMHttpClient::getCertificateFile() const
{
    const std::string path = certificateFile->get();
    return path.empty() ? defaultCertificateFile : path;
}

// Downloaded bytes

void QMHttpClient::startDownloadSize()
{
    const QMMutexKeeper keeper(m_downloadSizeMutex);
    m_downloadSize.reset();
    m_downloadSize.start();
}

void QMHttpClient::stopDownloadSize()
{
    const QMMutexKeeper keeper(m_downloadSizeMutex);
    m_downloadSize.stop();
}

void QMHttpClient::addDownloadSize(unsigned long bytes)
{
    const QMMutexKeeper keeper(m_downloadSizeMutex);
    m_downloadSize.add(bytes);
}
}
