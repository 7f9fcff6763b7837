#include "Engine/Scene/Director.h"
#include "Host/GameServer.h"
#include "Tests/Play/GameProcess.h"
#include "Tests/Play/Player.h"

#include <GLES2/gl2.h>
#include <SDL.h>
#include <benchmark/benchmark.h>
#include <jni.h>

#include <cstdlib>
#include <optional>
#include <string_view>

using namespace std::chrono_literals;

/// Says that Java's native methods stand in the program itself.
extern "C" JNIEXPORT jint JNICALL JNI_OnLoad_meadowrun(JavaVM*, void*)
{
    return JNI_VERSION_1_8;
}

namespace
{
/// Some 60 draw calls. The time is that of the game alone: nothing is painted.
void restOnSampleFarm(benchmark::State& state)
{
    Player player;
    player.pass(2s);
    for (auto _ : state)
        player.ask([] { engine::Director::instance()->drawFrame(); });
    state.counters["draw calls"] = player.ask([] { return engine::g_uNumberOfDraws; });
}
BENCHMARK(restOnSampleFarm)->UseRealTime()->Unit(benchmark::kMicrosecond);

/// What all textures take on the graphics card, in MB. OpenGL ES 2 doesn't tell, but its later versions do.
double getTextureMemory()
{
    enum Question : unsigned
    {
        Width = 0x1000,
        Height = 0x1001,
        RedBits = 0x805C,
        AlphaBits = 0x805F,
        IsCompressed = 0x86A1
    };
    constexpr unsigned mostNames = 10000;
    constexpr int compressedBits = 4; ///< a pixel
    const auto ask =
        reinterpret_cast<void (*)(unsigned, int, unsigned, int*)>(SDL_GL_GetProcAddress("glGetTexLevelParameteriv"));
    double bits = 0;
    for (unsigned name = 1; ask && name < mostNames; ++name)
    {
        if (!glIsTexture(name))
            continue;
        glBindTexture(GL_TEXTURE_2D, name);
        const auto get = [&](unsigned question)
        {
            int value = 0;
            ask(GL_TEXTURE_2D, 0, question, &value);
            return value;
        };
        int each = get(IsCompressed) ? compressedBits : 0;
        for (unsigned channel = RedBits; !get(IsCompressed) && channel <= AlphaBits; ++channel)
            each += get(channel);
        bits += double(get(Width)) * get(Height) * each;
    }
    return bits / 8e6;
}

/// Until the farm stands and for 5 seconds on it, in which the first start on a phone fetches more.
void start(benchmark::State& state)
{
    const bool isFirst = state.range(0);
    std::optional<Player> player;
    int64_t before = 0;
    if (!isFirst)
    {
        player.emplace();
        player->pass(5s);
        player->getServer().takeRequests();
        before = player->getServer().getSentBytes();
    }
    for (auto _ : state)
        isFirst ? void(player.emplace()) : player->restart();
    player->pass(5s);
    state.counters["requests"] = static_cast<double>(player->getServer().takeRequests().size());
    state.counters["KB"] = static_cast<double>(player->getServer().getSentBytes() - before) / 1000;
    state.counters["texture MB"] = player->ask([] { return getTextureMemory(); });
}
BENCHMARK(start)->ArgName("first")->Arg(1)->Arg(0)->Iterations(1)->UseRealTime()->Unit(benchmark::kMillisecond);
}

/// The benchmarks, or the game of one of them.
int main(int argc, char** argv)
{
    if (argc > 1 && std::string_view(argv[1]) == "--game")
    {
        // Most phones draw compressed pictures as they are, unlike the desktop.
        setenv("JAVA_TOOL_OPTIONS", "-Dmeadowrun.model=Phone", 1);
        return GameProcess::serve(argc, argv);
    }
    benchmark::Initialize(&argc, argv);
    benchmark::RunSpecifiedBenchmarks();
}
