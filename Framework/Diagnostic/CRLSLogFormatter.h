#pragma once

#include "Library/Debugging/ILogFormatter.h"

namespace Zentik
{
/// Puts user and application in front of a log line.
class CRLSLogFormatter : public ILogFormatter
{
public:
    void formatLogMessage(LogSeverity severity, int category, const char* line, std::string& out) override;
};
}
