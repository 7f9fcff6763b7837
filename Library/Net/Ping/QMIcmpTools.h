#pragma once

#include <chrono>

/// The clock that pings and requests are measured with. It never jumps.
struct QMIcmpTools
{
    static long long getTimeInMilliseconds()
    {
        using namespace std::chrono;
        return duration_cast<milliseconds>(steady_clock::now().time_since_epoch()).count();
    }
    static long long getMilliSpan(long long since) { return getTimeInMilliseconds() - since; }
};
