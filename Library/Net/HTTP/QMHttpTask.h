#pragma once

#include "Library/Threading/QMRunnable.h"

#include <chrono>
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

    // Cookies that a server has set are sent with the next request to the same host, the oldest set first.

    static void addTaskCookiesList(const std::string& url, const std::vector<std::string>& cookies);
    static std::vector<std::string> getTaskCookies(const std::string& url);
    static void removeTaskCookiesList(const std::string& url);
    static size_t getTaskCookiesCount();
    const std::vector<std::string>& getCurCookie() const { return m_cookies; }
    /// Appends at most this many pieces of a text between any of the delimiters, without empty ones.
    static void cookieSplit(const char* text, const char* delimiters, std::vector<std::string>& pieces, int maxCount);

protected:
    // These return libcurl's error, 0 for none.

    /// Sets what this kind of transfer does in its own way, after all else.
    virtual int configureKind(CURLKeeper&) { return 0; }
    /// The status stays as it is when there was no answer.
    virtual int transfer(int& status, char* errorBuffer);

private:
    int ConfigureCURL(CURLKeeper& curl, char* errorBuffer, bool useCAFile);
    int Get(CURLKeeper& curl, std::string& url);
    int Post(CURLKeeper& curl, std::string& url, const std::vector<char>& body);
    int Put(CURLKeeper& curl);
    int configure(CURLKeeper& curl, const std::string& url);
    int chooseAddress(CURLKeeper& curl, const std::string& url);
    int readAnswer(CURLKeeper& curl, int& status);
    int readCookies(CURLKeeper& curl);
    bool mustEnd();
    void fail(int status, const char* message);
    void answer();

    CWebRequestBase* m_request; ///< null once it was handed on
    bool m_async;
    std::chrono::steady_clock::time_point m_postEnd; ///< of a post when the game has ended
    std::vector<std::string> m_cookies;
};
}
