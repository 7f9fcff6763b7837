#pragma once

#include "Library/Debugging/ICrashReporter.h"
#include "Library/Util/CProviderBase.h"

#include <sstream>
#include <string>

namespace Zentik
{
/// Passes what is known about a crash on to every reporter.
class CCrashHandler : public CProviderBase<ICrashReporter>
{
public:
    virtual void install() {}
    virtual void uninstall() {}
    virtual void handleUncaughtException(const char* /*name*/, const char* /*reason*/, const char* /*callstack*/) {}
    virtual void reportCrashDebugMessage(unsigned category, const char* format, ...)
        __attribute__((format(printf, 3, 4)));
    virtual void uploadCrashReport();
    virtual void reportKeyValue(const char* key, const char* value);

    // These do nothing, so the report is always empty.

    void collectCallstack() {}
    void collectContextInfo() {}
    void saveCrashReport() {}
    void loadCrashReport() {}
    void getReportFilePath(std::string& /*path*/) {}

private:
    std::stringstream m_report;
};
}
