/*
 * Both methods copy the text unchanged over whatever the output string held, and ignore severity
 * and number.
 */
#include "Game/Application/CQMRLSLogFormatter.h"

#include "Engine/Platform/NotBuiltYet.h"

void CQMRLSLogFormatter::formatLogMessage(Zentik::LogSeverity, int, const char* line, std::string& out)
{
    NOT_BUILT_YET;
    // The pointer must not be null, since std::string can't be assigned from one.
    out = line;
}

void CQMRLSLogFormatter::formatErrorLogMessage(Zentik::LogSeverity, int, const char* text, std::string& out)
{
    NOT_BUILT_YET;
    out = text;
}
