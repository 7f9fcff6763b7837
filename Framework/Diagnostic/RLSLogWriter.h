#pragma once

#include "Library/Debugging/ICrashReporter.h"
#include "Library/Debugging/LogWriter.h"
#include "Library/Net/HTTP/IWebRequestDelegate.h"

#include <atomic>
#include <cstdint>
#include <string>
#include <thread>

namespace Zentik
{
/// Posts log lines to the log service, errors twice. What couldn't be delivered is kept in a file, and goes with the
/// next line or the next start; when there is much of it, only now and then. Lines may come from any thread; they are
/// formatted and sent on the main thread, which at first is the one that makes the writer.
class RLSLogWriter : public LogWriter, public IWebRequestDelegate, public ICrashReporter
{
public:
    ~RLSLogWriter() override;

    void writeLog(LogSeverity severity, int category, const char* line) override;

    /// May be called again. The pending file lies in the cache folder.
    virtual bool init(const char* serviceUrl, const char* signingKey, const char* alias, const char* appCategory,
                      const char* cacheRoot);
    /// Sends what an earlier run has left.
    virtual void postPendingLogs();
    /// Whether there is a file with undelivered lines.
    bool hasPendingLog() const;

    void reportCrashDebugMessage(unsigned category, const char* text) override;
    void reportCrash(const std::stringstream& report) override;

    void onWebRequestSuccessed(CWebRequestBase*) override {}
    void onWebRequestFailed(CWebRequestBase* request) override;

    virtual bool getTraceEnabled() const { return m_traceEnabled; }
    virtual void setTraceEnabled(bool enabled) { m_traceEnabled = enabled; }
    const std::string& getLogUri() const { return m_logUri; }

protected:
    void internalWriteLog(const char*) override {}
    virtual void internalWriteLog(const char* category, const char* text);
    virtual void internalWriteErrorLog(LogSeverity severity, int category, const char* line);

private:
    void sendLine(LogSeverity severity, int category, const char* line);
    int64_t getNextTime() const;
    std::string takePending();
    void dropOldestLines();
    void savePending();

    std::atomic<std::thread::id> m_mainThread = std::this_thread::get_id();
    std::string m_signingKey;
    std::string m_alias;
    std::string m_appCategory;
    std::string m_logUri;
    std::string m_pendingPath;
    std::string m_pending; ///< lines not delivered yet
    // Seconds of SteadyClock, before which these lines are neither sent nor written to the file again.
    int64_t m_nextSending = 0;
    int64_t m_nextSaving = 0;
    bool m_traceEnabled = false;
};
}
