/*
 * Builds GL programs from source text when they are needed, tracks which one is selected and sets
 * its uniforms. Sources and attribute indices are kept, so getName() can build again whenever
 * gl::contextId() differs from the context of the last attempt. Drawing and the uniform setters go
 * through use(), which flushes pending sprites, selects the program and falls back to
 * "ShaderPositionTextureColor" if it could not be built. The pointer "current" mirrors GL's own
 * selection, so it must be forgotten when other code changes that.
 */
#include "Engine/Render/ShaderProgram.h"

#include "Engine/Files/Files.h"
#include "Engine/Platform/Log.h"
#include "Engine/Render/GL.h"
#include "Engine/Render/ShaderCache.h"
#include "Engine/Render/SpriteBatcher.h"
#include "Engine/Render/TextureCache.h"
#include "Engine/Render/TextureExtension.h"

#include <GLES2/gl2.h>

#include <algorithm>
#include <cstring>

namespace engine
{
namespace
{
constexpr int messageSize = 512;

ShaderProgram* current = nullptr; ///< cleared when it dies or changes

void logFailure(const char* what, std::string message)
{
    // The buffer arrives padded with zeros to its full size; this cuts it at the first one, so
    // that the loop below sees the real end of the text.
    message.resize(std::strlen(message.c_str()));
    while (message.ends_with('\n'))
        message.pop_back();
    logLine(LogLevel::Error, "ShaderProgram", "%s: %s", what, message.c_str());
}

/// 0 when the source is faulty.
unsigned compile(unsigned kind, const std::string& source)
{
    const unsigned shader = glCreateShader(kind);
    const char* const text = source.c_str();
    glShaderSource(shader, 1, &text, nullptr);
    glCompileShader(shader);
    int compiled = 0;
    glGetShaderiv(shader, GL_COMPILE_STATUS, &compiled);
    if (compiled)
        return shader;

    std::string message(messageSize, '\0');
    glGetShaderInfoLog(shader, messageSize, nullptr, message.data());
    logFailure(kind == GL_VERTEX_SHADER ? "vertex shader" : "fragment shader", message);
    glDeleteShader(shader);
    return 0;
}
}

ShaderProgram* ShaderProgram::createWithByteArrays(const char* vertex, const char* fragment)
{
    // The program is returned even if the build failed; it then draws by way of the fallback in
    // use().
    auto* const program = new ShaderProgram;
    program->initWithByteArrays(vertex, fragment);
    return autoreleased(program);
}

ShaderProgram* ShaderProgram::createWithVertexShaderFilename(const char* vertexFile, const char* fragmentFile)
{
    auto* const program = new ShaderProgram;
    program->initWithFiles(vertexFile, fragmentFile);
    return autoreleased(program);
}

// The indices are fixed before linking, so that one number means the same attribute in programs
// that differ in what they declare.
ShaderProgram::ShaderProgram() : m_attributes{{"a_position", 0}, {"a_color", 1}, {"a_texCoord", 2}} {}

ShaderProgram::~ShaderProgram()
{
    dropName();
}

void ShaderProgram::dropName()
{
    // A name from a lost context must not be deleted: the same number may belong to another
    // program in the present one.
    if (m_name && m_context == gl::contextId())
        glDeleteProgram(m_name);
    if (current == this)
        current = nullptr;
    // With the context at 0, the next getName() under a live context builds again. The cached
    // locations go too, as they hold for one linked program only.
    m_name = 0;
    m_context = 0;
    m_locations.clear();
}

bool ShaderProgram::initWithByteArrays(const char* vertex, const char* fragment)
{
    dropName();
    m_vertexSource = vertex ? vertex : "";
    m_fragmentSource = fragment ? fragment : "";
    // Without a context nothing can be compiled yet, so true means only that no failure is known.
    return !gl::contextId() || getName();
}

bool ShaderProgram::initWithFiles(const char* vertexFile, const char* fragmentFile)
{
    std::string vertex;
    std::string fragment;
    for (const auto& [file, source] : {std::pair(vertexFile, &vertex), std::pair(fragmentFile, &fragment)})
        if (!file || !Files::read(file, *source))
            logLine(LogLevel::Error, "ShaderProgram", "no shader file \"%s\"", file ? file : "");
    return initWithByteArrays(vertex.c_str(), fragment.c_str());
}

void ShaderProgram::bindAttribute(const char* name, unsigned index)
{
    const std::pair<std::string, unsigned> wanted(name, index);
    if (std::find(m_attributes.begin(), m_attributes.end(), wanted) != m_attributes.end())
        return;
    m_attributes.push_back(wanted);
    // GL applies attribute indices when it links, so the linked program is of no use any more. The
    // early return above spares a rebuild when the pair is already listed.
    dropName();
}

bool ShaderProgram::link()
{
    return !gl::contextId() || getName();
}

void ShaderProgram::updateUniforms()
{
    // build() looks the uniforms up right after linking, so it is enough to make sure that the
    // program exists.
    getName();
}

unsigned ShaderProgram::getName()
{
    const unsigned context = gl::contextId();
    if (!context)
        return 0;
    if (m_context != context)
    {
        // Noted before the build, so that a faulty program is compiled and logged once per context
        // instead of at each call. New sources or attributes reset it through dropName().
        m_context = context;
        build();
    }
    return m_name;
}

void ShaderProgram::build()
{
    m_name = 0;
    m_locations.clear();
    m_matrixLocation = m_textureLocation = m_alphaLocation = -1;
    const unsigned vertex = compile(GL_VERTEX_SHADER, m_vertexSource);
    const unsigned fragment = vertex ? compile(GL_FRAGMENT_SHADER, m_fragmentSource) : 0;
    if (!fragment)
    {
        // The name is 0 if the vertex shader itself failed, which GL ignores.
        glDeleteShader(vertex);
        return;
    }

    const unsigned name = glCreateProgram();
    glAttachShader(name, vertex);
    glAttachShader(name, fragment);
    for (const auto& [attribute, index] : m_attributes)
        glBindAttribLocation(name, index, attribute.c_str());
    glLinkProgram(name);
    // The shaders are still attached, so GL only marks them here and frees them along with the
    // program.
    glDeleteShader(vertex);
    glDeleteShader(fragment);
    int linked = 0;
    glGetProgramiv(name, GL_LINK_STATUS, &linked);
    if (!linked)
    {
        std::string message(messageSize, '\0');
        glGetProgramInfoLog(name, messageSize, nullptr, message.data());
        logFailure("linking", message);
        glDeleteProgram(name);
        return;
    }
    m_name = name;
    m_matrixLocation = glGetUniformLocation(name, "CC_MVPMatrix");
    m_textureLocation = glGetUniformLocation(name, "CC_Texture0");
    m_alphaLocation = glGetUniformLocation(name, "QMS_TexturePkmzAlpha");
}

void ShaderProgram::use()
{
    if (!gl::contextId())
        return;
    // Comes before the check below on purpose: callers set uniforms next, and sprites still
    // pending must be drawn with the old values even if the program stays the same.
    SpriteBatcher::instance()->flush();
    if (current == this)
        return;
    if (!getName())
    {
        ShaderProgram* const other = ShaderCache::instance()->get("ShaderPositionTextureColor");
        // Keeps the standard program from calling itself without end when it is the one that
        // failed.
        if (other != this)
            other->use();
        return;
    }
    glUseProgram(m_name);
    current = this;
    if (const unsigned texture = gl::boundTexture())
        TextureCache::instance()->extension().textureBound(texture, this);
}

ShaderProgram* ShaderProgram::getCurrent()
{
    return current;
}

void ShaderProgram::forgetCurrent()
{
    current = nullptr;
}

void ShaderProgram::setBuiltinUniforms()
{
    setMatrix(gl::projection() * gl::modelView());
    // The location is read after setMatrix(), whose use() may only just have built the program and
    // found it.
    if (m_textureLocation >= 0)
        setUniform(m_textureLocation, 0);
}

void ShaderProgram::setMatrix(const Mat4& matrix)
{
    // A program that failed stands back for the standard one, which then needs the matrix.
    use();
    if (current && current->m_matrixLocation >= 0)
        glUniformMatrix4fv(current->m_matrixLocation, 1, false, matrix.m);
}

int ShaderProgram::uniformLocation(const char* name)
{
    if (!getName())
        return -1;
    const auto known = m_locations.find(name);
    if (known != m_locations.end())
        return known->second;
    // An answer of -1 is stored as well, so a missing name costs one question to GL.
    return m_locations[name] = glGetUniformLocation(m_name, name);
}

void ShaderProgram::setUniform(int location, const float* values, int count)
{
    // A program that failed must stop here: use() would select the standard one, and the value
    // would land in whichever of its uniforms has this location.
    if (location < 0 || !getName())
        return;
    use();
    // The count is that of the components of one uniform, not of array elements: 3 sets a single
    // vec3. Counts outside 1 to 4 set nothing.
    switch (count)
    {
    case 1:
        return glUniform1fv(location, 1, values);
    case 2:
        return glUniform2fv(location, 1, values);
    case 3:
        return glUniform3fv(location, 1, values);
    case 4:
        return glUniform4fv(location, 1, values);
    }
}

void ShaderProgram::setUniform(int location, const int* values, int count)
{
    if (location < 0 || !getName())
        return;
    use();
    switch (count)
    {
    case 1:
        return glUniform1iv(location, 1, values);
    case 2:
        return glUniform2iv(location, 1, values);
    case 3:
        return glUniform3iv(location, 1, values);
    case 4:
        return glUniform4iv(location, 1, values);
    }
}

void ShaderProgram::setUniform(int location, const Mat4& matrix)
{
    if (location < 0 || !getName())
        return;
    use();
    glUniformMatrix4fv(location, 1, false, matrix.m);
}
}
