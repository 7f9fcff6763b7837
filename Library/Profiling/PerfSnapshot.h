#pragma once

#include <cstdint>

namespace Zentik
{
/// Memory counters at one moment, in bytes.
struct MemorySnapshot
{
    int32_t getFree() const { return counters[1]; }
    void dump() {}

    int32_t counters[6] = {};
};

/// Memory counters and the time of day at one moment.
struct PerfSnapshot : MemorySnapshot
{
    double getTime() const { return static_cast<double>(seconds) + microseconds / 1e6; }
    /// Milliseconds.
    double getTimeSince(const PerfSnapshot& earlier) const
    {
        return static_cast<double>(seconds - earlier.seconds) * 1e3 + (microseconds - earlier.microseconds) / 1e3;
    }

    int64_t seconds = 0; ///< since 1970
    int32_t microseconds = 0;
};
}
