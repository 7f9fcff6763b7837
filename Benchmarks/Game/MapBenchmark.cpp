#include "Benchmarks/Game/Farm.h"
#include "Tests/Support/MapObjects.h"

#include <benchmark/benchmark.h>

using namespace engine;

namespace
{
constexpr int busyFarm = 2000;

constexpr int kinds[] = {50, 92, 1004, 1801, 1802, 2401, 2403, 2404, 2405, 2406};

/// Decorations of many kinds, so that neighbours seldom share a picture.
class BusyFarm : public Farm
{
public:
    explicit BusyFarm(int64_t count) : Farm(decorations(), count)
    {
        for (const int id : kinds)
            fetch("decorations", id);
    }

private:
    static Items decorations()
    {
        Items all;
        for (const int id : kinds)
            all.push_back(makeItem({id, "decorations", 2, 2}));
        return all;
    }
};

/// Grows with the objects, no faster.
void buildFarm(benchmark::State& state)
{
    BusyFarm farm(state.range());
    for (auto _ : state)
    {
        const AutoreleasePool pool;
        farm.build();
    }
    state.SetComplexityN(state.range());
}
BENCHMARK(buildFarm)->RangeMultiplier(2)->Range(450, 3600)->Complexity()->Unit(benchmark::kMillisecond);

/// Under 4 ms of the main thread. The nearer the camera, the less is on the screen, and the less time a frame takes.
void drawFarm(benchmark::State& state)
{
    BusyFarm farm(busyFarm);
    farm.build();
    farm.show(static_cast<float>(state.range(0)) / 100);
    int frame = 0;
    for (auto _ : state)
    {
        if (state.range(1))
            farm.pan({static_cast<float>(++frame % 200), static_cast<float>(frame % 100)});
        Director::instance()->drawFrame();
    }
    state.counters["draw calls"] = g_uNumberOfDraws;
}
BENCHMARK(drawFarm)
    ->ArgNames({"zoom", "panning"})
    ->ArgsProduct({{70, 100, 300}, {0, 1}})
    ->Unit(benchmark::kMicrosecond);

/// Under 0.2 ms.
void pickObject(benchmark::State& state)
{
    BusyFarm farm(busyFarm);
    farm.build();
    farm.show(static_cast<float>(state.range(0)) / 100);
    int tap = 0;
    int hits = 0;
    for (auto _ : state)
    {
        tap = (tap + 7919) % (960 * 640);
        hits += farm.map->getTouchedAreaBase(static_cast<float>(tap % 960), static_cast<float>(tap / 960), "", false) !=
                nullptr;
    }
    state.counters["hits"] = benchmark::Counter(hits, benchmark::Counter::kAvgIterations);
}
BENCHMARK(pickObject)->ArgName("zoom")->Arg(70)->Arg(100)->Arg(300)->Unit(benchmark::kMicrosecond);
}
