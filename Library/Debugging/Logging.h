#pragma once

#include "Library/Debugging/LogTypes.h"
#include "Library/Files/CCacheable.h"
#include "Library/Util/CProviderBase.h"

#include <array>
#include <cstdarg>
#include <cstdint>
#include <memory>
#include <mutex>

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
    void setMaxMessageSize(size_t size);
    size_t getMaxMessageSize() const { return m_maxMessageSize; }

    void addConsumer(LogWriter* writer) override;
    void deleteConsumer(LogWriter* writer) override;
    void removeConsumer(LogWriter* writer) override;

    void writeLog(LogSeverity severity, int category, const char* message);
    void writeFormatLog(LogSeverity severity, int category, const char* format, ...)
        __attribute__((format(printf, 4, 5)));
    void vWriteFormatLog(LogSeverity severity, int category, const char* format, va_list arguments)
        __attribute__((format(printf, 4, 0)));
    void flush();

    /// Lines written from now on stand one tab further in or out.
    void increaseIndent();
    void decreaseIndent();

    bool isCategoryAllowed(int category) const;
    /// Each word holds the switches of 32 categories.
    void setAllowCategory(int word, uint32_t mask);
    void disableCategory(int word, uint32_t bits);
    /// The main switch of all output.
    void setPlatformDebugEnabled(bool enabled);

private:
    mutable std::recursive_mutex m_lock;
    size_t m_maxMessageSize = 0;
    std::unique_ptr<char[]> m_line;
    int m_indent = 0; ///< tabs
    std::array<uint32_t, 4> m_categories;
    bool m_platformDebugEnabled = true;
};
}
