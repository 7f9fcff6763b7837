/*
 * Builds each log line once and hands the same text to the registered writers. writeLog and
 * writeFormatLog both end in vWriteFormatLog, which makes the cheap checks first, then takes the
 * read lock, asks whether some writer wants the severity, and only then allocates and formats. The
 * thread-local `writing` marks a thread that is inside a writer: logging and flushing return early
 * on it, and WritersChange learns from it that its thread already holds the read lock.
 */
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

/// On a thread that is inside a writer, the logger that called it.
thread_local const Logger* writing = nullptr;

void checkText(const char* text, const char* function, int line)
{
    if (!text || !*text)
        engine::reportAssertion("Library/Debugging/Logging", function, line);
}
}

/// Holds the lock for changing the writers. A writer that changes them stands in the way itself, and steps aside.
class Logger::WritersChange
{
public:
    explicit WritersChange(Logger& logger) : m_lock(logger.m_writersLock), m_isInWriter(writing == &logger)
    {
        if (m_isInWriter)
            m_lock.unlock();
        m_lock.writeLock();
    }
    ~WritersChange()
    {
        m_lock.unlock();
        // The ReadLockScope further up this thread's stack will release a read lock when it ends,
        // so there has to be one again.
        if (m_isInWriter)
            m_lock.readLock();
    }

private:
    ReadWriteLock& m_lock;
    const bool m_isInWriter;
};

Logger::Logger()
{
    for (std::atomic<uint32_t>& word : m_categories)
        word = ~0u;
}

Logger::~Logger() = default;

bool Logger::init(size_t maxMessageSize)
{
    // The limit starts at zero, which drops every line, so nothing is logged before a size is set.
    setMaxMessageSize(maxMessageSize);
    m_indent = 0;
    return true;
}

void Logger::addConsumer(LogWriter* writer)
{
    const WritersChange change(*this);
    CProviderBase::addConsumer(writer);
}

void Logger::deleteConsumer(LogWriter* writer)
{
    {
        const WritersChange change(*this);
        if (!getConsumers().count(writer))
            return;
        CProviderBase::removeConsumer(writer);
    }
    // The write lock is released by now, so a destructor that logs doesn't wait for its own
    // thread.
    delete writer;
}

void Logger::removeConsumer(LogWriter* writer)
{
    const WritersChange change(*this);
    CProviderBase::removeConsumer(writer);
}

void Logger::writeLog(LogSeverity severity, int category, const char* message)
{
    checkText(message, "writeLog", __LINE__);
    // As an argument, the message may contain percent signs without their being read as a format.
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
    // One copy serves the whole call, because another thread may change the limit between
    // allocating and formatting.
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

    callWriters([&](LogWriter* writer) { writer->writeLog(severity, category, line.get()); });
}

template <class F> void Logger::callWriters(F function) const
{
    writing = this;
    forEachConsumer(function);
    writing = nullptr;
}

bool Logger::isWanted(LogSeverity severity) const
{
    const std::set<LogWriter*>& writers = getConsumers();
    // Lower numbers are more serious: LogError (1) passes a writer at LogWarning (2), LogInfo (3)
    // doesn't. Without writers the answer is false.
    return std::any_of(writers.begin(), writers.end(),
                       [severity](const LogWriter* writer) { return severity <= writer->getLogLevel(); });
}

size_t Logger::writeHeader(char* line, size_t size, LogSeverity severity, int category) const
{
    // Counts microseconds: 12'345'678 gives 12 seconds and 345 milliseconds.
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
    // snprintf returns the length it wanted, not what fitted. A header of 60 characters in a line
    // of 20 gives 19, which leaves vsnprintf one byte for the closing zero.
    return std::min(static_cast<size_t>(length), size - 1);
}

void Logger::flush()
{
    if (writing)
        return;
    const ReadLockScope lock(&m_writersLock);
    callWriters([](LogWriter* writer) { writer->flush(); });
}

void Logger::increaseIndent()
{
    if (m_indent < maxIndent)
        ++m_indent;
}

void Logger::decreaseIndent()
{
    // With a negative count, "%.*s" in writeHeader would ignore the precision and print all 31
    // tabs.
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
    // Json is 33, so it sits in word 1 at bit 1, and disableCategory(1, 2) mutes it alone.
    if (word >= 0 && word < static_cast<int>(m_categories.size()))
        m_categories[static_cast<size_t>(word)] &= ~bits;
}
}
