#pragma once

#include <cstdint>
#include <mutex>
#include <set>

namespace Zentik
{
/// Counters of tracked memory, for a memory tracker. There is none yet.
struct MemoryInfo
{
    void dumpStat() { counters[4] = counters[0]; }
    void dump() {}

    int32_t counters[5] = {};
    std::set<void*> blocks;
    std::mutex lock;
};
}
