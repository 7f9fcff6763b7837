/*
 * Draws numbers from one shared 64-bit counter: each draw steps it in one atomic operation and
 * scrambles the value it had before.
 */
#include "Engine/Platform/Random.h"

#include <atomic>
#include <cstdint>
#include <random>

namespace engine
{
namespace
{
/// SplitMix64: its state only counts up, so threads can share it without a lock.
std::atomic<uint64_t>& getState()
{
    static std::atomic<uint64_t> state = (static_cast<uint64_t>(std::random_device()()) << 32) ^ std::random_device()();
    return state;
}
}

int Random::next()
{
    uint64_t mixed = getState().fetch_add(0x9E3779B97F4A7C15, std::memory_order_relaxed);
    mixed = (mixed ^ mixed >> 30) * 0xBF58476D1CE4E5B9;
    mixed = (mixed ^ mixed >> 27) * 0x94D049BB133111EB;
    // Keeps the top 31 bits, so the int is never negative.
    return static_cast<int>((mixed ^ mixed >> 31) >> 33);
}

void Random::repeat(uint64_t seed)
{
    getState() = seed;
}

float Random::between(float low, float high)
{
    constexpr double range = 2147483648.0;
    // From 0 to 10, a draw of 2^30 gives 5.
    return static_cast<float>(low + (static_cast<double>(high) - low) * (next() / range));
}
}
