/*
 * Replaces the output with the user and application contexts in brackets, then the line, which
 * must not be null; severity and category don't matter.
 */
#include "Framework/Diagnostic/CRLSLogFormatter.h"

#include "Framework/Context/CAppContext.h"
#include "Framework/Context/CUserContext.h"
#include "Framework/Engine/CEngine.h"

namespace Zentik
{
void CRLSLogFormatter::formatLogMessage(LogSeverity, int, const char* line, std::string& out)
{
    std::string user;
    getEngine()->getUserContext()->toString(user);
    std::string application;
    getEngine()->getAppContext()->toString(application);
    out = "[  " + user + " " + application + " ] " + line;
}
}
