#include "Engine/Platform/Log.h"

#include "Engine/Platform/NotBuiltYet.h"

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
    const size_t textStart = line.size();

    va_list arguments;
    va_start(arguments, format);
    va_list again;
    va_copy(again, arguments);
    const int length = std::vsnprintf(nullptr, 0, format, arguments);
    va_end(arguments);
    if (length > 0)
    {
        line.resize(textStart + static_cast<size_t>(length));
        std::vsnprintf(line.data() + textStart, static_cast<size_t>(length) + 1, format, again);
    }
    va_end(again);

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

void logNotBuiltYet(const char* function)
{
    logLine(LogLevel::Info, "engine", "not built yet: %s", function);
}
}
