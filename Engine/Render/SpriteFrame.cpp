/*
 * Makes sprite frames and converts their measures between points and pixels. Frames keep pixels,
 * and the getters divide by the director's scale factor at each call, so they follow a change of
 * that factor. All ways to create one lead to init, which refuses a null texture.
 */
#include "Engine/Render/SpriteFrame.h"

#include "Engine/Render/Texture.h"
#include "Engine/Scene/Director.h"

namespace engine
{
SpriteFrame* SpriteFrame::create(Texture* texture, const Rect& pixels, bool rotated, const Point& offsetPixels,
                                 const Size& untrimmedPixels)
{
    return make<SpriteFrame>(texture, pixels, rotated, offsetPixels, untrimmedPixels);
}

SpriteFrame* SpriteFrame::create(Texture* texture)
{
    // Checked here as well, because the size is read before init could refuse.
    if (!texture)
        return nullptr;
    const Size size = texture->getContentSizeInPixels();
    return create(texture, {0, 0, size.width, size.height}, false, {}, size);
}

SpriteFrame* SpriteFrame::create(Texture* texture, const Rect& points)
{
    const float factor = Director::instance()->getContentScaleFactor();
    // At a factor of 2, the points 10, 10, 50, 20 become the pixels 20, 20, 100, 40. The part
    // counts as untrimmed, hence no offset and its own size.
    const Rect pixels = {points.origin * factor, points.size * factor};
    return create(texture, pixels, false, {}, pixels.size);
}

SpriteFrame::~SpriteFrame() = default;

bool SpriteFrame::init(Texture* texture, const Rect& pixels, bool rotated, const Point& offsetPixels,
                       const Size& untrimmedPixels)
{
    if (!texture)
        return false;
    m_texture = texture;
    m_rect = pixels;
    m_rotated = rotated;
    m_offset = offsetPixels;
    m_untrimmed = untrimmedPixels;
    return true;
}

Rect SpriteFrame::getRect() const
{
    const float factor = Director::instance()->getContentScaleFactor();
    return {m_rect.origin / factor, m_rect.size / factor};
}

Point SpriteFrame::getOffset() const
{
    return m_offset / Director::instance()->getContentScaleFactor();
}

Size SpriteFrame::getUntrimmedSize() const
{
    return m_untrimmed / Director::instance()->getContentScaleFactor();
}
}
