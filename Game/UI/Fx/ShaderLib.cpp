/*
 * Loads shader programs from files and fills the engine's shader cache with those that the game
 * uses by name. A table pairs each name with its two files, and initShaderLib can be called again
 * and again, as it skips what is already built. The sine texture for water is made on first use
 * and kept in the texture cache in the same way.
 */
#include "Game/UI/Fx/ShaderLib.h"

#include "Engine/Files/Files.h"
#include "Engine/Platform/Log.h"
#include "Engine/Render/Image.h"
#include "Engine/Render/ShaderCache.h"
#include "Engine/Render/ShaderProgram.h"
#include "Engine/Render/Texture.h"
#include "Engine/Render/TextureCache.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>
#include <string>

namespace
{
struct Program
{
    const char* name;
    const char* vertex; ///< file names without "shaders/" and extension
    const char* fragment;
};

// Several programs share a vertex file: draw_laser_tree is built from shaders/draw_batch.vsh and
// shaders/draw_laserTree.fsh.
constexpr Program programs[] = {
    {"hsv_color", "hsv_color", "hsv_color"},
    {"hsv_texture", "hsv_texture", "hsv_texture"},
    {"hsv_texture_color", "hsv_texture", "hsv_texture_color"},
    {"water_effect", "WaterEffect", "WaterEffect"},
    {"second_map", "SecondMap", "SecondMap"},
    {"sunshine_effect", "WaterSunshine", "WaterSunshine"},
    {"fishline_effect", "FishLine", "FishLine"},
    {"spritedance_effect", "SpriteDance", "SpriteDance"},
    {"glow_effect", "Glow", "Glow"},
    {"draw_id", "draw_id", "draw_id"},
    {"draw_gray", "draw_gray", "draw_gray"},
    {"draw_mask", "draw_mask", "draw_mask"},
    {"draw_batch", "draw_batch", "draw_batch"},
    {"draw_skillCircle", "draw_batch", "draw_skillCircle"},
    {"draw_laser", "draw_batch", "draw_laser"},
    {"draw_laser_tree", "draw_batch", "draw_laserTree"},
    {"draw_ponds", "draw_ponds", "draw_ponds"},
    {"draw_papercut", "draw_papercut", "draw_papercut"},
    {"draw_snow", "draw_snow", "draw_snow"},
    {"draw_snow2", "draw_snow", "draw_snow2"},
    {"draw_snow3", "draw_snow", "draw_snow3"},
    {"draw_snow4", "draw_snow", "draw_snow4"},
    {"blink_color", "blink_color", "blink_color"},
    {"line_shinning", "line_shinning", "line_shinning"},
};
}

engine::ShaderProgram* loadShaderProgram(const char* vertexFile, const char* fragmentFile)
{
    std::string vertex;
    std::string fragment;
    // A null, missing or unreadable vertex file is no error here, and the engine's own shader for
    // pictures takes its place.
    if (!vertexFile || !engine::Files::exists(vertexFile) || !engine::Files::read(vertexFile, vertex))
        vertex = engine::ShaderCache::pictureVertexShader;
    // Fragment shaders have no such substitute. The failure is logged, and the program is still
    // created, from whatever text there is.
    if (!fragmentFile || !engine::Files::read(fragmentFile, fragment))
        engine::logLine(engine::LogLevel::Error, "ShaderLib", "no shader file \"%s\"",
                        fragmentFile ? fragmentFile : "");
    return engine::ShaderProgram::createWithByteArrays(vertex.c_str(), fragment.c_str());
}

bool initShaderLib()
{
    engine::ShaderCache& cache = *engine::ShaderCache::instance();
    for (const Program& program : programs)
    {
        // Each load of a farm comes here, and phones take long to compile. After a lost context a program builds itself
        // anew.
        if (engine::ShaderProgram* const known = cache.get(program.name); known && known->getName())
            continue;
        const std::string folder = "shaders/";
        cache.add(program.name, loadShaderProgram((folder + program.vertex + ".vsh").c_str(),
                                                  (folder + program.fragment + ".fsh").c_str()));
    }
    return true;
}

engine::Texture* getSinTableTexture()
{
    constexpr char key[] = "TABLE_SIN";
    constexpr int width = 256;
    constexpr int channels = 4;
    engine::TextureCache& cache = *engine::TextureCache::instance();
    if (engine::Texture* const texture = cache.get(key))
        return texture;

    std::array<unsigned char, width * channels> pixels{};
    for (int i = 0; i < width; ++i)
    {
        // One wave takes 128 pixels, so the values run from 128 at pixel 0 through the top at 32
        // to 0 at 96.
        const double wave = 128 * std::sin(2 * std::numbers::pi * i / 128);
        // The peak comes to 128 + 128 = 256, which would wrap to 0 in a byte without the clamp.
        // Only the first of the four channels carries the wave, and the others stay 0.
        pixels[static_cast<size_t>(i * channels)] =
            static_cast<unsigned char>(std::clamp(128 + static_cast<int>(wave), 0, 255));
    }
    engine::Texture* const texture = cache.add(engine::Image::createWithPixels(pixels.data(), width, 1, true), key);
    constexpr unsigned linear = 0x2601;
    constexpr unsigned repeated = 0x2901;
    // The table holds two whole waves, so it repeats without a jump at its border, and linear
    // filtering smooths the steps between pixels.
    texture->setParameters({linear, linear, repeated, repeated});
    return texture;
}
