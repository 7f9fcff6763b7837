/*
 * Lets scripts draw a sprite with a shader program and numbers of their own. The setters turn
 * arrays of texts into numbers and keep them by uniform name, and each draw hands all of them to
 * the program before the sprite draws itself. A program has to be set before the first draw.
 * Loading another one restarts the time but keeps the numbers.
 */
#include "Game/UI/Fx/ShaderSprite.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Engine/Render/ShaderProgram.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/UI/Fx/ShaderLib.h"

namespace
{
/// Calls with the text of each member.
template <class F> void forEachText(engine::Array* values, F function)
{
    // A null array gives no numbers. Members that aren't texts are left out, and those after them
    // move up: "1", a nested array and "3" give two numbers.
    if (values)
        for (engine::Object* const value : *values)
            if (const auto* const text = dynamic_cast<engine::String*>(value))
                function(*text);
}

template <class T> void setUniforms(engine::ShaderProgram& program, const std::map<std::string, std::vector<T>>& values)
{
    // The count of numbers chooses the size of the uniform, from a single value to a vector of
    // four.
    for (const auto& [name, numbers] : values)
        if (!numbers.empty() && numbers.size() <= 4)
            program.setUniform(program.uniformLocation(name.c_str()), numbers.data(), static_cast<int>(numbers.size()));
}
}

ShaderSprite* ShaderSprite::create()
{
    return engine::make<ShaderSprite>();
}

ShaderSprite* ShaderSprite::createWithFile(const char* file)
{
    auto* const sprite = new ShaderSprite;
    // The check comes first, so that initWithFile never gets a null name.
    return engine::autoreleased(sprite, file && sprite->initWithFile(file));
}

ShaderSprite* ShaderSprite::createWithFrameName(const char* name)
{
    auto* const sprite = new ShaderSprite;
    return engine::autoreleased(sprite, name && sprite->initWithFrameName(name));
}

ShaderSprite::ShaderSprite()
{
    // Draw sets uniforms for this sprite alone, so it must not be drawn as part of a batch.
    setCanAddToBatch(false);
}

void ShaderSprite::loadShader(const char* vertexFile, const char* fragmentFile)
{
    setShaderProgram(loadShaderProgram(vertexFile, fragmentFile));
    m_time = 0;
    scheduleUpdate();
}

void ShaderSprite::setParamsf(const char* name, engine::Array* values)
{
    // The lookup makes an entry even if no number follows. The name becomes a std::string and so
    // must not be null.
    std::vector<float>& numbers = m_floats[name];
    numbers.clear();
    forEachText(values, [&](const engine::String& text) { numbers.push_back(text.toFloat()); });
}

void ShaderSprite::setParamsi(const char* name, engine::Array* values)
{
    std::vector<int>& numbers = m_ints[name];
    numbers.clear();
    forEachText(values, [&](const engine::String& text) { numbers.push_back(text.toInt()); });
}

void ShaderSprite::setGrayMode(bool)
{
    setMaskMode(false);
}

void ShaderSprite::update(float dt)
{
    m_time += dt;
}

void ShaderSprite::draw()
{
    engine::ShaderProgram& program = *getShaderProgram();
    setUniforms(program, m_floats);
    setUniforms(program, m_ints);
    // One entry in either map is enough to stop "time", even an empty one. Entries are never
    // removed, so after the first setter call the program no longer gets it.
    if (m_floats.empty() && m_ints.empty())
        program.setUniform(program.uniformLocation("time"), m_time);
    Sprite::draw();
}

// Registers the class with the script engine during static initialisation, before main runs.
static const auto binding = engine::ScriptClass<ShaderSprite, engine::Sprite>("Game", "ShaderSprite")
                                .function("create", &ShaderSprite::create)
                                .function("createWithFile", &ShaderSprite::createWithFile)
                                .function("createWithFrameName", &ShaderSprite::createWithFrameName)
                                .method("loadShader", &ShaderSprite::loadShader)
                                .method("setParamsf", &ShaderSprite::setParamsf)
                                .method("setParamsi", &ShaderSprite::setParamsi);
