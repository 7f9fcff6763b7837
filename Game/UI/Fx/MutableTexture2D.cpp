/*
 * Uploads an image as a texture and keeps a reference to that image, so that blur() and restore()
 * can each overwrite the whole texture from the original pixels.
 */
#include "Game/UI/Fx/MutableTexture2D.h"

#include "Engine/Render/Image.h"
#include "Game/Common/Util/GameUtil.h"

#include <vector>

MutableTexture2D* MutableTexture2D::createWithImage(engine::Image* image)
{
    // The pixels are handed over as RGBA8888, four bytes each, so a picture without alpha is
    // turned down.
    if (!image || !image->hasAlpha())
        return nullptr;
    const engine::Size size(static_cast<float>(image->getWidth()), static_cast<float>(image->getHeight()));
    auto* const texture = new MutableTexture2D;
    const bool isReady = texture->initWithPixels(image->getPixels(), engine::PixelFormat::RGBA8888, image->getWidth(),
                                                 image->getHeight(), size);
    texture->setPremultipliedAlpha(image->isPremultiplied());
    texture->m_image = image;
    return engine::autoreleased(texture, isReady);
}

MutableTexture2D::~MutableTexture2D() = default;

void MutableTexture2D::blur(int radius)
{
    const int width = getPixelsWide();
    const int height = getPixelsHigh();
    // A separate buffer leaves the kept image sharp. It takes four bytes per pixel, so 64 by 32
    // needs 8192.
    std::vector<uint8_t> blurred(static_cast<size_t>(width) * static_cast<size_t>(height) * 4);
    GameUtil::GaussianFilter(m_image->getPixels(), blurred.data(), getPixelFormat(), width, height, radius);
    replacePart(blurred.data(), 0, 0, width, height);
}

void MutableTexture2D::restore()
{
    replacePart(m_image->getPixels(), 0, 0, getPixelsWide(), getPixelsHigh());
}
