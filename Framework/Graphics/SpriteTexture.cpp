/*
 * Takes a snapshot of a sprite and turns it into the corner positions, texture coordinates and
 * colours that the drawing functions pass on. The sprite itself isn't kept, so later changes to it
 * don't show here. A new anchor or colour recomputes the corners at once, while scale, flip and
 * rotation are merely stored until something is drawn.
 */
#include "Framework/Graphics/SpriteTexture.h"

#include "Engine/Render/ShaderProgram.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/Texture.h"
#include "Engine/Scene/Director.h"
#include "Framework/Engine/CEngine.h"
#include "Framework/Graphics/CTextureManager.h"

using namespace engine;

// The header only declares the texture and program classes; here they are complete for copying and
// destroying the Ref members.
SpriteTexture::SpriteTexture() = default;
SpriteTexture::SpriteTexture(const SpriteTexture& other) = default;
SpriteTexture& SpriteTexture::operator=(const SpriteTexture& other) = default;
SpriteTexture::~SpriteTexture() = default;

// The blend factors aren't taken from the sprite: they stay as they are until setBlendFactor() or
// updateBlendFunc() is called.
bool SpriteTexture::initFromSprite(Sprite* sprite)
{
    if (!sprite)
        return false;
    m_program = sprite->getShaderProgram();
    m_texture = sprite->getTexture();
    m_isPremultiplied = sprite->isOpacityModifiesColor();
    m_color = Color4B(sprite->getColor(), sprite->getOpacity());
    m_isVisible = sprite->isVisible();
    m_anchor = sprite->getAnchorPoint();
    m_scale = {sprite->getScaleX(), sprite->getScaleY()};
    m_flipX = sprite->isFlipX();
    m_flipY = sprite->isFlipY();
    m_rotation = sprite->getRotation();

    const Rect rect = sprite->getTextureRect();
    m_width = static_cast<int>(rect.size.width);
    m_height = static_cast<int>(rect.size.height);
    updateColors();
    updateVertices();
    if (!m_texture)
        return true;

    // The rectangle is in points, the texture's size in pixels. With a scale factor of 2 and a
    // texture 256 pixels wide, x = 32 becomes 32 * 2 / 256 = 0.25.
    const float toPixels = Director::instance()->getContentScaleFactor();
    const auto u = [&](float x) { return x * toPixels / static_cast<float>(m_texture->getPixelsWide()); };
    const auto v = [&](float y) { return y * toPixels / static_cast<float>(m_texture->getPixelsHigh()); };
    const float left = u(rect.minX());
    const float right = u(rect.maxX());
    const float top = v(rect.minY());
    const float bottom = v(rect.maxY());
    // The larger y of the rectangle is the lower edge of the picture, so the bottom corners take
    // it.
    m_uvs = {Point(left, bottom), Point(right, bottom), Point(left, top), Point(right, top)};
    return true;
}

bool SpriteTexture::initFromFile(const char* name)
{
    // A null sprite makes initFromSprite() answer false, and only then is the name looked up among
    // the frames.
    return initFromSprite(Sprite::create(name)) ||
           initFromSprite(Zentik::getEngine()->getTextureManager()->spriteWithFrameNameSafe(name));
}

void SpriteTexture::setAnchorPoint(float x, float y)
{
    m_anchor = {x, y};
    updateVertices();
}

void SpriteTexture::setFlip(bool x, bool y)
{
    m_flipX = x;
    m_flipY = y;
}

void SpriteTexture::updateVertices()
{
    const auto width = static_cast<float>(m_width);
    const auto height = static_cast<float>(m_height);
    // A picture of 100 by 40 with its anchor at (0.5, 0) reaches from (-50, 0) to (50, 40). The
    // scale isn't in these numbers; drawAt() adds it through the matrix.
    const Point low(-m_anchor.x * width, -m_anchor.y * height);
    const Point high(low.x + width, low.y + height);
    m_positions = {low, Point(high.x, low.y), Point(low.x, high.y), high};
}

void SpriteTexture::setColor(unsigned char r, unsigned char g, unsigned char b)
{
    // updateColors() writes the alpha of the corners too, so theirs is kept and put back.
    const uint8_t alpha = m_colors[0].a;
    m_color = Color4B(r, g, b, m_color.a);
    updateColors();
    for (Color4B& corner : m_colors)
        corner.a = alpha;
}

void SpriteTexture::setOpacity(unsigned char opacity)
{
    m_color.a = opacity;
    updateColors();
}

void SpriteTexture::updateColors()
{
    // With premultiplied colours and an opacity of 128, a red of 200 becomes 200 * 128 / 255 =
    // 100. It is worked out from the full m_color each time, so fading out and in again loses
    // nothing.
    const auto part = [this](uint8_t full)
    { return m_isPremultiplied ? static_cast<uint8_t>(full * m_color.a / 255) : full; };
    m_colors.fill(Color4B(part(m_color.r), part(m_color.g), part(m_color.b), m_color.a));
}

void SpriteTexture::setBlendFactor(int source, int destination)
{
    m_blend = {static_cast<unsigned>(source), static_cast<unsigned>(destination)};
}

void SpriteTexture::updateBlendFunc()
{
    m_blend = m_texture ? m_texture->getBlendFunc() : usualBlend;
}
