#pragma once

#include "Library/Profiling/PerfSnapshot.h"

namespace Zentik
{
/// Measures time and memory between start and stop.
class CPerfMeter
{
public:
    void start();
    void stop();

    /// Milliseconds from start to stop.
    double getDeltaMS() const { return m_stop.getTimeSince(m_start); }
    /// How much memory was taken.
    int32_t getDeltaByte() const { return m_start.getFree() - m_stop.getFree(); }

    /// Seconds since 1970.
    double getStartTime() const { return m_start.getTime(); }
    double getStopTime() const { return m_stop.getTime(); }

private:
    PerfSnapshot m_start;
    PerfSnapshot m_stop;
};
}
