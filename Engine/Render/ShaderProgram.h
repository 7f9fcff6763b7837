#pragma once

#include "Engine/Base/Geometry.h"
#include "Engine/Base/Object.h"

#include <map>
#include <string>
#include <utility>
#include <vector>

namespace engine
{
/// A program of the graphics card. It is compiled on first use, so it can be made without a GL context.
/// One that fails to compile logs it once and draws as the standard program does.
/// Sources are complete GLSL ES 1.00: they declare the built-in uniforms and the precision themselves.
class ShaderProgram : public Object
{
public:
    static ShaderProgram* createWithByteArrays(const char* vertex, const char* fragment);
    static ShaderProgram* createWithVertexShaderFilename(const char* vertexFile, const char* fragmentFile);

    ShaderProgram();
    ~ShaderProgram() override;
    bool initWithByteArrays(const char* vertex, const char* fragment);
    bool initWithFiles(const char* vertexFile, const char* fragmentFile);

    void bindAttribute(const char* name, unsigned index);
    bool link();
    /// Looks up the built-in uniforms "CC_MVPMatrix" and "CC_Texture0".
    void updateUniforms();

    void use();
    /// Projection times model-view, and texture unit 0.
    void setBuiltinUniforms();
    /// "CC_MVPMatrix" alone.
    void setMatrix(const Mat4& matrix);

    /// -1 for a name that the program lacks; setting that does nothing.
    int uniformLocation(const char* name);
    /// One to four values. Selects the program first.
    void setUniform(int location, const float* values, int count);
    void setUniform(int location, const int* values, int count);
    void setUniform(int location, float value) { setUniform(location, &value, 1); }
    void setUniform(int location, int value) { setUniform(location, &value, 1); }
    void setUniform(int location, const Mat4& matrix);

    /// 0 without a GL context, or when it failed to compile.
    unsigned getName();
    /// Of "QMS_TexturePkmzAlpha", by which a program takes its alpha from a texture of its own; -1 without it.
    int getAlphaLocation() const { return m_alphaLocation; }

    /// The program in use, or null.
    static ShaderProgram* getCurrent();
    /// To be called after other code may have chosen a program through GL directly.
    static void forgetCurrent();

private:
    void build();
    void dropName();

    std::string m_vertexSource;
    std::string m_fragmentSource;
    std::vector<std::pair<std::string, unsigned>> m_attributes;
    std::map<std::string, int, std::less<>> m_locations;
    unsigned m_name = 0;
    unsigned m_context = 0; ///< the GL context that it was built in, or that refused it
    int m_matrixLocation = -1;
    int m_textureLocation = -1;
    int m_alphaLocation = -1;
};
}
