#pragma once

#include <iosfwd>

namespace Zentik
{
/// Takes crash reports and the messages that led there.
class ICrashReporter
{
public:
    virtual ~ICrashReporter() = default;

    virtual void reportCrashDebugMessage(unsigned category, const char* text) = 0;
    virtual void reportCrash(const std::stringstream& report) = 0;
    virtual void reportKeyValue(const char* /*key*/, const char* /*value*/) {}
};
}
