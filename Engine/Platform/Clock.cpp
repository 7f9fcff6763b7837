#include "Engine/Platform/Clock.h"

#include <atomic>
#include <chrono>

namespace engine
{
namespace
{
std::atomic<int64_t> stoppedAt = 0;
}

int64_t Clock::now()
{
    if (const int64_t time = stoppedAt)
        return time;
    const auto sinceEpoch = std::chrono::system_clock::now().time_since_epoch();
    return std::chrono::duration_cast<std::chrono::microseconds>(sinceEpoch).count();
}

void Clock::set(int64_t microseconds)
{
    stoppedAt = microseconds;
}
}
