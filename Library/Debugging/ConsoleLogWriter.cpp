/*
 * Sends log lines to the engine's log under one tag.
 */
#include "Library/Debugging/ConsoleLogWriter.h"

#include "Engine/Platform/Log.h"

#include <cstdio>

namespace Zentik
{
ConsoleLogWriter::~ConsoleLogWriter()
{
    ConsoleLogWriter::flush();
}

void ConsoleLogWriter::flush()
{
    std::fflush(stderr);
}

void ConsoleLogWriter::internalWriteLog(const char* text)
{
    // The text is an argument, not the format, so percent signs in it stay harmless.
    engine::logLine(engine::LogLevel::Verbose, "zen+", "%s", text);
}
}
