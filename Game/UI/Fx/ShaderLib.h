#pragma once

namespace engine
{
class ShaderProgram;
class Texture;
}

/// A program from its two files. Without its vertex shader file it places pictures as all others do.
engine::ShaderProgram* loadShaderProgram(const char* vertexFile, const char* fragmentFile);

/// Builds the game's shader programs and keeps them by name in the engine's shader cache, in place of older ones.
/// True in any case: a program that fails leaves its users without it.
bool initShaderLib();

/// Two waves of a sine in 256 pixels, for the shaders of water.
engine::Texture* getSinTableTexture();
