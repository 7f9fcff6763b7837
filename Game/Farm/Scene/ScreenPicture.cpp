/*
 * Copies the screen's pixels into a texture and stretches such a texture over the window as a
 * sprite.
 */
#include "Game/Farm/Scene/ScreenPicture.h"

#include "Engine/Render/GL.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/Texture.h"
#include "Engine/Scene/Director.h"

engine::Ref<engine::Texture> captureScreen()
{
    const engine::Size pixels = engine::Director::instance()->getScreenSizeInPixels();
    const int width = static_cast<int>(pixels.width);
    const int height = static_cast<int>(pixels.height);
    // Read in real pixels, which may differ from the window's units; createScreenCover evens that
    // out by its scale.
    const std::vector<uint8_t> rows = engine::gl::readPixels(0, 0, width, height);
    const auto texture = engine::Ref<engine::Texture>::adopt(new engine::Texture);
    // With no rows the texture isn't filled at all, and null is returned.
    const bool isRead =
        !rows.empty() && texture->initWithPixels(rows.data(), engine::PixelFormat::RGBA8888, width, height, pixels);
    return isRead ? texture : nullptr;
}

engine::Sprite* createScreenCover(engine::Texture* picture)
{
    // The rows come from the bottom up. The cover is a trifle smaller than the window, so that no edge flickers.
    constexpr float cover = 0.9975f;
    engine::Sprite* const sprite = engine::Sprite::create(picture);
    const engine::Size window = engine::Director::instance()->getWindowSize();
    const engine::Size size = sprite->getContentSize();
    sprite->setPosition(window.width / 2, window.height / 2);
    // A picture 2000 wide in a window of 1000 gets 0.9975 * 1000 / 2000, about 0.499.
    sprite->setScaleX(cover * window.width / size.width);
    sprite->setScaleY(-cover * window.height / size.height);
    return sprite;
}
