/*
 * Builds a plain white sprite from pixels in memory and fades it out and in without end.
 */
#include "Game/UI/Text/TextCursor.h"

#include "Engine/Action/Fade.h"
#include "Engine/Action/Flow.h"
#include "Engine/Render/Image.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/Texture.h"

#include <algorithm>
#include <vector>

namespace
{
constexpr float blinkSeconds = 0.25f;
}

engine::Sprite* makeTextCursor(int width, int height)
{
    // A height of 0 would leave no pixels, and a negative one would turn into a huge buffer size.
    // The width is taken as given and must be positive.
    height = std::max(height, 1);
    // Four bytes a pixel, all 255, give opaque white: a bar of 2 by 10 takes 80 bytes.
    const std::vector<unsigned char> white(static_cast<size_t>(width * height) * 4, 255);
    engine::Texture* const texture = engine::autoreleased(new engine::Texture);
    const engine::Size size(static_cast<float>(width), static_cast<float>(height));
    texture->initWithPixels(white.data(), engine::PixelFormat::RGBA8888, width, height, size);
    return engine::Sprite::create(texture);
}

void blink(engine::Sprite* cursor)
{
    // Ends an earlier blink, which would otherwise run alongside the new one, and undoes the
    // opacity it stopped at.
    cursor->stopAllActions();
    cursor->setOpacity(255);
    cursor->runAction(engine::RepeatForever::create(
        engine::Sequence::create({engine::FadeOut::create(blinkSeconds), engine::FadeIn::create(blinkSeconds)})));
}
