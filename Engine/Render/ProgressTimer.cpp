/*
 * Shows part of a sprite by cutting its geometry, with no mask or stencil. draw() picks the bar or
 * the radial way; both work out cut points inside the sprite's quad, let the sprite make the
 * vertices there, and pass them to the SpriteBatcher in the sprite's own draw style. The sprite is
 * not added as a child, so colour, opacity and gray mode are handed on to it by hand.
 */
#include "Engine/Render/ProgressTimer.h"

#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteBatcher.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>

namespace engine
{
namespace
{
constexpr float fullCircle = 2 * std::numbers::pi_v<float>;

/// Where a hand that starts inside the rectangle leaves it. Angles turn clockwise from the top.
Point edgeUnderHand(const Point& centre, float angle, const Point& low, const Point& high)
{
    // Sine goes to x and cosine to y because angle 0 points up: a quarter turn gives (1, 0), to
    // the right.
    const Point direction(std::sin(angle), std::cos(angle));
    float reach = 1e9f;
    // The nearer of the two edges ahead wins. An axis along which the hand does not move is left
    // out, as it would divide by zero.
    if (direction.x != 0)
        reach = std::min(reach, ((direction.x > 0 ? high.x : low.x) - centre.x) / direction.x);
    if (direction.y != 0)
        reach = std::min(reach, ((direction.y > 0 ? high.y : low.y) - centre.y) / direction.y);
    return centre + direction * reach;
}

float angleOf(const Point& fromCentre)
{
    // With x before y, atan2 measures clockwise from the top. Its negative half is moved up by a
    // full turn: straight left gives -pi/2, which becomes 3pi/2.
    const float angle = std::atan2(fromCentre.x, fromCentre.y);
    return angle < 0 ? angle + fullCircle : angle;
}
}

ProgressTimer* ProgressTimer::create(Sprite* sprite)
{
    ProgressTimer* timer = new ProgressTimer;
    return autoreleased(timer, timer->initWithSprite(sprite));
}

ProgressTimer::ProgressTimer()
{
    setAnchorPoint({0.5f, 0.5f});
}

ProgressTimer::~ProgressTimer() = default;

bool ProgressTimer::initWithSprite(Sprite* sprite)
{
    if (!sprite)
        return false;
    const Ref<Sprite> kept = sprite;
    setColor(sprite->getColor());
    setOpacity(sprite->getOpacity());
    setContentSize(sprite->getContentSize());
    // Set last, so that on a first init displayedColorChanged() finds no sprite while colour and
    // opacity are still being copied, and cannot write half of them back.
    m_sprite = kept;
    return true;
}

void ProgressTimer::setPercentage(float percentage)
{
    m_percentage = std::clamp(percentage, 0.f, 100.f);
}

void ProgressTimer::setGrayMode(bool gray)
{
    ColorNode::setGrayMode(gray);
    if (m_sprite)
        m_sprite->setGrayMode(gray);
}

ShaderProgram* ProgressTimer::getShaderProgram() const
{
    return m_sprite ? m_sprite->getShaderProgram() : nullptr;
}

void ProgressTimer::setShaderProgram(ShaderProgram* program)
{
    if (m_sprite)
        m_sprite->setShaderProgram(program);
}

bool ProgressTimer::isOpacityModifiesColor() const
{
    return m_sprite && m_sprite->isOpacityModifiesColor();
}

void ProgressTimer::displayedColorChanged()
{
    if (!m_sprite)
        return;
    m_sprite->setColor(getDisplayedColor());
    m_sprite->setOpacity(getDisplayedOpacity());
}

void ProgressTimer::draw()
{
    if (!m_sprite || !m_sprite->getTexture())
        return;
    if (m_type == Type::Bar)
        drawBar();
    else if (m_percentage > 0)
        drawRadial();
}

void ProgressTimer::drawBar()
{
    const Size size = m_sprite->getContentSize();
    const float progress = m_percentage / 100;
    // The shown share of each axis. Rate 1 grows from nothing to all, rate 0 shows all the time:
    // (1, 0) at 25 percent gives (0.25, 1). With the midpoint at 0.5 the bar then starts at 0.5 *
    // 0.75 = 0.375 and ends at 0.625, growing both ways from the middle.
    const Point length(1 - m_barChangeRate.x + m_barChangeRate.x * progress,
                       1 - m_barChangeRate.y + m_barChangeRate.y * progress);
    const Point start(m_midpoint.x * (1 - length.x), m_midpoint.y * (1 - length.y));

    const Quad& whole = m_sprite->getQuad();
    // The fractions count on the content size, but the quad may cover less of it, so the bar is
    // cut to the quad. If it has not reached the quad yet, x0 is not below x1 and nothing is
    // drawn.
    const float x0 = std::max(start.x * size.width, whole.bl.position.x);
    const float x1 = std::min((start.x + length.x) * size.width, whole.tr.position.x);
    const float y0 = std::max(start.y * size.height, whole.bl.position.y);
    const float y1 = std::min((start.y + length.y) * size.height, whole.tr.position.y);
    if (x0 >= x1 || y0 >= y1)
        return;
    const Quad shown = {m_sprite->vertexAt({x0, y0}), m_sprite->vertexAt({x1, y0}), m_sprite->vertexAt({x0, y1}),
                        m_sprite->vertexAt({x1, y1})};
    SpriteBatcher::instance()->draw(m_sprite->getDrawStyle(), &shown);
}

void ProgressTimer::drawRadial()
{
    const Quad& whole = m_sprite->getQuad();
    const Point low(whole.bl.position.x, whole.bl.position.y);
    const Point high(whole.tr.position.x, whole.tr.position.y);
    const Size size = m_sprite->getContentSize();
    // edgeUnderHand() needs a start inside the rectangle; from outside, the distance to an edge
    // could be negative.
    const Point centre(std::clamp(m_midpoint.x * size.width, low.x, high.x),
                       std::clamp(m_midpoint.y * size.height, low.y, high.y));

    // The hand passes the corners on its way, the other way round when reversed.
    const float sweep = m_percentage / 100 * fullCircle;
    // Room for the start at 0, up to four corners and the end of the sweep. These are distances
    // travelled, whichever way the hand turns.
    std::array<float, 6> angles = {0};
    size_t count = 1;
    for (const Point& corner : {low, high, Point(low.x, high.y), Point(high.x, low.y)})
    {
        const float angle = angleOf(corner - centre);
        const float way = m_reverse ? fullCircle - angle : angle;
        if (way < sweep)
            angles[count++] = way;
    }
    angles[count++] = sweep;
    std::sort(angles.begin(), angles.begin() + count);

    std::array<Vertex, 7> fan = {m_sprite->vertexAt(centre)};
    // Negative angles turn counter-clockwise, which undoes the mirroring of the corners above.
    for (size_t i = 0; i < count; ++i)
        fan[i + 1] = m_sprite->vertexAt(edgeUnderHand(centre, m_reverse ? -angles[i] : angles[i], low, high));
    // Each neighbouring pair of edge points makes a triangle with the centre. For a centred square
    // at 25 percent the angles are 0, pi/4 and pi/2, so 4 vertices and 2 triangles, or 6 indices,
    // are used.
    static constexpr uint16_t triangles[] = {0, 1, 2, 0, 2, 3, 0, 3, 4, 0, 4, 5, 0, 5, 6};
    SpriteBatcher::instance()->drawTriangles(m_sprite->getDrawStyle(), fan.data(), static_cast<int>(count + 1),
                                             triangles, static_cast<int>(count - 1) * 3);
}
}
