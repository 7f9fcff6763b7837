#include "Game/UI/Fx/ShaderLib.h"

#include "Engine/Files/Files.h"
#include "Engine/Platform/Log.h"
#include "Engine/Render/ShaderCache.h"
#include "Engine/Render/ShaderProgram.h"

#include <string>

namespace
{
struct Program
{
    const char* name;
    const char* vertex; ///< file names without "shaders/" and extension
    const char* fragment;
};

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
    if (!vertexFile || !engine::Files::exists(vertexFile) || !engine::Files::read(vertexFile, vertex))
        vertex = engine::ShaderCache::pictureVertexShader;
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
