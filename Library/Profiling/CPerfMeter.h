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
    double getDeltaMS() const;
    /// How much memory was taken.
    int32_t getDeltaByte() const;

    /// Seconds since 1970.
    double getStartTime() const;
    double getStopTime() const;

private:
    PerfSnapshot m_start;
    PerfSnapshot m_stop;
};
}
