/*
 * Keeps the GLSL sources of the engine's own programs and a map from names to programs that lasts
 * as long as the process. The first call of instance() runs the constructor, which fills the map
 * through reloadDefaults(); there the precision block goes in front of each fragment source.
 * Whether a program is built at once or on first use is left to ShaderProgram, so the map can be
 * filled without a GL context.
 */
#include "Engine/Render/ShaderCache.h"

#include "Engine/Render/ShaderProgram.h"

namespace engine
{
namespace
{
constexpr char colorVertex[] = R"(
attribute vec4 a_position;
attribute vec4 a_color;
uniform mat4 CC_MVPMatrix;
varying lowp vec4 v_color;
void main()
{
    gl_Position = CC_MVPMatrix * a_position;
    v_color = a_color;
})";

constexpr char colorFragment[] = R"(
varying lowp vec4 v_color;
void main()
{
    gl_FragColor = v_color;
})";

constexpr char textureVertex[] = R"(
attribute vec4 a_position;
attribute vec2 a_texCoord;
uniform mat4 CC_MVPMatrix;
varying vec2 v_texCoord;
void main()
{
    gl_Position = CC_MVPMatrix * a_position;
    v_texCoord = a_texCoord;
})";

constexpr char textureFragment[] = R"(
varying vec2 v_texCoord;
uniform sampler2D CC_Texture0;
void main()
{
    gl_FragColor = texture2D(CC_Texture0, v_texCoord);
})";

constexpr char textureColorFragment[] = R"(
varying lowp vec4 v_color;
varying vec2 v_texCoord;
uniform sampler2D CC_Texture0;
void main()
{
    gl_FragColor = v_color * texture2D(CC_Texture0, v_texCoord);
})";

// Colour comes from one texture and alpha from another. The test looks at the product with the
// vertex alpha: 0.5 times 0.5 gives 0.25, which a threshold of 0.25 discards.
constexpr char alphaTestFragment[] = R"(
varying lowp vec4 v_color;
varying vec2 v_texCoord;
uniform sampler2D CC_Texture0;
uniform sampler2D QMS_TexturePkmzAlpha;
uniform float u_alphaThreshold;
void main()
{
    gl_FragColor = v_color * vec4(texture2D(CC_Texture0, v_texCoord).rgb,
                                  texture2D(QMS_TexturePkmzAlpha, v_texCoord).a);
    if (gl_FragColor.a <= u_alphaThreshold)
        discard;
})";

constexpr char uniformColorVertex[] = R"(
attribute vec4 a_position;
uniform mat4 CC_MVPMatrix;
void main()
{
    gl_Position = CC_MVPMatrix * a_position;
})";

constexpr char uniformColorFragment[] = R"(
uniform lowp vec4 u_color;
void main()
{
    gl_FragColor = u_color;
})";
}

// Ends right behind "#endif", so whatever is appended must begin with a line break, as the
// fragment sources above do. Otherwise its first words would join the directive's line.
const char ShaderCache::fragmentPrecision[] = R"(
#ifdef GL_FRAGMENT_PRECISION_HIGH
precision highp float;
#else
precision mediump float;
#endif)";

const char ShaderCache::pictureVertexShader[] = R"(
attribute vec4 a_position;
attribute vec4 a_color;
attribute vec2 a_texCoord;
uniform mat4 CC_MVPMatrix;
varying lowp vec4 v_color;
varying vec2 v_texCoord;
void main()
{
    gl_Position = CC_MVPMatrix * a_position;
    v_color = a_color;
    v_texCoord = a_texCoord;
})";

ShaderCache* ShaderCache::instance()
{
    // Never deleted, so no program is released during static destruction.
    static ShaderCache* const only = new ShaderCache;
    return only;
}

ShaderCache::ShaderCache()
{
    reloadDefaults();
}

ShaderProgram* ShaderCache::get(std::string_view name) const
{
    const auto found = m_programs.find(name);
    return found == m_programs.end() ? nullptr : found->second.get();
}

void ShaderCache::add(const std::string& name, ShaderProgram* program)
{
    // A null program leaves an existing entry alone; any other replaces it.
    if (program)
        m_programs[name] = program;
}

void ShaderCache::reloadDefaults()
{
    static constexpr struct
    {
        const char* name;
        const char* vertex;
        const char* fragment;
    } programs[] = {{"ShaderPositionColor", colorVertex, colorFragment},
                    {"ShaderPositionTexture", textureVertex, textureFragment},
                    {"ShaderPositionTextureColor", pictureVertexShader, textureColorFragment},
                    {"ShaderPositionTextureColorAlphaTest", pictureVertexShader, alphaTestFragment},
                    {"ShaderPosition_uColor", uniformColorVertex, uniformColorFragment}};
    for (const auto& [name, vertex, fragment] : programs)
    {
        const Ref<ShaderProgram> program = Ref<ShaderProgram>::adopt(new ShaderProgram);
        // The joined string lives until the end of this statement, which is enough because the
        // program copies its sources. A failed build is stored all the same, as use() then falls
        // back.
        program->initWithByteArrays(vertex, (std::string(fragmentPrecision) + fragment).c_str());
        add(name, program);
    }
}
}
