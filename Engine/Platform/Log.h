#pragma once

namespace engine
{
enum class LogLevel
{
    Verbose,
    Debug,
    Info,
    Error
};

/// Writes one line to the log, from any thread.
void logLine(LogLevel level, const char* tag, const char* format, ...) __attribute__((format(printf, 3, 4)));

/// Logs a broken assumption as an error; the program goes on.
void reportAssertion(const char* source, const char* function, int line, const char* note = "");
}
