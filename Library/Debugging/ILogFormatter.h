#pragma once

#include "Library/Debugging/LogTypes.h"

#include <string>

namespace Zentik
{
/// Turns a log line into the text that a writer emits.
class ILogFormatter
{
public:
    virtual ~ILogFormatter() = default;

    virtual void formatLogMessage(LogSeverity severity, int category, const char* line, std::string& out) = 0;
    virtual void formatErrorLogMessage(LogSeverity severity, int category, const char* text, std::string& out)
    {
        formatLogMessage(severity, category, text, out);
    }
};
}
