/*
 * Turns a part of a texture into four coloured corners and hands them to the SpriteBatcher.
 * Setters that affect the corners' places or texture coordinates store their value and mark the
 * quad dirty; getQuad() works them out when somebody asks, so several changes before a draw cost
 * one calculation. Colours have no such mark and are compared at each getQuad(). The initialisers
 * that take a picture end in setTextureRect(), which also sets the node's content size. Rectangles
 * and offsets are kept in points and turned into texture fractions in updateCorners().
 */
#include "Engine/Render/Sprite.h"

#include "Engine/Render/ShaderCache.h"
#include "Engine/Render/ShaderProgram.h"
#include "Engine/Render/SpriteBatcher.h"
#include "Engine/Render/SpriteFrame.h"
#include "Engine/Render/SpriteFrameCache.h"
#include "Engine/Render/Texture.h"
#include "Engine/Render/TextureCache.h"
#include "Engine/Render/TextureExtension.h"
#include "Engine/Scene/Director.h"

#include <algorithm>

namespace engine
{
namespace
{
uint8_t times(uint8_t a, uint8_t b)
{
    // The product is an int, at most 65025, so it cannot overflow before the division. The result
    // is rounded down: 128 times 128 gives 64, while 255 leaves the other factor as it is.
    return static_cast<uint8_t>(a * b / 255);
}

bool isEmpty(const Rect& rect)
{
    return rect.size.width <= 0 || rect.size.height <= 0;
}
}

Sprite* Sprite::create()
{
    Sprite* sprite = new Sprite;
    return autoreleased(sprite, sprite->init());
}

Sprite* Sprite::create(const std::string& file)
{
    Sprite* sprite = new Sprite;
    return autoreleased(sprite, sprite->initWithFile(file));
}

Sprite* Sprite::create(SpriteFrame* frame)
{
    Sprite* sprite = new Sprite;
    return autoreleased(sprite, sprite->initWithFrame(frame));
}

Sprite* Sprite::create(Texture* texture)
{
    Sprite* sprite = new Sprite;
    return autoreleased(sprite, sprite->initWithTexture(texture));
}

Sprite* Sprite::create(Texture* texture, const Rect& rect, bool rotated)
{
    Sprite* sprite = new Sprite;
    return autoreleased(sprite, sprite->initWithTexture(texture, rect, rotated));
}

Sprite* Sprite::createWithFrameName(const std::string& name)
{
    Sprite* sprite = new Sprite;
    return autoreleased(sprite, sprite->initWithFrameName(name));
}

Sprite::Sprite()
{
    setAnchorPoint({0.5f, 0.5f});
}

Sprite::~Sprite() = default;

bool Sprite::init()
{
    return true;
}

bool Sprite::initWithFile(const std::string& file)
{
    TexturePart part;
    TextureCache::instance()->load(file, &part);
    // If the part came back without a texture, this answers false, and so does the whole
    // initialiser.
    return initWithTexture(part.texture, part.rect, part.rotated);
}

bool Sprite::initWithFrame(SpriteFrame* frame)
{
    if (!frame)
        return false;
    setDisplayFrame(frame);
    return true;
}

bool Sprite::initWithFrameName(const std::string& name)
{
    return initWithFrame(SpriteFrameCache::instance()->frame(name));
}

bool Sprite::initWithTexture(Texture* texture)
{
    if (!texture)
        return false;
    return initWithTexture(texture, {{}, texture->getContentSize()});
}

bool Sprite::initWithTexture(Texture* texture, const Rect& rect, bool rotated)
{
    if (!texture)
        return false;
    setTexture(texture);
    // On a sprite without a rectangle, setTexture() has just chosen the whole texture; this puts
    // the wanted part in its place.
    setTextureRect(rect, rotated, rect.size);
    return true;
}

void Sprite::setTexture(Texture* texture)
{
    m_texture = texture;
    m_quadDirty = true;
    // A rectangle without width or height counts as none. The whole texture then also resets
    // rotation and the untrimmed size.
    if (texture && isEmpty(m_rect))
        setTextureRect({{}, texture->getContentSize()});
}

void Sprite::setTextureRect(const Rect& rect, bool rotated, const Size& untrimmed)
{
    m_rect = rect;
    m_rotated = rotated;
    m_untrimmed = untrimmed;
    m_quadDirty = true;
    // The untrimmed size keeps the node and its anchor steady when the frames of an animation are
    // trimmed differently.
    setContentSize(untrimmed);
}

void Sprite::setTextureRect(const Rect& rect)
{
    setTextureRect(rect, false, rect.size);
}

void Sprite::setDisplayFrame(SpriteFrame* frame)
{
    if (!frame)
        return;
    // Holds the frame while the virtual setters below run, in case they drop the last other
    // reference to it.
    const Ref<SpriteFrame> kept(frame);
    m_offset = frame->getOffset();
    m_rect = frame->getRect(); // a new texture is shown whole only by sprites without a rectangle
    if (frame->getTexture() != m_texture.get())
        setTexture(frame->getTexture());
    setTextureRect(frame->getRect(), frame->isRotated(), frame->getUntrimmedSize());
}

SpriteFrame* Sprite::getDisplayFrame() const
{
    if (!m_texture)
        return autoreleased(new SpriteFrame); // a copy of nothing shows nothing
    // The sprite keeps points, and the new frame is given pixels: at a factor of 2, a part of 50
    // by 40 points is passed as 100 by 80.
    const float factor = Director::instance()->getContentScaleFactor();
    return SpriteFrame::create(getTexture(), {m_rect.origin * factor, m_rect.size * factor}, m_rotated,
                               m_offset * factor, m_untrimmed * factor);
}

void Sprite::setFlipX(bool flip)
{
    m_flipX = flip;
    m_quadDirty = true;
}

void Sprite::setFlipY(bool flip)
{
    m_flipY = flip;
    m_quadDirty = true;
}

void Sprite::setUnflippedOffset(const Point& offset)
{
    m_offset = offset;
    m_quadDirty = true;
}

void Sprite::setBlendFunc(const BlendFunc& blend)
{
    m_blend = blend;
    m_blendByHand = true;
}

BlendFunc Sprite::getBlendFunc() const
{
    if (m_blendByHand)
        return m_blend;
    return m_texture ? m_texture->getBlendFunc() : BlendFunc{};
}

bool Sprite::isOpacityModifiesColor() const
{
    // Premultiplied texels already contain their alpha, so the vertex colour must shrink with the
    // opacity too; otherwise a fading sprite would grow too bright.
    return ColorNode::isOpacityModifiesColor() || (m_texture && m_texture->hasPremultipliedAlpha());
}

ShaderProgram* Sprite::getShaderProgram() const
{
    const ShaderCache* cache = ShaderCache::instance();
    ShaderProgram* standard = cache->get("ShaderPositionTextureColor");
    ShaderProgram* chosen = ColorNode::getShaderProgram();
    // The standard program set by hand counts as no choice, so the modes below still apply. Among
    // them mask goes before gray, and gray before blink.
    if (chosen && chosen != standard)
        return chosen;

    ShaderProgram* mode = nullptr;
    if (m_maskMode)
        mode = cache->get("draw_mask");
    else if (isGrayMode())
        mode = cache->get("draw_gray");
    else if (m_blink)
        mode = cache->get("hsv_texture_color");
    // The programs of the modes are not among the cache's defaults. Until they have been added,
    // the sprite is drawn with the standard one.
    return mode ? mode : standard;
}

void Sprite::setDisplayRect(const Rect& fractions)
{
    m_displayRect = fractions;
    m_quadDirty = true;
}

Quad& Sprite::getQuad()
{
    // A texture may get a picture of another size below its sprites.
    const Texture* const texture = getTexture();
    const Size textureSize = texture ? texture->getContentSizeInPixels() : Size();
    if (m_quadTextureSize != textureSize)
        m_quadDirty = true;
    m_quadTextureSize = textureSize;
    if (m_quadDirty)
        updateCorners();
    // Runs each time because neither the blink setters nor a change of the displayed colour or
    // opacity marks the quad dirty.
    updateColors();
    return m_quad;
}

void Sprite::updateCorners()
{
    // Cleared even without a texture; setTexture() marks the quad again when one arrives.
    m_quadDirty = false;
    if (!m_texture)
        return;

    // The trimmed picture inside the whole one.
    const Point offset = {m_flipX ? -m_offset.x : m_offset.x, m_flipY ? -m_offset.y : m_offset.y};
    const Size& size = m_rect.size;
    // For example, 60 points trimmed from 100 with an offset of 5 begin at (100 - 60) / 2 + 5 = 25
    // and end at 85. Flipped, the offset is -5 and they reach from 15 to 75.
    const float left = (m_untrimmed.width - size.width) / 2 + offset.x;
    const float bottom = (m_untrimmed.height - size.height) / 2 + offset.y;

    // What the display rectangle leaves of it. What reaches out of the whole, as a stroke does, is cut with it only.
    const auto begin = [](float edge, float fraction, float whole)
    { return fraction > 0 ? std::max(edge, fraction * whole) : edge; };
    const auto end = [](float edge, float fraction, float whole)
    { return fraction < 1 ? std::min(edge, fraction * whole) : edge; };
    // With the part from 25 to 85 of 100, a display rectangle that begins at 0.5 moves the left
    // edge to 50. One that begins at 0 leaves it at 25.
    const float x0 = begin(left, m_displayRect.minX(), m_untrimmed.width);
    const float y0 = begin(bottom, m_displayRect.minY(), m_untrimmed.height);
    // Never left of x0: if only the first tenth is displayed, the end would be 10 and the
    // beginning 25. The quad then gets no width instead of being turned over.
    const float x1 = std::max(x0, end(left + size.width, m_displayRect.maxX(), m_untrimmed.width));
    const float y1 = std::max(y0, end(bottom + size.height, m_displayRect.maxY(), m_untrimmed.height));

    const float factor = Director::instance()->getContentScaleFactor();
    // The texture's size in points, to match the rectangle: 512 pixels at a factor of 2 are 256.
    // At least one pixel is assumed, so that the division below never meets zero.
    const Size texels = Size(std::max(1, m_texture->getPixelsWide()), std::max(1, m_texture->getPixelsHigh())) / factor;
    const auto corner = [&](Vertex& vertex, float x, float y)
    {
        // From the top left of the upright picture.
        const float right = m_flipX ? left + size.width - x : x - left;
        // Flips change which texel a corner shows, not where the corner lies. The display
        // rectangle therefore cuts the same side of the node whether flipped or not.
        const float down = m_flipY ? y - bottom : bottom + size.height - y;
        // A rotated part lies in the texture turned clockwise by a quarter. With an upright size
        // of 60 by 40, the top left corner (0, 0) is found at (40, 0), the top right of the stored
        // part.
        const Point inTexture = m_rotated ? Point(size.height - down, right) : Point(right, down);
        const Point texel = m_rect.origin + inTexture;
        vertex.position = {x, y, 0};
        vertex.uv = {texel.x / texels.width, texel.y / texels.height};
    };
    corner(m_quad.bl, x0, y0);
    corner(m_quad.br, x1, y0);
    corner(m_quad.tl, x0, y1);
    corner(m_quad.tr, x1, y1);
}

void Sprite::updateColors()
{
    Color3B color = getDisplayedColor();
    const uint8_t opacity = getDisplayedOpacity();
    if (m_blink)
        color = {times(color.r, m_blinkColor.r), times(color.g, m_blinkColor.g), times(color.b, m_blinkColor.b)};
    // Applied after the blink colour, so that both are scaled: a red of 200 at opacity 128 becomes
    // 100.
    if (isOpacityModifiesColor())
        color = {times(color.r, opacity), times(color.g, opacity), times(color.b, opacity)};

    // Corners that a subclass has coloured stay so until the colour changes.
    const Color4B corners = {color, opacity};
    if (corners == m_quadColor)
        return;
    m_quadColor = corners;
    m_quad.bl.color = m_quad.br.color = m_quad.tl.color = m_quad.tr.color = corners;
}

void Sprite::updateLocalVertex()
{
    // Fills in the positions only; they stay as they are until the next call, even if the node
    // moves meanwhile.
    const Quad& quad = getQuad();
    const Vertex* corners[] = {&quad.tl, &quad.tr, &quad.br, &quad.bl};
    for (int i = 0; i < 4; ++i)
    {
        const Point at = getMatrix().apply({corners[i]->position.x, corners[i]->position.y});
        m_localVertex.positions[i] = {at.x, at.y, 0};
    }
}

const LocalVertex& Sprite::getLocalVertex()
{
    // Refreshes texture coordinates and colours, but not positions. Those come from the last
    // updateLocalVertex(), which has to be called first and again after the matrix or the corners
    // change.
    const Quad& quad = getQuad();
    const Vertex* corners[] = {&quad.tl, &quad.tr, &quad.br, &quad.bl};
    for (int i = 0; i < 4; ++i)
    {
        m_localVertex.uvs[i] = corners[i]->uv;
        m_localVertex.colors[i] = corners[i]->color;
    }
    return m_localVertex;
}

DrawStyle Sprite::getDrawStyle() const
{
    // Most sprites are plain; they go without a look into the cache.
    const bool isPlain = !ColorNode::getShaderProgram() && !m_maskMode && !isGrayMode() && !m_blink;
    return {m_texture, getBlendFunc(), isPlain ? nullptr : getShaderProgram()};
}

Vertex Sprite::vertexAt(const Point& inNode)
{
    const Quad& quad = getQuad();
    const float width = quad.br.position.x - quad.bl.position.x;
    const float height = quad.tl.position.y - quad.bl.position.y;
    // The place as a fraction of the quad's width, 0 at the left edge and 1 at the right. A quad
    // without width answers with its left edge instead of dividing by zero; places outside the
    // quad run on beyond its texture coordinates.
    const float x = width > 0 ? (inNode.x - quad.bl.position.x) / width : 0;
    const float y = height > 0 ? (inNode.y - quad.bl.position.y) / height : 0;
    Vertex vertex = quad.bl;
    vertex.position = {inNode.x, inNode.y, 0};
    // Steps along the quad's own edges in the texture, so flipped and rotated parts need no case
    // of their own. The colour remains that of the bottom left corner.
    vertex.uv += (quad.br.uv - quad.bl.uv) * x + (quad.tl.uv - quad.bl.uv) * y;
    return vertex;
}

void Sprite::draw()
{
    // An empty texture rectangle ends here, but one that the display rectangle hides wholly still
    // hands over a quad without area.
    if (m_texture && !isEmpty(m_rect))
        SpriteBatcher::instance()->draw(getDrawStyle(), &getQuad());
}
}
