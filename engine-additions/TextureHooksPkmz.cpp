/*
 * Lets the engine load ".pkmz" pictures and draw them with a shader that joins colours and alpha
 * from two textures. PkmzManager links the alpha to the name of the colour texture, and the hooks
 * below keep the pair together while it is bound, configured and deleted.
 */
#include "Engine/Render/ShaderCache.h"
#include "Engine/Render/ShaderProgram.h"
#include "Engine/Render/Texture.h"
#include "engine-additions/PkmzManager.h"
#include "engine-additions/TextureHooks.h"
#include "engine-additions/TexturePkmz.h"

namespace
{
// Colours come from the first texture and only the a channel from the second, both at the same
// coordinates, so the two must cover the same picture. The float precision is put in front by
// programFor().
constexpr char fragmentShader[] = R"(
varying lowp vec4 v_color;
varying vec2 v_texCoord;
uniform sampler2D CC_Texture0;
uniform sampler2D QMS_TexturePkmzAlpha;
void main()
{
    gl_FragColor = v_color * vec4(texture2D(CC_Texture0, v_texCoord).rgb,
                                  texture2D(QMS_TexturePkmzAlpha, v_texCoord).a);
})";
}

std::string TextureHooks::mapPath(const std::string& path)
{
    return PkmzManager::changeToPkmzPath(path);
}

bool TextureHooks::readsTexture(const std::string& path)
{
    return path.ends_with(".pkmz");
}

bool TextureHooks::loadTexture(const std::string& path, engine::Texture& into)
{
    TexturePkmz file;
    return file.initWithFile(path) && file.upload(into);
}

engine::ShaderProgram* TextureHooks::programFor(unsigned name)
{
    if (!PkmzManager::getInstance()->isPkmzTexture(name))
        return nullptr;
    if (!m_alphaProgram)
        m_alphaProgram = engine::ShaderProgram::createWithByteArrays(
            engine::ShaderCache::pictureVertexShader,
            (std::string(engine::ShaderCache::fragmentPrecision) + fragmentShader).c_str());
    return m_alphaProgram;
}

engine::Texture* TextureHooks::alphaOf(unsigned name)
{
    return PkmzManager::getInstance()->getAlphaTexture(name);
}

void TextureHooks::textureBound(unsigned name, engine::ShaderProgram* program)
{
    PkmzManager::getInstance()->applyAlpha(name, program);
}

void TextureHooks::textureDeleted(unsigned name)
{
    // GL may give a deleted name to a new texture, which would then be taken for this picture if
    // the link stayed.
    PkmzManager::getInstance()->releaseAlphaTexture(name);
}

void TextureHooks::parametersSet(unsigned name, const engine::TextureParameters& parameters)
{
    // The alpha needs the same filters and wrapping as the colours, or the two would be sampled
    // differently. An opaque picture has no alpha texture.
    if (engine::Texture* const alpha = PkmzManager::getInstance()->getAlphaTexture(name))
        alpha->setParameters(parameters);
}
