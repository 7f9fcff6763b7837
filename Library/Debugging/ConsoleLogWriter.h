/*
 * Sets a log writer's starting level and overrides how it writes and flushes.
 */
#pragma once

#include "Library/Debugging/LogWriter.h"

namespace Zentik
{
/// Writes errors to the platform's log.
class ConsoleLogWriter : public LogWriter
{
public:
    // The level belongs to the base class, so it can't be set in an initializer list.
    ConsoleLogWriter() { m_logLevel = LogError; }
    ~ConsoleLogWriter() override;

    void flush() override;

protected:
    void internalWriteLog(const char* text) override;
};
}
