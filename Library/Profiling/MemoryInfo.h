#pragma once

#include <cstdint>
#include <mutex>
#include <set>

namespace Zentik
{
/// Counters of tracked memory.
struct MemoryInfo
{
    void dumpStat() { counters[4] = counters[0]; }
    void dump() {}

    int32_t counters[5] = {};
    std::set<void*> blocks;
    std::mutex lock;
};
}
