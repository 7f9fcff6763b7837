#pragma once

#include "Engine/Render/Sprite.h"

#include <map>
#include <string>
#include <vector>

namespace engine
{
class Array;
}

/// A sprite with a shader program of its own, which scripts steer. Until they set values, the program
/// gets the seconds since it was loaded as "time".
class ShaderSprite : public engine::Sprite
{
public:
    static ShaderSprite* create();
    /// Null without a picture.
    static ShaderSprite* createWithFile(const char* file);
    static ShaderSprite* createWithFrameName(const char* name);

    ShaderSprite();

    void loadShader(const char* vertexFile, const char* fragmentFile);
    // One to four numbers as texts. Other counts are kept and not used.
    void setParamsf(const char* name, engine::Array* values);
    void setParamsi(const char* name, engine::Array* values);

    /// Never grey, which would take another program. It only switches the mask off.
    void setGrayMode(bool on) override;
    void update(float dt) override;
    void draw() override;

private:
    std::map<std::string, std::vector<float>> m_floats;
    std::map<std::string, std::vector<int>> m_ints;
    float m_time = 0; ///< seconds since the program was loaded
};
