/*
 * Appends a row of memory counters to perf.log every second while it runs. start() opens the file
 * and schedules onSample(), which writes each snapshot that it takes; stop() undoes both. An open
 * m_file is the sign that it runs.
 */
#include "Library/Profiling/CPerfMonitor.h"

#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scheduler.h"
#include "Library/Debugging/Logging.h"
#include "Library/Global/CLibraryGlobal.h"
#include "Library/Profiling/CProfiler.h"

namespace Zentik
{
CPerfMonitor::~CPerfMonitor()
{
    stop();
}

void CPerfMonitor::start()
{
    // A second start() begins anew instead of scheduling twice.
    stop();
    m_snapshots.clear();
    m_file = std::fopen((getLibraryGlobal()->getDefaultLogger()->getCacheRootPath() + "/perf.log").c_str(), "w");
    if (m_file)
        engine::Director::instance()->getScheduler()->schedule({this, &CPerfMonitor::onSample}, 1);
}

void CPerfMonitor::stop()
{
    if (!m_file)
        return;
    engine::Director::instance()->getScheduler()->unschedule({this, &CPerfMonitor::onSample});
    std::fclose(m_file);
    m_file = nullptr;
}

void CPerfMonitor::onSample(float)
{
    PerfSnapshot& now = m_snapshots.emplace_back();
    getLibraryGlobal()->getProfiler()->sample(&now);
    const auto& counters = now.counters;
    std::fprintf(m_file, "%d,%d,%d,%d,%df,%d\n", counters[0], counters[1], counters[2], counters[3], counters[5],
                 counters[4]);
    // Rows written so far outlive a crash.
    std::fflush(m_file);
}
}
