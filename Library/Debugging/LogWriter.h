#pragma once

#include "Library/Debugging/LogTypes.h"

#include <atomic>

namespace Zentik
{
class ILogFormatter;

/// The base of everything that emits log lines. Lines may come from several threads at once. Lines that a writer itself
/// logs while it writes are dropped.
class LogWriter
{
public:
    virtual ~LogWriter() = default;

    /// Takes the lines that are at least as serious as its level.
    virtual void writeLog(LogSeverity severity, int category, const char* line);
    virtual void flush() {}

    void setLogLevel(LogSeverity level) { m_logLevel = level; }
    LogSeverity getLogLevel() const { return m_logLevel; }
    /// The writer doesn't own it. Null lets lines pass as they are.
    void setLogFormatter(ILogFormatter* formatter) { m_logFormatter = formatter; }
    ILogFormatter* getLogFormatter() const { return m_logFormatter; }

protected:
    virtual void internalWriteLog(const char* text) = 0;

    std::atomic<LogSeverity> m_logLevel = LogDebug;

private:
    ILogFormatter* m_logFormatter = nullptr;
};
}
