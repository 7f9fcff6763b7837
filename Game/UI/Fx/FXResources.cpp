/*
 * Selects the shaders that drawing code asks for, and loads or frees the texture sheets and cached
 * layouts of the effects through the engine's and the game's shared managers.
 */
#include "Game/UI/Fx/FX.h"

#include "Engine/Layout/LayoutReader.h"
#include "Engine/Render/ShaderCache.h"
#include "Engine/Render/ShaderProgram.h"
#include "Framework/Engine/CEngine.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/UI/Fx/ShaderLib.h"

namespace
{
Zentik::CTextureManager& textures()
{
    return *Zentik::getEngine()->getTextureManager();
}

void use(const char* name)
{
    engine::ShaderProgram* const program = engine::ShaderCache::instance()->get(name);
    program->use();
    // Uniforms are written to the program in use, so use() has to come first.
    program->setBuiltinUniforms();
}
}

void FX::useColorShader()
{
    use("ShaderPositionColor");
}

void FX::useTexShader()
{
    use("ShaderPositionTexture");
}

void FX::useTexColorShader()
{
    use("ShaderPositionTextureColor");
}

bool FX::initFxResource()
{
    textures().loadTextureSheet("image_waiting_backup.plist");
    // The result speaks for the shaders alone; the sheet above isn't reported.
    return initShaderLib();
}

void FX::initRainResource()
{
    textures().loadTextureSheet("rain.plist");
}

void FX::releaseRainResource()
{
    textures().unloadTextureSheet("rain");
}

void FX::releaseBoyResource()
{
    textures().unloadTextureSheet("boy");
}

void FX::cleanCCBCache()
{
    engine::LayoutReader::cleanCache();
}
