/*
 * Logs the free memory at each trace point, with the change in memory and time since the previous
 * point and since the first.
 */
#include "Library/Profiling/CPerfTrace.h"

#include "Library/Debugging/Logging.h"
#include "Library/Global/CLibraryGlobal.h"
#include "Library/Profiling/CProfiler.h"

namespace Zentik
{
CPerfTrace* CPerfTrace::getInstance()
{
    // Built on first use, so the first getInstance() call sets the starting point.
    static CPerfTrace trace;
    return &trace;
}

CPerfTrace::CPerfTrace()
{
    getLibraryGlobal()->getProfiler()->sample(&m_first);
    // The first trace therefore shows equal S and L values.
    m_last = m_first;
}

void CPerfTrace::trace(const char* label)
{
    PerfSnapshot now;
    getLibraryGlobal()->getProfiler()->sample(&now);
    getLibraryGlobal()->getDefaultLogger()->writeFormatLog(
        LogDebug, LogCategory::Perf,
        "[Perf trace:%s] => free mem:%.2f(mb), mem delta S:%d(byte), time delta S: %.3f(ms), mem delta L:%d(byte), "
        "time delta L:%.3f(ms)",
        label ? label : "", now.getFree() / 1048576.0, m_last.getFree() - now.getFree(), now.getTimeSince(m_last),
        m_first.getFree() - now.getFree(), now.getTimeSince(m_first));
    m_last = now;
}
}
