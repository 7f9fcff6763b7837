#pragma once

#include "Library/Threading/QMRunnable.h"

#include <string>
#include <vector>

namespace Zentik
{
class CURLKeeper;
class CWebRequestBase;

/// Makes one HTTP transfer. The request gets its answer even when the task is deleted before it has run.
class QMHttpTask : public QMRunnable
{
public:
    /// An asynchronous one answers on the main thread, the other kind on its own.
    QMHttpTask(CWebRequestBase* request, int priority, bool async);
    ~QMHttpTask() override;

    void Run() override;

    // For every transfer with libcurl. These return its error, 0 for none.

    /// Time limits, proxy, shared names, and for "https" the authorities. The error buffer takes 256 letters and a
    /// zero.
    static int ConfigureCURL(CURLKeeper& curl, char* errorBuffer, bool useCAFile);
    /// The URL, the request's headers after the given ones, and the request as the receiver of the answer.
    static int configureRequest(CURLKeeper& curl, CWebRequestBase& request, const std::string& url,
                                std::vector<std::string> headers = {});

    // After the transfer

    static constexpr int noAnswer = 600; ///< a status; failures add libcurl's error
    /// Tells the request what kind of answer came and how old it is. Returns the HTTP status.
    static int readHead(CURLKeeper& curl, CWebRequestBase& request);
    static void fail(CWebRequestBase& request, int status, const char* message);
    /// For tasks that are deleted before they have run: the request fails, and its delegate is told. Null, for one that
    /// was handed on, changes nothing.
    static void giveUp(CWebRequestBase* request);

    // Cookies that a server has set are sent with the next request to the same host, the oldest set first.

    static void addTaskCookiesList(const std::string& url, const std::vector<std::string>& cookies);
    static std::vector<std::string> getTaskCookies(const std::string& url);
    static void removeTaskCookiesList(const std::string& url);
    static size_t getTaskCookiesCount();
    const std::vector<std::string>& getCurCookie() const { return m_cookies; }
    /// Appends at most this many pieces of a text between any of the delimiters, without empty ones.
    static void cookieSplit(const char* text, const char* delimiters, std::vector<std::string>& pieces, int maxCount);

private:
    int transfer(int& status, char* errorBuffer);
    int Get(CURLKeeper& curl, std::string& url);
    int Post(CURLKeeper& curl, std::string& url, const std::vector<char>& body);
    int Put(CURLKeeper& curl);
    int configure(CURLKeeper& curl, const std::string& url);
    /// Has the host of the URL looked up at the client's DNS servers, if there are any, and anew after a failure.
    static int chooseAddress(CURLKeeper& curl, const std::string& url);
    int readAnswer(CURLKeeper& curl, int& status);
    int readCookies(CURLKeeper& curl);
    void answer();

    CWebRequestBase* m_request; ///< null once it was handed on
    bool m_async;
    long long m_postEnd = 0; ///< 0 while the pool runs
    std::vector<std::string> m_cookies;
};
}
