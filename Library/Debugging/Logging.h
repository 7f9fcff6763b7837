#pragma once

#include "Library/Debugging/LogTypes.h"
#include "Library/Files/CCacheable.h"
#include "Library/Threading/ReadWriteLock.h"
#include "Library/Util/CProviderBase.h"

#include <array>
#include <atomic>
#include <cstdarg>
#include <cstddef>
#include <cstdint>

namespace Zentik
{
class LogWriter;

/// Filters log lines by category and hands them, behind a header, to its writers. Any thread.
/// The cache folder holds what couldn't be sent yet.
class Logger : public CCacheable, public CProviderBase<LogWriter>
{
public:
    Logger();
    ~Logger() override;

    /// Longer lines are cut.
    bool init(size_t maxMessageSize);
    void setMaxMessageSize(size_t size) { m_maxMessageSize = size; }
    size_t getMaxMessageSize() const { return m_maxMessageSize; }

    void addConsumer(LogWriter* writer) override;
    void deleteConsumer(LogWriter* writer) override;
    void removeConsumer(LogWriter* writer) override;

    /// A line of a category that isn't allowed, or that no writer wants, is never put together.
    void writeLog(LogSeverity severity, int category, const char* message);
    void writeFormatLog(LogSeverity severity, int category, const char* format, ...)
        __attribute__((format(printf, 4, 5)));
    void vWriteFormatLog(LogSeverity severity, int category, const char* format, va_list arguments)
        __attribute__((format(printf, 4, 0)));
    void flush();

    /// Lines written from now on stand one tab further in or out. Main thread.
    void increaseIndent();
    void decreaseIndent();

    bool isCategoryAllowed(int category) const
    {
        if (!m_platformDebugEnabled || category < 0 || category >= 32 * static_cast<int>(m_categories.size()))
            return false;
        return m_categories[static_cast<size_t>(category) / 32] >> (category % 32) & 1;
    }
    /// Each word holds the switches of 32 categories.
    void setAllowCategory(int word, uint32_t mask);
    void disableCategory(int word, uint32_t bits);
    /// The main switch of all output.
    void setPlatformDebugEnabled(bool enabled) { m_platformDebugEnabled = enabled; }

private:
    class WritersChange;
    template <class F> void callWriters(F function) const;
    bool isWanted(LogSeverity severity) const;
    size_t writeHeader(char* line, size_t size, LogSeverity severity, int category) const;

    /// Held for reading while writers work, so that two threads can log side by side.
    mutable ReadWriteLock m_writersLock;
    std::atomic<size_t> m_maxMessageSize = 0;
    std::atomic<int> m_indent = 0; ///< tabs
    std::array<std::atomic<uint32_t>, 4> m_categories;
    std::atomic<bool> m_platformDebugEnabled = true;
};
}
