/*
 * Hands the prepared corners to the shared SpriteBatcher, either under a matrix built from the
 * stored placement or at coordinates from the caller. drawAt() applies scale, flip and rotation,
 * drawAtFull() only the scale, and drawIn() none of them. The debug outlines go through Primitives
 * instead, and are drawn for an invisible picture as well.
 */
#include "Framework/Graphics/SpriteTexture.h"

#include "Engine/Render/GL.h"
#include "Engine/Render/Primitives.h"
#include "Engine/Render/ShaderProgram.h"
#include "Engine/Render/SpriteBatcher.h"
#include "Engine/Render/Texture.h"
#include "Engine/Scene/Director.h"

#include <cmath>

using namespace engine;

namespace
{
void drawOutline(const Point (&corners)[4], const unsigned char* rgb)
{
    Primitives::setColor(rgb[0] / 255.0f, rgb[1] / 255.0f, rgb[2] / 255.0f, 1);
    Primitives::poly(corners, 4, true);
    Primitives::init();
}
}

/// Neighbouring calls with the same texture become one draw call.
void SpriteTexture::draw(const Corners& positions, const Corners& uvs)
{
    const auto vertex = [&](size_t corner) {
        return Vertex{{positions[corner].x, positions[corner].y, 0}, m_colors[corner], uvs[corner]};
    };
    const Quad quad{vertex(0), vertex(1), vertex(2), vertex(3)};
    SpriteBatcher::instance()->draw({m_texture, m_blend, m_program}, &quad);
    Primitives::init();
}

void SpriteTexture::drawAt(float x, float y)
{
    if (!m_isVisible || !m_texture)
        return;
    // The steps take effect on the corners in reverse: they are scaled about the anchor, then
    // turned, then moved to the point.
    gl::pushMatrix();
    gl::translate(x, y, 0);
    gl::rotate(m_rotation, 0, 0, 1);
    // A negative scale mirrors about the anchor and not about the middle: corners at -25 and 75
    // land at 25 and -75.
    gl::scale(m_flipX ? -m_scale.x : m_scale.x, m_flipY ? -m_scale.y : m_scale.y, 1);
    draw(m_positions, m_uvs);
    gl::popMatrix();
}

void SpriteTexture::drawAtFull(float x, float y)
{
    const Point size(m_scale.x * static_cast<float>(m_width), m_scale.y * static_cast<float>(m_height));
    // The size is a divisor below, so a zero has to be turned away here.
    if (!m_isVisible || !m_texture || size.x == 0 || size.y == 0)
        return;
    const Size window = Director::instance()->getWindowSize();
    const Point high(std::trunc(window.width), std::trunc(window.height));
    // The point gets 0.5, and one picture width makes a step of 1. For a width of 100 at x = 240
    // in a window of 480, the coordinate runs from -1.9 to 2.9.
    const auto uv = [&](const Point& at) { return Point((at.x - x) / size.x + 0.5f, (at.y - y) / size.y + 0.5f); };
    const Corners corners = {Point(), Point(high.x, 0), Point(0, high.y), high};
    draw(corners, {uv(corners[0]), uv(corners[1]), uv(corners[2]), uv(corners[3])});
}

void SpriteTexture::drawIn(float x1, float y1, float x2, float y2)
{
    const float corners[] = {x1, y1, x2, y1, x1, y2, x2, y2};
    drawIn(corners);
}

void SpriteTexture::drawIn(const float* corners)
{
    if (!m_isVisible || !m_texture)
        return;
    const float scale = Director::instance()->getContentScaleFactor();
    gl::pushMatrix();
    // The caller's coordinates are multiplied by the content scale factor: at a factor of 2, a
    // corner at 10 is drawn at 20.
    gl::scale(scale, scale, 1);
    draw({Point(corners[0], corners[1]), Point(corners[2], corners[3]), Point(corners[4], corners[5]),
          Point(corners[6], corners[7])},
         m_uvs);
    gl::popMatrix();
}

void SpriteTexture::debugAnchorPoint(float x, float y, const unsigned char* rgb)
{
    constexpr float reach = 4;
    drawOutline({{x - reach, y - reach}, {x + reach, y - reach}, {x + reach, y + reach}, {x - reach, y + reach}}, rgb);
}

void SpriteTexture::debugBorder(const float* corners, const unsigned char* rgb)
{
    // The last two corners change places, because an outline runs round the shape; in the order of
    // drawIn() it would cross itself.
    drawOutline(
        {{corners[0], corners[1]}, {corners[2], corners[3]}, {corners[6], corners[7]}, {corners[4], corners[5]}}, rgb);
}
