#include "Engine/Scene/Director.h"
#include "Tests/Play/GameProcess.h"
#include "Tests/Play/Player.h"

#include <benchmark/benchmark.h>
#include <jni.h>

#include <string_view>

using namespace std::chrono_literals;

/// Says that Java's native methods stand in the program itself.
extern "C" JNIEXPORT jint JNICALL JNI_OnLoad_meadowrun(JavaVM*, void*)
{
    return JNI_VERSION_1_8;
}

namespace
{
/// Under 60 draw calls. The time is that of the game alone: nothing is painted.
void restOnSampleFarm(benchmark::State& state)
{
    Player player;
    player.pass(2s);
    for (auto _ : state)
        player.ask([] { engine::Director::instance()->drawFrame(); });
    state.counters["draw calls"] = player.ask([] { return engine::g_uNumberOfDraws; });
}
BENCHMARK(restOnSampleFarm)->UseRealTime()->Unit(benchmark::kMicrosecond);
}

/// The benchmarks, or the game of one of them.
int main(int argc, char** argv)
{
    if (argc > 1 && std::string_view(argv[1]) == "--game")
        return GameProcess::serve(argc, argv);
    benchmark::Initialize(&argc, argv);
    benchmark::RunSpecifiedBenchmarks();
}
