#include "Library/Net/HTTP/QMHttpTask.h"

#include "Engine/Base/Object.h"
#include "Library/Debugging/CError.h"
#include "Library/Debugging/LogTypes.h"
#include "Library/Net/HTTP/CURLOptions.h"
#include "Library/Net/HTTP/CWebRequestBase.h"
#include "Library/Net/HTTP/HttpError.h"
#include "Library/Net/HTTP/QMHttpClient.h"
#include "Library/Net/HTTP/RequestSigning.h"
#include "Library/Net/HTTP/Resolver.h"
#include "Library/Net/HTTP/UrlHost.h"
#include "Library/Threading/QMThreadPool.h"
#include "Library/Util/CEncoding.h"
#include "Library/Util/Lasting.h"

#include <algorithm>
#include <ctime>
#include <mutex>
#include <optional>
#include <set>

using std::chrono::steady_clock;

namespace Zentik
{
namespace
{
// Beside libcurl's own errors.
constexpr int unknownMethod = -1;
constexpr int noHandleToConfigure = -10001;
constexpr int noHandle[] = {-10002, -10003, -10004}; ///< by method

constexpr int noAnswer = HttpError::NoAnswer - HttpError::Base; ///< a status; failures add libcurl's error

/// Seconds for which a connection waits for the next request: long enough between the files of a batch, and over before
/// a phone that has changed its network relies on it.
constexpr long idleConnection = 10;

/// Seconds after which a transfer in which nothing moves has failed. The whole may take longer.
constexpr long longestSilence = 30;

/// Some servers lead in a circle.
constexpr long mostRedirections = 10;

size_t writeData(char* data, size_t size, size_t count, void* request)
{
    QMHttpClient::instance()->addDownloadSize(size * count);
    return static_cast<CWebRequestBase*>(request)->receive(data, size * count) ? size * count : 0;
}

size_t readData(char* buffer, size_t size, size_t count, void* content)
{
    auto* const stream = static_cast<std::stringstream*>(content);
    if (!stream || !stream->good())
        return 0;
    stream->read(buffer, static_cast<std::streamsize>(size * count));
    return static_cast<size_t>(stream->gcount());
}

/// What a post still has when the game ends. It may save what the player did last.
constexpr std::chrono::seconds timeToArrive{3};

/// Whether the same request would only get the same answer again.
bool isRefusal(int status)
{
    constexpr int passing[] = {408, 416, 425, 429}; ///< too slow, too far, too early, too many
    return status >= 400 && status < 500 &&
           std::find(std::begin(passing), std::end(passing), status) == std::end(passing);
}

/// Hosts that a transfer has failed at since they were looked up, as "name:port". Their addresses may be wrong: until
/// the player has logged in, some networks lead all names to a page of their own. libcurl keeps them for half an hour.
struct Doubts
{
    void add(const UrlHost& host)
    {
        const std::lock_guard guard(lock);
        hosts.insert(host.name + ":" + host.port);
    }
    bool take(const std::string& host)
    {
        const std::lock_guard guard(lock);
        return hosts.erase(host) > 0;
    }

    std::mutex lock;
    std::set<std::string> hosts;
};
constinit Lasting<Doubts> doubts;

std::string join(const std::vector<std::string>& texts, char separator)
{
    std::string all;
    for (const std::string& text : texts)
        all += (all.empty() ? "" : std::string(1, separator)) + text;
    return all;
}
}

QMHttpTask::QMHttpTask(CWebRequestBase* request, int priority, bool async)
    : QMRunnable(priority), m_request(request), m_async(async)
{
    if (!getTaskCookiesCount())
        return;
    m_cookies = getTaskCookies(request->getServiceURL());
    removeTaskCookiesList(request->getServiceURL());
}

QMHttpTask::~QMHttpTask()
{
    if (!m_request)
        return;
    fail(noAnswer, "The request could not be sent.");
    QMHttpClient::instance()->giveUp(m_request);
}

void QMHttpTask::Run()
{
    // On the main thread, what the delegate makes lasts until the end of the frame.
    std::optional<engine::AutoreleasePool> pool;
    if (m_async)
        pool.emplace();

    char errorBuffer[CURL_ERROR_SIZE + 1] = "";
    int status = noAnswer;
    m_postEnd = {};
    const steady_clock::time_point start = steady_clock::now();
    const int error = transfer(status, errorBuffer);
    if (error && m_async && QMThreadPool::isStopped())
    {
        // The player may come back while the process still lives.
        m_request->reset();
        return QMThreadPool::PutBack(this);
    }
    const auto latency = std::chrono::duration_cast<std::chrono::milliseconds>(steady_clock::now() - start);
    m_request->setLatency(static_cast<unsigned>(latency.count()));
    m_request->getResponseData().push_back('\0');
    if (!error)
        m_request->postSuccess();
    else
        fail(status == noAnswer ? noAnswer + error : status,
             *errorBuffer ? errorBuffer : curl_easy_strerror(static_cast<CURLcode>(error)));
    answer();
    delete this;
}

void QMHttpTask::fail(int status, const char* message)
{
    doubts->add(UrlHost(m_request->getServiceURL()));
    m_request->setError(LogCategory::Network, HttpError::Base + status, message);
    m_request->getError()->addEntry("request_type", m_request->getRequestType().c_str());
    m_request->setRetryFlag(true);
    if (isRefusal(status))
        m_request->onRefused();
}

void QMHttpTask::answer()
{
    QMHttpClient* const client = QMHttpClient::instance();
    CWebRequestBase* const request = std::exchange(m_request, nullptr);
    if (!m_async)
        client->onWebRequest(request);
    else if (request->getRetryFlag() && request->canRetry())
        client->processRequestRetry(request);
    else
        client->onResponse(request);
}

int QMHttpTask::transfer(int& status, char* errorBuffer)
{
    const WebMethod method = m_request->getWebMethod();
    if (method < WebMethodGet || method > WebMethodPut)
        return unknownMethod;
    CURLKeeper curl;
    if (!curl)
        return noHandle[method];
    if (const int error = ConfigureCURL(curl, errorBuffer, m_request->getServiceURL().starts_with("https")))
        return error;

    std::string url = m_request->getServiceURL();
    std::vector<char> body;
    int error = 0;
    if (method == WebMethodGet)
        error = Get(curl, url);
    else if (method == WebMethodPost)
    {
        m_request->writeParametersPost(body);
        error = Post(curl, url, body);
    }
    else
        error = Put(curl);
    if (!error)
        error = configure(curl, url);
    if (!error)
        error = curl_easy_perform(curl.curl());
    return error && error != CURLE_HTTP_RETURNED_ERROR ? error : readAnswer(curl, status);
}

int QMHttpTask::ConfigureCURL(CURLKeeper& curl, char* errorBuffer, bool useCAFile)
{
    if (!curl)
        return noHandleToConfigure;
    const QMHttpClient* const client = QMHttpClient::instance();
    CURLOptions options(curl);
    if (client->getShareHandle() && client->getShareDNS())
        options.set(CURLOPT_SHARE, client->getShareHandle())
            .set(CURLOPT_DNS_CACHE_TIMEOUT, long(client->getDNSCacheTimeout()));
    options.set(CURLOPT_ERRORBUFFER, errorBuffer)
        .set(CURLOPT_TIMEOUT, long(client->getReadTimeout()))
        .set(CURLOPT_CONNECTTIMEOUT, long(client->getConnTimeout()))
        .set(CURLOPT_LOW_SPEED_LIMIT, 1L)
        .set(CURLOPT_LOW_SPEED_TIME, longestSilence)
        .set(CURLOPT_MAXAGE_CONN, idleConnection)
        .set(CURLOPT_NOSIGNAL, 1L)
        // Whoever looks up a name for libcurl can't be interrupted. Nobody waits for it when time is up.
        .set(CURLOPT_QUICK_EXIT, 1L)
        .set(CURLOPT_ACCEPT_ENCODING, "gzip")
        // Players name the addresses of their pictures. With other protocols, these could say anything to any machine.
        .set(CURLOPT_PROTOCOLS_STR, "http,https")
        // Without these, libcurl would take a proxy and its exceptions from the environment.
        .set(CURLOPT_PROXY, client->getProxySetting().c_str())
        .set(CURLOPT_NOPROXY, "");
    if (useCAFile)
        options.set(CURLOPT_CAINFO, client->getCertificateFile().c_str());
    return options.error();
}

/// Has the host looked up at the client's DNS servers, if there are any, and anew after a failure.
int QMHttpTask::chooseAddress(CURLKeeper& curl, const std::string& url)
{
    const UrlHost host(url);
    const std::string place = host.name + ":" + host.port;
    if (const int error = doubts->take(place) ? curl.setList(CURLOPT_RESOLVE, {"-" + place}) : 0)
        return error;

    // Not every libcurl has this option, or can read the addresses that a phone names. It is then told beforehand where
    // the host is, or asks the system when nobody knows.
    const std::string servers = QMHttpClient::instance()->getDNSServers();
    if (servers.empty() || !curl_easy_setopt(curl.curl(), CURLOPT_DNS_SERVERS, servers.c_str()))
        return 0;

    // Both together take no longer than connecting may. The system often knows other ways to ask.
    const std::chrono::milliseconds half = std::chrono::seconds(QMHttpClient::instance()->getConnTimeout()) / 2;
    const steady_clock::time_point end = steady_clock::now() + half;
    std::string addresses;
    for (const std::string& address :
         lookUp(host.name, servers, [&] { return mustEnd() || steady_clock::now() > end; }))
        addresses += (addresses.empty() ? "" : ",") + address;
    return addresses.empty() ? CURLOptions(curl).set(CURLOPT_CONNECTTIMEOUT_MS, long(half.count())).error()
                             : curl.setList(CURLOPT_RESOLVE, {"+" + place + ":" + addresses});
}

int QMHttpTask::Get(CURLKeeper& curl, std::string& url)
{
    std::stringstream parameters;
    m_request->writeParameters(parameters);
    url += parameters.str();
    return CURLOptions(curl).set(CURLOPT_FOLLOWLOCATION, 1L).set(CURLOPT_MAXREDIRS, mostRedirections).error();
}

// What changes something on the server never goes over a used connection: when that turns out to be closed, libcurl
// sends the request once more by itself.
int QMHttpTask::Post(CURLKeeper& curl, std::string& url, const std::vector<char>& body)
{
    if (need_sign(url))
        url += "?sign_str=" + qms_sign(body);
    m_request->setRequestSize(static_cast<unsigned>(body.size()));
    return CURLOptions(curl)
        .set(CURLOPT_POST, 1L)
        .set(CURLOPT_FRESH_CONNECT, 1L)
        .set(CURLOPT_POSTFIELDS, body.empty() ? "" : body.data())
        .set(CURLOPT_POSTFIELDSIZE_LARGE, curl_off_t(body.size()))
        .error();
}

int QMHttpTask::Put(CURLKeeper& curl)
{
    // An earlier attempt has read it already.
    std::stringstream* const content = m_request->getContentPtr();
    content->clear();
    content->seekg(0);
    return CURLOptions(curl)
        .set(CURLOPT_UPLOAD, 1L)
        .set(CURLOPT_FRESH_CONNECT, 1L)
        .set(CURLOPT_READFUNCTION, &readData)
        .set(CURLOPT_READDATA, static_cast<void*>(content))
        .set(CURLOPT_INFILESIZE_LARGE, curl_off_t(content->view().size()))
        .error();
}

int QMHttpTask::configure(CURLKeeper& curl, const std::string& url)
{
    std::vector<std::string> headers;
    if (m_request->getWebMethod() == WebMethodPost)
        headers.push_back("Expect:");
    if (!m_cookies.empty())
        headers.push_back("Cookie: " + join(m_cookies, ';'));
    for (int i = 0; i < m_request->getHeaderCnt(); ++i)
        headers.push_back(m_request->getHeader(i));
    if (const int error = headers.empty() ? 0 : curl.setList(CURLOPT_HTTPHEADER, headers))
        return error;

    // Other than 0 ends the transfer.
    const auto watch = [](void* task, curl_off_t, curl_off_t, curl_off_t, curl_off_t) -> int
    { return static_cast<QMHttpTask*>(task)->mustEnd(); };
    std::string encodedUrl;
    CEncoding::urlEncoding(url.c_str(), encodedUrl);
    const int error = CURLOptions(curl)
                          .set(CURLOPT_URL, encodedUrl.c_str())
                          .set(CURLOPT_WRITEFUNCTION, &writeData)
                          .set(CURLOPT_WRITEDATA, static_cast<void*>(m_request))
                          .set(CURLOPT_FILETIME, long(m_request->getAskForFileTime()))
                          .set(CURLOPT_COOKIEFILE, "")
                          .set(CURLOPT_XFERINFOFUNCTION, +watch)
                          .set(CURLOPT_XFERINFODATA, static_cast<void*>(this))
                          .set(CURLOPT_NOPROGRESS, 0L)
                          .error();
    if (const int later = error ? error : configureKind(curl))
        return later;
    return chooseAddress(curl, encodedUrl);
}

/// Whether the game has ended, and with it the time of this transfer.
bool QMHttpTask::mustEnd()
{
    if (!m_async || !QMThreadPool::isStopped())
        return false;
    if (m_request->getWebMethod() != WebMethodPost || m_request->isLoggingRequest())
        return true;
    const steady_clock::time_point now = steady_clock::now();
    if (m_postEnd == steady_clock::time_point())
        m_postEnd = now + timeToArrive;
    return now >= m_postEnd;
}

int QMHttpTask::readAnswer(CURLKeeper& curl, int& status)
{
    const char* type = nullptr;
    if (!curl_easy_getinfo(curl.curl(), CURLINFO_CONTENT_TYPE, &type) && type)
        m_request->setContentType(type);
    if (m_request->getAskForFileTime())
    {
        long time = 0;
        const bool isKnown = !curl_easy_getinfo(curl.curl(), CURLINFO_FILETIME, &time);
        m_request->setFileTime(isKnown ? time : static_cast<long>(std::time(nullptr)));
    }
    long answered = 0;
    curl_easy_getinfo(curl.curl(), CURLINFO_RESPONSE_CODE, &answered);
    status = answered ? static_cast<int>(answered) : noAnswer;

    const WebMethod method = m_request->getWebMethod();
    const bool isAcceptedPost = status == 202 && method == WebMethodPost;
    const bool isRestOfDownload = status == 206 && method == WebMethodGet;
    if (status != 200 && !isAcceptedPost && !isRestOfDownload)
        return CURLE_HTTP_RETURNED_ERROR;
    return QMHttpClient::instance()->getUseCookie() ? readCookies(curl) : 0;
}

int QMHttpTask::readCookies(CURLKeeper& curl)
{
    constexpr int columns = 7; // the last two are name and value
    curl_slist* list = nullptr;
    const int error = curl_easy_getinfo(curl.curl(), CURLINFO_COOKIELIST, &list);
    for (const curl_slist* line = list; line; line = line->next)
    {
        std::vector<std::string> pieces;
        cookieSplit(line->data, "\t", pieces, columns);
        if (pieces.size() >= 2)
            m_request->addCookie(pieces[pieces.size() - 2] + "=" + pieces.back());
    }
    curl_slist_free_all(list);
    return error;
}
}
