/*
 * Signs log lines, posts them to a service and keeps those that could not be delivered. A line
 * passes the level check, moves to the main thread if needed, is formatted and goes out together
 * with the pending lines; an error is posted once more in a category of its own. When a post
 * fails, its lines are read back out of the request and become pending again. They live in memory
 * with a copy in a file, and two times limit how often a large backlog is sent or saved.
 */
#include "Framework/Diagnostic/RLSLogWriter.h"

#include "Engine/Files/Files.h"
#include "Engine/Platform/Clock.h"
#include "Engine/Platform/Log.h"
#include "Engine/Platform/SteadyClock.h"
#include "Engine/Scene/Director.h"
#include "Library/Debugging/ILogFormatter.h"
#include "Library/Debugging/Logging.h"
#include "Library/Global/CLibraryGlobal.h"
#include "Library/Net/HTTP/CWebRequestBase.h"
#include "Library/Net/HTTP/CWebServiceProxy.h"
#include "Library/Util/Md5.h"

#include <cstdio>
#include <cstring>
#include <fstream>
#include <sstream>
#include <string_view>
#include <utility>
#include <vector>

namespace Zentik
{
namespace
{
// The log service signs with the same ones.
constexpr char aliasSeparator[] = "a";
constexpr char categorySeparator[] = "c";

constexpr char errorCategory[] = "qms.client.Error";
constexpr size_t maxPendingSize = 2 * 1024 * 1024 - 1;
constexpr size_t pendingBytesPerSecond = 1000;

constexpr std::string_view dataStart = "&d=";
constexpr std::string_view dataEnd = "&t=";

/// Its user data is the category of its lines.
class LogPost : public CWebRequestBase
{
public:
    // The request owns the category, so the user data pointer stays valid until
    // onWebRequestFailed() reads it.
    explicit LogPost(const std::string& category) : m_category(category) { setUserData(m_category.data()); }

private:
    std::string m_category;
};

/// The lines that a request was to deliver. They may hold the same marks themselves.
std::string readData(CWebRequestBase& request)
{
    std::vector<char> bytes;
    request.writeParametersPost(bytes);
    const std::string_view body(bytes.data(), bytes.size());
    // The first start mark and the last end mark are the writer's own, as only the time follows
    // the latter. So "s=1&d=x&t=y&t=17" gives "x&t=y".
    const size_t start = body.find(dataStart);
    const size_t end = body.rfind(dataEnd);
    if (start == body.npos || end == body.npos || end < start + dataStart.size())
        return "";
    return std::string(body.substr(start + dataStart.size(), end - start - dataStart.size()));
}
}

RLSLogWriter::~RLSLogWriter()
{
    savePending();
}

bool RLSLogWriter::init(const char* serviceUrl, const char* signingKey, const char* alias, const char* appCategory,
                        const char* cacheRoot)
{
    m_signingKey = signingKey;
    m_alias = alias;
    m_appCategory = appCategory;
    m_logUri = std::string(serviceUrl) + alias + "/";
    m_pendingPath = std::string(cacheRoot) + "/" + appCategory + "_pending.log";
    return true;
}

void RLSLogWriter::writeLog(LogSeverity severity, int category, const char* line)
{
    // A higher number means a less severe line, so those above the level are dropped.
    if (severity > getLogLevel() || !line)
        return;
    if (std::this_thread::get_id() == m_mainThread)
        return sendLine(severity, category, line);
    // The text is copied because the caller's buffer may be gone when this runs. The life token
    // must be checked before any member is touched, as the writer may be deleted by then.
    engine::Director::instance()->post(
        [this, life = getLife(), severity, category, text = std::string(line)]
        {
            if (life.expired())
                return;
            // A phone may start a new thread to draw on when the player comes back.
            m_mainThread = std::this_thread::get_id();
            sendLine(severity, category, text.c_str());
        });
}

void RLSLogWriter::sendLine(LogSeverity severity, int category, const char* line)
{
    // Starting from the line itself gives the text to post when there is no formatter.
    std::string text = line;
    if (getLogFormatter())
        getLogFormatter()->formatLogMessage(severity, category, line, text);
    internalWriteLog(m_appCategory.c_str(), text.c_str());
    if (severity <= LogError)
        internalWriteErrorLog(severity, category, line);
}

void RLSLogWriter::internalWriteErrorLog(LogSeverity severity, int category, const char* line)
{
    const char* const headerEnd = line ? std::strchr(line, ']') : nullptr;
    if (!headerEnd)
        return;
    // Skips the header with its bracket and the character after it: "[x] boom" gives "boom". If
    // the bracket ends the line, the message is empty. Lines without a bracket get no error post.
    const char* const message = headerEnd[1] ? headerEnd + 2 : headerEnd + 1;
    std::string text = message;
    if (getLogFormatter())
        getLogFormatter()->formatErrorLogMessage(severity, category, message, text);
    internalWriteLog(errorCategory, text.c_str());
}

void RLSLogWriter::internalWriteLog(const char* category, const char* text)
{
    // Compares contents, as one side is a std::string. Only the application's category carries the
    // backlog, so error posts leave it alone.
    std::string data = category == m_appCategory ? takePending() : "";
    if (text)
        data += text;
    if (data.empty())
        return;
    // The same time text must go into the signature and the body, or the two would not match.
    const std::string time = std::to_string(engine::Clock::seconds());
    std::string body = "s=" + md5Hex(m_signingKey + aliasSeparator + m_alias + categorySeparator + category + time);
    body.append(dataStart).append(data).append(dataEnd).append(time);

    auto* const post = new LogPost(category);
    post->setServiceURL((m_logUri + category).c_str());
    post->setPostData(body.data(), body.size());
    // No retries are needed, as onWebRequestFailed() puts the lines back among the pending ones.
    post->setRetryCount(0);
    post->setPriority(2);
    post->setWebMethod(WebMethodPost);
    post->setRequestType("logging_request");
    post->setDelegate(this);
    getLibraryGlobal()->getWebServiceProxy()->send(post);
}

void RLSLogWriter::onWebRequestFailed(CWebRequestBase* request)
{
    const char* const category = static_cast<const char*>(request->getUserData());
    // A failed error post is not kept; its line was also posted in the application's category,
    // which has its own way back.
    if (!category || category != m_appCategory)
        return;
    m_pending += readData(*request) + "\n";
    dropOldestLines();
    if (engine::SteadyClock::seconds() >= m_nextSaving)
        savePending();
}

void RLSLogWriter::reportCrashDebugMessage(unsigned, const char* text)
{
    if (!text)
        engine::reportAssertion("Framework/Diagnostic/RLSLogWriter", "reportCrashDebugMessage", __LINE__);
    if (text && *text && getLibraryGlobal()->getDefaultLogger()->isCategoryAllowed(LogCategory::CrashDebug))
        writeLog(LogInfo, LogCategory::All, text);
}

void RLSLogWriter::reportCrash(const std::stringstream& report)
{
    const std::string text = report.str();
    if (!text.empty())
        writeLog(LogFatal, LogCategory::AppCrash, text.c_str());
}

void RLSLogWriter::postPendingLogs()
{
    // The file replaces what is in memory, so lines pending only there would be lost. The file
    // itself stays until takePending() removes it.
    m_pending.clear();
    std::ifstream file(m_pendingPath);
    for (std::string line; std::getline(file, line);)
        if (!line.empty())
            m_pending += line + "\n";
    dropOldestLines();
    // A null text sends the backlog alone, and nothing at all if there is none.
    internalWriteLog(m_appCategory.c_str(), nullptr);
}

bool RLSLogWriter::hasPendingLog() const
{
    // Peeking gives the end of file for a missing file as well as for an empty one.
    return std::ifstream(m_pendingPath).peek() != std::ifstream::traits_type::eof();
}

/// Where the service can't be reached for months, each line would else send and write all earlier ones again.
int64_t RLSLogWriter::getNextTime() const
{
    // Each full 1000 bytes add a second of waiting: 500000 bytes wait 500 seconds, and fewer than
    // 1000 don't wait.
    return engine::SteadyClock::seconds() + static_cast<int64_t>(m_pending.size() / pendingBytesPerSecond);
}

std::string RLSLogWriter::takePending()
{
    if (m_pending.empty() || engine::SteadyClock::seconds() < m_nextSending)
        return "";
    m_nextSending = getNextTime();
    m_nextSaving = 0; // Where the service can't be reached, they come back at once, and are in no file by then.
    std::remove(m_pendingPath.c_str());
    return std::exchange(m_pending, "");
}

void RLSLogWriter::dropOldestLines()
{
    if (m_pending.size() <= maxPendingSize)
        return;
    // Cuts at the end of a line, so no partial line stays. With a limit of 10 and 15 characters,
    // the search starts at 4; a line end there leaves exactly 10. If no line end follows,
    // everything goes.
    const size_t lineEnd = m_pending.find('\n', m_pending.size() - maxPendingSize - 1);
    m_pending.erase(0, lineEnd == m_pending.npos ? lineEnd : lineEnd + 1);
}

void RLSLogWriter::savePending()
{
    if (m_pending.empty())
        return;
    m_nextSaving = getNextTime();
    // The lines also stay in memory, so the file is only a copy for a later start.
    engine::Files::replace(m_pendingPath, m_pending);
}
}
