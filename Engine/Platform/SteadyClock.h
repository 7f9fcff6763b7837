#pragma once

#include <cstdint>

namespace engine
{
/// For how long things take. It shows the same as Clock when the game starts, and then goes evenly: also while the
/// phone sleeps, and when somebody sets its clock. What stops Clock stops it too. Any thread.
struct SteadyClock
{
    /// Microseconds.
    static int64_t now();
    static int64_t milliseconds() { return now() / 1000; }
    static int64_t seconds() { return now() / 1'000'000; }
};
}
