#pragma once

#include <cstdint>

namespace Zentik
{
/// Memory counters at one moment, in bytes.
struct MemorySnapshot
{
    void dump() {}

    int32_t counters[6] = {}; ///< the second is the free memory
};

/// Memory counters and the time of day at one moment.
struct PerfSnapshot : MemorySnapshot
{
    int64_t seconds = 0;
    int32_t microseconds = 0;
};
}
