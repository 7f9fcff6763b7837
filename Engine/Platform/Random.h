#pragma once

#include <cstdint>

namespace engine
{
/// The one source of chance, seeded once. Any thread.
struct Random
{
    /// 0 to 2^31 - 1.
    static int next();
    static float between(float low, float high);
    /// From now on the draws are those of this number, for tests.
    static void repeat(uint64_t seed);
};
}
