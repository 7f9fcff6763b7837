#pragma once

#include <cstddef>
#include <string>

/// Finds what a program keeps although it should have ended. Leak checkers don't see it, since something still points
/// to it. Works under the address sanitizer only.
namespace growth
{
/// From now on the program's allocations are noted.
void startNoting();
/// The next ones aren't. What ends later still counts as ended.
void stopNoting();

struct Kept
{
    size_t bytes = 0;
    std::string places{}; ///< where the most of it was allocated, with their callers
};
/// Of what was noted. Only allocations with a caller in our own sources count.
Kept findKept();
}
