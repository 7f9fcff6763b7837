#include "Library/Debugging/Logging.h"

#include "Engine/Platform/Clock.h"
#include "Engine/Platform/Log.h"
#include "Library/Debugging/LogWriter.h"

#include <algorithm>
#include <cstdio>
#include <ctime>
#include <memory>
#include <unistd.h>

namespace Zentik
{
namespace
{
constexpr char tabs[] = "\t\t\t\t\t\t\t\t\t\t\t\t\t\t\t\t\t\t\t\t\t\t\t\t\t\t\t\t\t\t\t";
constexpr int maxIndent = sizeof(tabs) - 1;
static_assert(maxIndent == 31);

/// True on a thread that is inside a writer.
thread_local bool writing = false;

void checkText(const char* text, const char* function, int line)
{
    if (!text || !*text)
        engine::reportAssertion("Library/Debugging/Logging", function, line);
}
}

Logger::Logger()
{
    for (std::atomic<uint32_t>& word : m_categories)
        word = ~0u;
}

Logger::~Logger() = default;

bool Logger::init(size_t maxMessageSize)
{
    setMaxMessageSize(maxMessageSize);
    m_indent = 0;
    return true;
}

void Logger::addConsumer(LogWriter* writer)
{
    const WriteLockScope lock(&m_writersLock);
    CProviderBase::addConsumer(writer);
}

void Logger::deleteConsumer(LogWriter* writer)
{
    {
        const WriteLockScope lock(&m_writersLock);
        if (!getConsumers().count(writer))
            return;
        CProviderBase::removeConsumer(writer);
    }
    delete writer;
}

void Logger::removeConsumer(LogWriter* writer)
{
    const WriteLockScope lock(&m_writersLock);
    CProviderBase::removeConsumer(writer);
}

void Logger::writeLog(LogSeverity severity, int category, const char* message)
{
    checkText(message, "writeLog", __LINE__);
    if (isCategoryAllowed(category))
        writeFormatLog(severity, category, "%s", message ? message : "");
}

void Logger::writeFormatLog(LogSeverity severity, int category, const char* format, ...)
{
    va_list arguments;
    va_start(arguments, format);
    vWriteFormatLog(severity, category, format, arguments);
    va_end(arguments);
}

void Logger::vWriteFormatLog(LogSeverity severity, int category, const char* format, va_list arguments)
{
    checkText(format, "vWriteFormatLog", __LINE__);
    const size_t size = m_maxMessageSize;
    if (!isCategoryAllowed(category) || !size || writing)
        return;

    const ReadLockScope lock(&m_writersLock);
    if (!isWanted(severity))
        return;

    const auto line = std::make_unique_for_overwrite<char[]>(size);
    const size_t headerLength = writeHeader(line.get(), size, severity, category);
    if (format)
        std::vsnprintf(line.get() + headerLength, size - headerLength, format, arguments);

    writing = true;
    for (LogWriter* const writer : getConsumers())
        writer->writeLog(severity, category, line.get());
    writing = false;
}

bool Logger::isWanted(LogSeverity severity) const
{
    const std::set<LogWriter*>& writers = getConsumers();
    return std::any_of(writers.begin(), writers.end(),
                       [severity](const LogWriter* writer) { return severity <= writer->getLogLevel(); });
}

size_t Logger::writeHeader(char* line, size_t size, LogSeverity severity, int category) const
{
    const int64_t now = engine::Clock::now();
    const time_t seconds = now / 1'000'000;
    const int milliseconds = static_cast<int>(now / 1000 % 1000);
    tm local;
    localtime_r(&seconds, &local);

    const char* const name = LogCategory::getName(category);
    const int length = std::snprintf(line, size, "[ %s %s %ld %04d-%02d-%02d %02d:%02d:%02d.%03d %ld ] %.*s",
                                     getSeverityName(severity), name ? name : "", static_cast<long>(gettid()),
                                     local.tm_year + 1900, local.tm_mon + 1, local.tm_mday, local.tm_hour, local.tm_min,
                                     local.tm_sec, milliseconds, static_cast<long>(seconds), m_indent.load(), tabs);
    return std::min(static_cast<size_t>(length), size - 1);
}

void Logger::flush()
{
    const ReadLockScope lock(&m_writersLock);
    for (LogWriter* const writer : getConsumers())
        writer->flush();
}

void Logger::increaseIndent()
{
    if (m_indent < maxIndent)
        ++m_indent;
}

void Logger::decreaseIndent()
{
    if (m_indent > 0)
        --m_indent;
}

void Logger::setAllowCategory(int word, uint32_t mask)
{
    if (word >= 0 && word < static_cast<int>(m_categories.size()))
        m_categories[static_cast<size_t>(word)] = mask;
}

void Logger::disableCategory(int word, uint32_t bits)
{
    if (word >= 0 && word < static_cast<int>(m_categories.size()))
        m_categories[static_cast<size_t>(word)] &= ~bits;
}
}
