/*
 * Maps picture paths to packed files and pairs colour textures with their alpha textures. Two maps
 * hold the pairs, one for each direction, and binding and releasing change both together. When a
 * texture is drawn, applyAlpha looks up its partner and sets up the program.
 */
#include "engine-additions/PkmzManager.h"

#include "Engine/Files/Files.h"
#include "Engine/Render/GL.h"
#include "Engine/Render/ShaderProgram.h"
#include "Engine/Render/Texture.h"

namespace
{
constexpr int alphaUnit = 6;

/// "farm" of "farm.png", and its folder.
std::string withoutExtension(const std::string& path)
{
    // Without a dot rfind gives npos, and the path comes back whole.
    return path.substr(0, path.rfind('.'));
}
}

PkmzManager* PkmzManager::getInstance()
{
    static auto* const only = new PkmzManager;
    return only;
}

std::string PkmzManager::changeToPkmzPath(const std::string& path)
{
    if (!path.ends_with(".png"))
        return path;
    const std::string name = withoutExtension(path);
    const std::string sheet = engine::Files::fullPath(name + ".plist");
    // A sheet that exists decides the folder: if no packed file lies beside it, the search paths
    // are not tried and the original path is returned.
    const std::string packed =
        engine::Files::exists(sheet) ? withoutExtension(sheet) + ".pkmz" : engine::Files::fullPath(name + ".pkmz");
    return engine::Files::exists(packed) ? packed : path;
}

bool PkmzManager::isPkmzResource(const std::string& path)
{
    return changeToPkmzPath(path).ends_with(".pkmz");
}

void PkmzManager::bindAlphaTexture(unsigned colorName, engine::Texture* alpha)
{
    // Clears the reverse entry of an earlier alpha texture too.
    releaseAlphaTexture(colorName);
    const unsigned name = alpha->getName();
    m_alphas[colorName] = {alpha, name};
    m_colors[name] = colorName;
}

void PkmzManager::releaseAlphaTexture(unsigned colorName)
{
    const auto found = m_alphas.find(colorName);
    if (found == m_alphas.end())
        return;
    // The copy holds the texture until both entries are gone, so a nested call finds nothing left
    // to release.
    const Alpha alpha = found->second; // its end comes back here
    m_colors.erase(alpha.name);
    m_alphas.erase(found);
}

engine::Texture* PkmzManager::getAlphaTexture(unsigned colorName) const
{
    const auto found = m_alphas.find(colorName);
    return found == m_alphas.end() ? nullptr : found->second.texture.get();
}

unsigned PkmzManager::getAlphaTextureName(unsigned colorName) const
{
    const auto found = m_alphas.find(colorName);
    return found == m_alphas.end() ? 0 : found->second.name;
}

void PkmzManager::applyAlpha(unsigned name, engine::ShaderProgram* program) const
{
    if (!program || program->getAlphaLocation() < 0 || isAlphaTexture(name))
        return;
    const unsigned alpha = getAlphaTextureName(name);
    // Set to 0 without a partner, or the program would keep the unit from an earlier texture.
    program->setUniform(program->getAlphaLocation(), alpha ? alphaUnit : 0);
    if (alpha)
        engine::gl::bindTexture(alpha, alphaUnit);
}
