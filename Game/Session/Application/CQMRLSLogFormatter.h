#pragma once

#include "Library/Debugging/ILogFormatter.h"

/// Writes log lines and error records for the remote log service, with who and what they come from.
class CQMRLSLogFormatter : public Zentik::ILogFormatter
{
public:
    void formatLogMessage(Zentik::LogSeverity severity, int category, const char* line, std::string& out) override;
    void formatErrorLogMessage(Zentik::LogSeverity severity, int category, const char* text, std::string& out) override;
};
