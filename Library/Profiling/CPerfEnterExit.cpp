#include "Library/Profiling/CPerfEnterExit.h"

#include "Library/Debugging/Logging.h"
#include "Library/Global/CLibraryGlobal.h"
#include "Library/Util/CStringBuffer.h"

#include <algorithm>
#include <cmath>
#include <cstdarg>
#include <cstdio>

namespace Zentik
{
namespace
{
constexpr char enter[] = "[Enter] ";
constexpr char leave[] = "[Exit]  ";
static_assert(sizeof(enter) == sizeof(leave));

void log(const char* text)
{
    getLibraryGlobal()->getDefaultLogger()->writeLog(LogDebug, LogCategory::Perf, text);
}
}

CPerfEnterExit::CPerfEnterExit(const char* format, ...)
{
    va_list arguments;
    va_start(arguments, format);
    const int prefix = std::snprintf(m_text, sizeof(m_text), "%s", enter);
    std::vsnprintf(m_text + prefix, sizeof(m_text) - static_cast<size_t>(prefix), format, arguments);
    va_end(arguments);

    log(m_text);
    getLibraryGlobal()->getDefaultLogger()->increaseIndent();
    m_meter.start();
}

CPerfEnterExit::~CPerfEnterExit()
{
    m_meter.stop();
    getLibraryGlobal()->getDefaultLogger()->decreaseIndent();

    const double kilobytes = m_meter.getDeltaByte() / 1024.0;
    const bool isLarge = std::abs(kilobytes) > 1024;
    const double milliseconds = m_meter.getDeltaMS();
    const bool isLong = milliseconds > 1000;
    log(CStringBuffer<128>("[Perf delta=> mem: %.2f%s, time: %.2f%s]", isLarge ? kilobytes / 1024 : kilobytes,
                           isLarge ? "mb" : "kb", isLong ? milliseconds / 1000 : milliseconds, isLong ? "s" : "ms"));

    std::copy_n(leave, sizeof(leave) - 1, m_text);
    log(m_text);
}
}
