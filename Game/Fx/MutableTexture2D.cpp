/*
 * Gives null for every picture, so test the result before calling blur() or apply(). m_pixels
 * stays empty, since nothing fills it.
 */
#include "Game/Fx/MutableTexture2D.h"

#include "Engine/Platform/NotBuiltYet.h"

MutableTexture2D* MutableTexture2D::createWithImage(engine::Image*)
{
    NOT_BUILT_YET;
    return nullptr;
}

MutableTexture2D::MutableTexture2D()
{
    NOT_BUILT_YET;
}

MutableTexture2D::~MutableTexture2D() = default;

void MutableTexture2D::blur(int)
{
    NOT_BUILT_YET;
}

void MutableTexture2D::restore()
{
    NOT_BUILT_YET;
}

void MutableTexture2D::apply()
{
    NOT_BUILT_YET;
}
