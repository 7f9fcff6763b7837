/*
 * The three static creators return null whatever they are given, so a caller has to check the
 * result before using it.
 */
#include "Game/Fx/ShaderSprite.h"

#include "Engine/Platform/NotBuiltYet.h"

ShaderSprite* ShaderSprite::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

ShaderSprite* ShaderSprite::createWithFile(const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

ShaderSprite* ShaderSprite::createWithFrameName(const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

ShaderSprite::ShaderSprite()
{
    NOT_BUILT_YET;
}

void ShaderSprite::loadShader(const char*, const char*)
{
    NOT_BUILT_YET;
}

void ShaderSprite::setParamsf(const char*, engine::Array*)
{
    NOT_BUILT_YET;
}

// Takes the same argument types as setParamsf(), so only the name tells them apart and a mix-up
// would compile.
void ShaderSprite::setParamsi(const char*, engine::Array*)
{
    NOT_BUILT_YET;
}

void ShaderSprite::setGrayMode(bool)
{
    NOT_BUILT_YET;
}

void ShaderSprite::update(float)
{
    NOT_BUILT_YET;
}

void ShaderSprite::draw()
{
    NOT_BUILT_YET;
}
