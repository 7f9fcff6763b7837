/*
 * Draws a picture in nine slices cut by four borders, so that it can fill a size other than its
 * own. An inner Sprite holds the frame and supplies vertices, draw style and shader. It is not
 * added as a child, so gray mode, shader and displayed colour are handed on to it here. The insets
 * are stored as given, and draw works out the borders and up to nine quads from them anew each
 * time.
 */
#include "Engine/Render/NineSliceSprite.h"

#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteBatcher.h"
#include "Engine/Render/SpriteFrame.h"
#include "Engine/Render/SpriteFrameCache.h"
#include "Engine/Render/Texture.h"
#include "Engine/Render/TextureCache.h"

#include <algorithm>
#include <array>

namespace engine
{
namespace
{
/// Two borders in a given length, squeezed together when they are longer.
std::array<float, 4> stops(float length, float first, float last)
{
    // stops(100, 30, 20) gives 0, 30, 80, 100. stops(40, 60, 20) squeezes by 40 / 80 and gives 0,
    // 30, 30, 40: the middle vanishes and the borders keep their ratio.
    const float both = first + last;
    const float squeeze = both > length && both > 0 ? length / both : 1;
    return {0, first * squeeze, length - last * squeeze, length};
}
}

NineSliceSprite* NineSliceSprite::create()
{
    return make<NineSliceSprite>();
}

NineSliceSprite* NineSliceSprite::create(SpriteFrame* frame, const Rect& capInsets)
{
    NineSliceSprite* sprite = new NineSliceSprite;
    return autoreleased(sprite, sprite->initWithFrame(frame, capInsets));
}

NineSliceSprite* NineSliceSprite::create(const std::string& file, const Rect& capInsets)
{
    // A picture may lie inside a larger texture, and a sprite finds it there.
    Sprite* picture = Sprite::create(file);
    return picture ? create(picture->getDisplayFrame(), capInsets) : nullptr;
}

NineSliceSprite* NineSliceSprite::create(Texture* texture, const Rect& capInsets)
{
    return create(SpriteFrame::create(texture), capInsets);
}

NineSliceSprite* NineSliceSprite::createWithFrameName(const std::string& name, const Rect& capInsets)
{
    return create(SpriteFrameCache::instance()->frame(name), capInsets);
}

NineSliceSprite::NineSliceSprite() : m_picture(Ref<Sprite>::adopt(new Sprite))
{
    setAnchorPoint({0.5f, 0.5f});
}

NineSliceSprite::~NineSliceSprite() = default;

bool NineSliceSprite::init()
{
    return true;
}

bool NineSliceSprite::initWithFrame(SpriteFrame* frame, const Rect& capInsets)
{
    if (!frame)
        return false;
    setSpriteFrame(frame);
    m_capInsets = capInsets;
    return true;
}

void NineSliceSprite::setSpriteFrame(SpriteFrame* frame)
{
    if (!frame)
        return;
    // Asked before m_frame is set, since afterwards even the first frame would look like a later
    // one.
    const bool isFirst = !m_frame;
    m_frame = frame;
    m_picture->setDisplayFrame(frame);
    if (isFirst)
        setContentSize(frame->getUntrimmedSize());
}

Texture* NineSliceSprite::getTexture() const
{
    return m_picture->getTexture();
}

Rect NineSliceSprite::getSpriteRect() const
{
    return m_picture->getTextureRect();
}

void NineSliceSprite::setCapInsets(const Rect& insets)
{
    m_capInsets = insets;
}

// Turns the centre rectangle into four widths. In a frame of 60 x 40, insets at (20, 10) of size
// 20 x 20 leave 20 left and right, 10 at the top and bottom. Right and bottom are held to what
// left and top leave over, so opposite borders fit into the frame together.
NineSliceSprite::Borders NineSliceSprite::borders() const
{
    const Size size = m_picture->getContentSize();
    if (m_capInsets == Rect())
        return {size.width / 3, size.width / 3, size.height / 3, size.height / 3};
    const float left = std::clamp(m_capInsets.minX(), 0.f, size.width);
    const float right = std::clamp(size.width - m_capInsets.maxX(), 0.f, size.width - left);
    const float top = std::clamp(m_capInsets.minY(), 0.f, size.height);
    const float bottom = std::clamp(size.height - m_capInsets.maxY(), 0.f, size.height - top);
    return {left, right, top, bottom};
}

// The reverse of borders(), but without its limits, which apply on the next read. The setters pass
// all four borders, so changing one turns the default thirds into fixed insets: in a frame 90
// wide, setInsetLeft(10) stores x = 10 and width = 50, and the right stays at 30.
void NineSliceSprite::setBorders(const Borders& borders)
{
    const Size size = m_picture->getContentSize();
    m_capInsets = {borders.left, borders.top, size.width - borders.left - borders.right,
                   size.height - borders.top - borders.bottom};
}

float NineSliceSprite::getInsetLeft() const
{
    return borders().left;
}

float NineSliceSprite::getInsetRight() const
{
    return borders().right;
}

float NineSliceSprite::getInsetTop() const
{
    return borders().top;
}

float NineSliceSprite::getInsetBottom() const
{
    return borders().bottom;
}

void NineSliceSprite::setInsetLeft(float inset)
{
    Borders changed = borders();
    changed.left = inset;
    setBorders(changed);
}

void NineSliceSprite::setInsetRight(float inset)
{
    Borders changed = borders();
    changed.right = inset;
    setBorders(changed);
}

void NineSliceSprite::setInsetTop(float inset)
{
    Borders changed = borders();
    changed.top = inset;
    setBorders(changed);
}

void NineSliceSprite::setInsetBottom(float inset)
{
    Borders changed = borders();
    changed.bottom = inset;
    setBorders(changed);
}

void NineSliceSprite::setGrayMode(bool gray)
{
    ColorNode::setGrayMode(gray);
    m_picture->setGrayMode(gray);
}

ShaderProgram* NineSliceSprite::getShaderProgram() const
{
    return m_picture->getShaderProgram();
}

void NineSliceSprite::setShaderProgram(ShaderProgram* program)
{
    m_picture->setShaderProgram(program);
}

void NineSliceSprite::displayedColorChanged()
{
    // The inner sprite has no parent to inherit from, so it gets the displayed values, not this
    // node's own.
    m_picture->setColor(getDisplayedColor());
    m_picture->setOpacity(getDisplayedOpacity());
}

bool NineSliceSprite::isOpacityModifiesColor() const
{
    return m_picture->isOpacityModifiesColor();
}

void NineSliceSprite::draw()
{
    const Size size = getContentSize();
    if (!m_frame || size.width <= 0 || size.height <= 0)
        return;

    const Borders border = borders();
    const Size whole = m_picture->getContentSize();
    // Slices count from the bottom left, so the bottom border comes first. The from stops lie in
    // the unstretched frame, the to stops in this node.
    const auto fromX = stops(whole.width, border.left, border.right);
    const auto fromY = stops(whole.height, border.bottom, border.top);
    const auto toX = stops(size.width, border.left, border.right);
    const auto toY = stops(size.height, border.bottom, border.top);

    // A trimmed picture fills only a part of its slices.
    const Quad& filled = m_picture->getQuad();
    const Point low = {filled.bl.position.x, filled.bl.position.y};
    const Point high = {filled.tr.position.x, filled.tr.position.y};

    std::array<Quad, 9> quads;
    int count = 0;
    for (int row = 0; row < 3; ++row)
        for (int column = 0; column < 3; ++column)
        {
            const float x0 = std::max(fromX[column], low.x);
            const float x1 = std::min(fromX[column + 1], high.x);
            const float y0 = std::max(fromY[row], low.y);
            const float y1 = std::min(fromY[row + 1], high.y);
            // Either the picture has nothing in this slice or the slice has no extent, which would
            // divide by zero below.
            if (x0 >= x1 || y0 >= y1)
                continue;
            const float stretchX = (toX[column + 1] - toX[column]) / (fromX[column + 1] - fromX[column]);
            const float stretchY = (toY[row + 1] - toY[row]) / (fromY[row + 1] - fromY[row]);
            // Takes the vertex at a point of the unstretched frame and moves it to its place in
            // the node. With borders of 10, a frame 30 wide and a node 100 wide, the centre
            // stretches by 80 / 10 = 8, and x = 15 lands on 10 + 5 * 8 = 50.
            const auto corner = [&](float x, float y)
            {
                Vertex vertex = m_picture->vertexAt({x, y});
                vertex.position = {toX[column] + (x - fromX[column]) * stretchX, toY[row] + (y - fromY[row]) * stretchY,
                                   0};
                return vertex;
            };
            quads[count++] = {corner(x0, y0), corner(x1, y0), corner(x0, y1), corner(x1, y1)};
        }
    SpriteBatcher::instance()->draw(m_picture->getDrawStyle(), quads.data(), count);
}
}
