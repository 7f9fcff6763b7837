/*
 * Turns a printf-style call into one line of text and hands it to Android's log or, elsewhere, to
 * standard error. logLine formats the whole message first and then calls write once;
 * reportAssertion goes through logLine too.
 */
#include "Engine/Platform/Log.h"

#include "Engine/Base/Format.h"

#include <cstdarg>
#include <cstdio>
#include <string>

#ifdef __ANDROID__
#include <android/log.h>
#endif

namespace engine
{
namespace
{
#ifdef __ANDROID__
/// Nobody sees what an app writes to its standard error.
void write(LogLevel level, const char* tag, const std::string& text)
{
    // Indexed by LogLevel, so the order must follow the enum: Error is 3 and picks the last entry.
    constexpr int priorities[] = {ANDROID_LOG_VERBOSE, ANDROID_LOG_DEBUG, ANDROID_LOG_INFO, ANDROID_LOG_ERROR};
    __android_log_write(priorities[static_cast<int>(level)], tag, text.c_str());
}
#else
/// In one piece, so that the lines of two threads don't mix.
void write(LogLevel level, const char* tag, const std::string& text)
{
    constexpr char letters[] = {'V', 'D', 'I', 'E'};
    std::string line = {letters[static_cast<int>(level)], ' '};
    line.append(tag).append(": ").append(text) += '\n';
    std::fwrite(line.data(), 1, line.size(), stderr);
}
#endif
}

void logLine(LogLevel level, const char* tag, const char* format, ...)
{
    std::string text;
    va_list arguments;
    va_start(arguments, format);
    appendFormat(text, format, arguments);
    va_end(arguments);
    write(level, tag, text);
}

void reportAssertion(const char* source, const char* function, int line, const char* note)
{
    // Null and empty notes count alike; the space before the note goes with it.
    const bool hasNote = note && *note;
    logLine(LogLevel::Error, "assertion", "%s function:%s line:%d%s%s", source, function, line, hasNote ? " " : "",
            hasNote ? note : "");
}
}
