/*
 * Gives null from both createWithSprite() and getBlurredTexture(), so each result needs a test
 * before use. The sprite passed in stays as it was.
 */
#include "Game/Fx/BlurSprite.h"

#include "Engine/Platform/NotBuiltYet.h"

BlurSprite* BlurSprite::createWithSprite(engine::Sprite*)
{
    NOT_BUILT_YET;
    return nullptr;
}

BlurSprite::BlurSprite()
{
    NOT_BUILT_YET;
}

BlurSprite::~BlurSprite() = default;

void BlurSprite::performBlur(int)
{
    NOT_BUILT_YET;
}

void BlurSprite::restore()
{
    NOT_BUILT_YET;
}

MutableTexture2D* BlurSprite::getBlurredTexture() const
{
    NOT_BUILT_YET;
    return nullptr;
}
