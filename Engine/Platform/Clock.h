#pragma once

#include <cstdint>

namespace engine
{
/// The time of day, which the player may set. SteadyClock tells how long things take. Any thread.
struct Clock
{
    /// Microseconds since 1970.
    static int64_t now();
    static int64_t milliseconds() { return now() / 1000; }
    static int64_t seconds() { return now() / 1'000'000; }
    /// Stops the clock at a time, for tests; 0 lets it run again.
    static void set(int64_t microseconds);
};
}
