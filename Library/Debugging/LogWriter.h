#pragma once

#include "Library/Debugging/LogTypes.h"

namespace Zentik
{
class ILogFormatter;

/// The base of everything that emits log lines.
class LogWriter
{
public:
    virtual ~LogWriter() = default;

    /// Takes the lines that are at least as serious as its level.
    virtual void writeLog(LogSeverity severity, int category, const char* line);
    virtual void flush() {}

    void setLogLevel(LogSeverity level) { m_logLevel = level; }
    /// The writer doesn't own it. Null lets lines pass as they are.
    void setLogFormatter(ILogFormatter* formatter) { m_logFormatter = formatter; }
    ILogFormatter* getLogFormatter() const { return m_logFormatter; }

protected:
    virtual void internalWriteLog(const char* text) = 0;

    LogSeverity m_logLevel = LogDebug;

private:
    ILogFormatter* m_logFormatter = nullptr;
};
}
