#include "Engine/Platform/Log.h"

#include "Engine/Base/Format.h"

#include <cstdarg>
#include <cstdio>
#include <string>

namespace engine
{
void logLine(LogLevel level, const char* tag, const char* format, ...)
{
    constexpr char letters[] = {'V', 'D', 'I', 'E'};
    std::string line = {letters[static_cast<int>(level)], ' '};
    line.append(tag).append(": ");

    va_list arguments;
    va_start(arguments, format);
    appendFormat(line, format, arguments);
    va_end(arguments);

    // In one piece, so that the lines of two threads don't mix.
    line += '\n';
    std::fwrite(line.data(), 1, line.size(), stderr);
}

void reportAssertion(const char* source, const char* function, int line, const char* note)
{
    const bool hasNote = note && *note;
    logLine(LogLevel::Error, "assertion", "%s function:%s line:%d%s%s", source, function, line, hasNote ? " " : "",
            hasNote ? note : "");
}
}
