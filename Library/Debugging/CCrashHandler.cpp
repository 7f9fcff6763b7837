/*
 * Passes debug messages, the report and key-value pairs to the reporters through
 * forEachConsumer(). A debug message is formatted once, before the loop, so reporters receive
 * finished text.
 */
#include "Library/Debugging/CCrashHandler.h"

#include <cstdarg>
#include <cstdio>

namespace Zentik
{
namespace
{
constexpr size_t longestMessage = 4095;
}

void CCrashHandler::reportCrashDebugMessage(unsigned category, const char* format, ...)
{
    char text[longestMessage + 1] = "";
    va_list arguments;
    va_start(arguments, format);
    // Longer messages are cut to 4095 characters; the last byte is kept for the closing zero.
    std::vsnprintf(text, sizeof(text), format, arguments);
    va_end(arguments);
    forEachConsumer([&](ICrashReporter* reporter) { reporter->reportCrashDebugMessage(category, text); });
}

void CCrashHandler::uploadCrashReport()
{
    forEachConsumer([this](ICrashReporter* reporter) { reporter->reportCrash(m_report); });
}

void CCrashHandler::reportKeyValue(const char* key, const char* value)
{
    forEachConsumer([=](ICrashReporter* reporter) { reporter->reportKeyValue(key, value); });
}
}
