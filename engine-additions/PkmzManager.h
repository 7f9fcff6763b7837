#pragma once

#include "Engine/Base/Object.h"

#include <string>
#include <unordered_map>

namespace engine
{
class ShaderProgram;
class Texture;
}

/// Finds the ".pkmz" files that stand in for ".png" pictures, and knows which alpha texture belongs to which colour
/// texture. Textures go by their GL names.
class PkmzManager
{
public:
    static PkmzManager* getInstance();

    /// "farm.pkmz" for "farm.png", beside its sheet "farm.plist" or on the search paths; the path itself when there is
    /// no such file.
    static std::string changeToPkmzPath(const std::string& path);
    static bool isPkmzResource(const std::string& path);

    void bindAlphaTexture(unsigned colorName, engine::Texture* alpha);
    void releaseAlphaTexture(unsigned colorName);
    bool isPkmzTexture(unsigned name) const { return m_alphas.count(name); }
    bool isAlphaTexture(unsigned name) const { return m_colors.count(name); }
    engine::Texture* getAlphaTexture(unsigned colorName) const;
    unsigned getAlphaTextureName(unsigned colorName) const;

    /// The texture is bound for this program: tells it where to take the alpha from, if it asks for that.
    void applyAlpha(unsigned name, engine::ShaderProgram* program) const;

private:
    struct Alpha
    {
        engine::Ref<engine::Texture> texture;
        unsigned name = 0;
    };
    std::unordered_map<unsigned, Alpha> m_alphas;    ///< by colour texture
    std::unordered_map<unsigned, unsigned> m_colors; ///< colour texture by alpha texture
};
