/*
 * Serves the time of day and a steady time, both in microseconds. While stoppedAt is nonzero both
 * return it; otherwise each reads a system clock.
 */
#include "Engine/Platform/Clock.h"

#include "Engine/Platform/SteadyClock.h"

#include <atomic>
#include <chrono>
#include <ctime>

namespace engine
{
namespace
{
std::atomic<int64_t> stoppedAt = 0;

int64_t sinceEpoch()
{
    const auto time = std::chrono::system_clock::now().time_since_epoch();
    return std::chrono::duration_cast<std::chrono::microseconds>(time).count();
}

int64_t sinceBoot()
{
    timespec time{};
    clock_gettime(CLOCK_BOOTTIME, &time);
    return int64_t{time.tv_sec} * 1'000'000 + time.tv_nsec / 1000;
}
}

int64_t Clock::now()
{
    const int64_t time = stoppedAt;
    return time ? time : sinceEpoch();
}

int64_t SteadyClock::now()
{
    // Fixed at the first call, so a later change to the time of day doesn't make steady time jump.
    static const int64_t boot = sinceEpoch() - sinceBoot();
    const int64_t time = stoppedAt;
    return time ? time : boot + sinceBoot();
}

void Clock::set(int64_t microseconds)
{
    stoppedAt = microseconds;
}
}
