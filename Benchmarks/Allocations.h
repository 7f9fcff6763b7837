#pragma once

#include <benchmark/benchmark.h>

#include <atomic>
#include <cstdint>
#include <cstdlib>
#include <new>

// Counts what a program allocates, in place of the usual operators. Only one source of a program may include this.

inline std::atomic<int64_t> allocations{0};

void* operator new(size_t size)
{
    allocations.fetch_add(1, std::memory_order_relaxed);
    if (void* const memory = std::malloc(size))
        return memory;
    throw std::bad_alloc();
}

void operator delete(void* memory) noexcept
{
    std::free(memory);
}

void operator delete(void* memory, size_t) noexcept
{
    std::free(memory);
}

/// Measures frames and counts the allocations of each, after so many to warm up.
template <class Frame> void measureFrames(benchmark::State& state, int firstFrames, const Frame& frame)
{
    for (int i = 0; i < firstFrames; ++i)
        frame();
    const int64_t before = allocations;
    for (auto _ : state)
        frame();
    state.counters["allocations"] =
        benchmark::Counter(static_cast<double>(allocations - before), benchmark::Counter::kAvgIterations);
}
