/*
 * Prints what a labelled stretch costs in memory and time. begin() stores a snapshot under its
 * label, and end() compares a fresh one with it.
 */
#include "Library/Profiling/CPerfSpeedTest.h"

#include "Library/Global/CLibraryGlobal.h"
#include "Library/Profiling/CProfiler.h"

#include <cstdio>

namespace Zentik
{
void CPerfSpeedTest::begin(const char* label)
{
    if (!label || !*label)
        return;
    getLibraryGlobal()->getProfiler()->sample(&m_begun[label]);
    std::printf("[Perf SpeedTest-Begin:%s]\n", label);
}

void CPerfSpeedTest::end(const char* label)
{
    const auto begun = m_begun.find(label ? label : "");
    // An end() without its begin() prints nothing.
    if (begun == m_begun.end())
        return;
    PerfSnapshot now;
    getLibraryGlobal()->getProfiler()->sample(&now);
    std::printf("[Perf SpeedTest-End:%s] => free mem:%.2f(mb), mem delta:%d(byte), time delta: %.3f(ms)\n", label,
                now.getFree() / 1048576.0, begun->second.getFree() - now.getFree(), now.getTimeSince(begun->second));
    // The end is the next beginning, so repeated end() calls measure laps.
    begun->second = now;
}
}
