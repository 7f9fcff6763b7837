#pragma once

#include "Engine/Base/Object.h"

#include <string>
#include <unordered_map>

namespace engine
{
class ShaderProgram;

/// The programs by name: "ShaderPositionColor", "ShaderPositionTexture", "ShaderPositionTextureColor",
/// the same with "AlphaTest" (it leaves out what is no less transparent than the uniform "u_alphaThreshold") and
/// "ShaderPosition_uColor" (with the uniform "u_color") from the start, and what the game adds.
class ShaderCache
{
public:
    static ShaderCache* instance();

    /// Null for a name that nobody has added.
    ShaderProgram* get(const std::string& name);
    void add(const std::string& name, ShaderProgram* program);
    /// Replaces our own programs by fresh ones.
    void reloadDefaults();

private:
    ShaderCache();

    std::unordered_map<std::string, Ref<ShaderProgram>> m_programs;
};
}
