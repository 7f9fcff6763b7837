#pragma once

#include "Library/Debugging/Logging.h"
#include "Library/Global/CLibraryGlobal.h"

namespace Zentik
{
/// Logs what became of a file. Include this in sources only.
template <class... A> void logFile(LogSeverity severity, const char* format, A... arguments)
{
    if (Logger* const logger = getLibraryGlobal()->getDefaultLogger())
        logger->writeFormatLog(severity, LogCategory::File, format, arguments...);
}
}
