/*
 * Drops lines less serious than the writer's level and passes the rest to internalWriteLog, first
 * reshaped by the formatter if one is set.
 */
#include "Library/Debugging/LogWriter.h"

#include "Library/Debugging/ILogFormatter.h"

namespace Zentik
{
void LogWriter::writeLog(LogSeverity severity, int category, const char* line)
{
    if (severity > m_logLevel)
        return;
    if (!m_logFormatter)
    {
        internalWriteLog(line);
        return;
    }
    std::string text;
    m_logFormatter->formatLogMessage(severity, category, line, text);
    internalWriteLog(text.c_str());
}
}
