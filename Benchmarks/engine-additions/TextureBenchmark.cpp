#include "Engine/Files/Files.h"
#include "Engine/Render/Texture.h"
#include "Tools/PictureCompiler/PkmzEncoder.h"
#include "engine-additions/TexturePkmz.h"
#include "engine-additions/TextureSet.h"

#include <benchmark/benchmark.h>

#include <cstdint>
#include <filesystem>
#include <random>
#include <vector>

namespace
{
/// Packs 500 pictures of 16 to 80 pixels a side, as a farm has them, into an empty atlas.
void pack500Pictures(benchmark::State& state)
{
    constexpr int count = 500;
    const std::vector<uint32_t> pixels(80 * 80, 0x80FFFFFF);
    TextureSet* const atlas = TextureSet::sharedInstance();
    int packed = 0;
    for (auto _ : state)
    {
        atlas->clear(2048, false);
        atlas->setEnable(true);
        packed = 0;
        for (int i = 0; i < count; ++i)
            packed +=
                atlas->insertImage(pixels.data(), 16 + i * 37 % 65, 16 + i * 53 % 65, std::to_string(i), false, 4, 8);
    }
    atlas->setEnable(false);
    if (packed != count)
        state.SkipWithError("not all found room");
}
BENCHMARK(pack500Pictures)->Unit(benchmark::kMillisecond);

/// Reads a compressed picture of one megapixel where the graphics card can't do it.
void decodeMegapixel(benchmark::State& state)
{
    constexpr int side = 1024;
    std::vector<uint8_t> rgba(side * side * 4);
    std::minstd_rand grain; // a flat picture would inflate too fast
    for (size_t i = 0; i < rgba.size(); ++i)
        rgba[i] = static_cast<uint8_t>(((i / 64) ^ (i >> 14)) + grain() % 16);
    const std::string path = std::filesystem::temp_directory_path() / "megapixel.pkmz";
    engine::Files::replace(path, encodePkmz(rgba.data(), side, side));
    for (auto _ : state)
    {
        const engine::AutoreleasePool pool;
        TexturePkmz file;
        engine::Texture texture;
        if (!file.initWithFile(path) || !file.upload(texture))
            state.SkipWithError("unreadable");
    }
    std::filesystem::remove(path);
}
BENCHMARK(decodeMegapixel)->Unit(benchmark::kMillisecond);
}
