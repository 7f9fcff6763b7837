#pragma once

#include "Engine/Base/Object.h"

#include <map>
#include <string>
#include <string_view>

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
    ShaderProgram* get(std::string_view name) const;
    void add(const std::string& name, ShaderProgram* program);
    /// Replaces the engine's own programs by new ones.
    void reloadDefaults();

    /// The vertex shader for programs with a fragment shader of their own; it passes on "v_color" and "v_texCoord".
    static const char pictureVertexShader[];
    /// The beginning of a fragment shader that looks up pictures. Medium precision has ten bits on phones: too few for
    /// the columns of a whole screen or a large sheet.
    static const char fragmentPrecision[];

private:
    ShaderCache();

    std::map<std::string, Ref<ShaderProgram>, std::less<>> m_programs;
};
}
