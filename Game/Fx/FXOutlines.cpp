/*
 * Gives null wherever a sprite, node or render texture is the result, so each needs a test before
 * use. The node passed in is left as it was. The stroke functions take the opacity as a byte of
 * its own, from 0 to 255, because Color3B has no alpha.
 */
#include "Game/Fx/FX.h"

#include "Engine/Platform/NotBuiltYet.h"

void FX::drawNodeWithColor(engine::Node*, const engine::Color3B&, uint8_t)
{
    NOT_BUILT_YET;
}

engine::Sprite* FX::createStrokeFx(engine::Node*, float, const engine::Color3B&, uint8_t)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Sprite* FX::createStrokeFxTwice(engine::Node*, float, const engine::Color3B&, uint8_t)
{
    NOT_BUILT_YET;
    return nullptr;
}

// The null result goes with an unchanged parent: the node stays where it was.
engine::Sprite* FX::createStrokeFxWithAddParent(engine::Node*, float, const engine::Color3B&, uint8_t)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Node* FX::createTitleStrokeFx(engine::Node*, const char*, const CFontManager::fontConfig&,
                                      const CFontManager::fontConfig&)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::RenderTexture* FX::createOuterGlowNode(engine::Node*, const engine::Color3B&, float, float)
{
    NOT_BUILT_YET;
    return nullptr;
}

// The render texture passed last is not handed back. The result is null with or without it, so do
// not overwrite the old pointer before testing the new one.
engine::RenderTexture* FX::addOuterGlowForNode(engine::Node*, const engine::Color3B&, float, float,
                                               engine::RenderTexture*)
{
    NOT_BUILT_YET;
    return nullptr;
}

void FX::removeOuterGlowFromNode(engine::Node*, bool)
{
    NOT_BUILT_YET;
}

engine::Sprite* FX::createOuterGlow(const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

void FX::releaseGlowResource(const char*)
{
    NOT_BUILT_YET;
}
