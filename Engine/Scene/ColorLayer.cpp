/*
 * Draws a rectangle whose four corner colours come from the virtual cornerColors(), so the
 * gradient reuses draw() and replaces only the colours. Corners carry plain alpha; draw()
 * multiplies it in just before handing the quad to the SpriteBatcher. Colour, opacity and size
 * live in the base classes, and the displayed values are read anew at each draw.
 */
#include "Engine/Scene/ColorLayer.h"

#include "Engine/Render/SpriteBatcher.h"
#include "Engine/Scene/Director.h"

#include <algorithm>
#include <cmath>

namespace engine
{
namespace
{
/// What blending expects: colours multiplied by their alpha.
Color4B premultiplied(const Color4F& color)
{
    // Clamped first, as a value beyond 0 to 1 wouldn't fit a byte. 0.5 becomes 127.5 and rounds to
    // 128.
    const auto part = [](float value) { return static_cast<uint8_t>(std::lround(std::clamp(value, 0.f, 1.f) * 255)); };
    return {part(color.r * color.a), part(color.g * color.a), part(color.b * color.a), part(color.a)};
}
}

ColorLayer* ColorLayer::create(const Color4B& color)
{
    const Size window = Director::instance()->getWindowSize();
    return create(color, window.width, window.height);
}

ColorLayer* ColorLayer::create(const Color4B& color, float width, float height)
{
    auto* const layer = new ColorLayer;
    return autoreleased(layer, layer->initWithColor(color, {width, height}));
}

ColorLayer::ColorLayer() = default;

bool ColorLayer::init()
{
    // Fully transparent, so draw() returns early until an opacity is set.
    return initWithColor({0, 0, 0, 0});
}

bool ColorLayer::initWithColor(const Color4B& color)
{
    return initWithColor(color, Director::instance()->getWindowSize());
}

bool ColorLayer::initWithColor(const Color4B& color, const Size& size)
{
    setColor({color.r, color.g, color.b});
    setOpacity(color.a);
    setContentSize(size);
    return true;
}

ColorLayer::Corners ColorLayer::cornerColors() const
{
    const Color4F color(Color4B(getDisplayedColor(), getDisplayedOpacity()));
    return {color, color, color, color};
}

void ColorLayer::draw()
{
    const Size size = getContentSize();
    if (!getDisplayedOpacity() || size.width <= 0 || size.height <= 0)
        return;
    const Corners colors = cornerColors();
    const auto corner = [](float x, float y, const Color4F& color) {
        return Vertex{{x, y, 0}, premultiplied(color), {}};
    };
    const Quad quad = {corner(0, 0, colors.bottomLeft), corner(size.width, 0, colors.bottomRight),
                       corner(0, size.height, colors.topLeft), corner(size.width, size.height, colors.topRight)};
    SpriteBatcher::instance()->draw({nullptr, m_blend, getShaderProgram()}, &quad);
}

GradientLayer* GradientLayer::create(const Color4B& start, const Color4B& end)
{
    return create(start, end, {0, -1});
}

GradientLayer* GradientLayer::create(const Color4B& start, const Color4B& end, const Point& along)
{
    auto* const layer = new GradientLayer;
    return autoreleased(layer, layer->initWithColors(start, end, along));
}

bool GradientLayer::initWithColors(const Color4B& start, const Color4B& end, const Point& along)
{
    m_startOpacity = start.a;
    m_endColor = {end.r, end.g, end.b};
    m_endOpacity = end.a;
    m_along = along;
    // The start's alpha is kept apart in m_startOpacity. The layer's own opacity begins at 255 and
    // fades both ends together.
    return initWithColor({start.r, start.g, start.b, 255});
}

ColorLayer::Corners GradientLayer::cornerColors() const
{
    const Color4F start(Color4B(getDisplayedColor(), m_startOpacity));
    const Color4F end(Color4B(m_endColor, m_endOpacity));
    const float length = m_along.length();
    const Point along = length > 0 ? m_along / length : Point();
    const float reach = std::abs(along.x) + std::abs(along.y);
    const auto at = [&](float x, float y)
    {
        // Projects a corner, with coordinates of -1 or 1, onto the direction and scales by the
        // farthest reach, so t stays within 0 to 1. For {0, -1} the top corners get 0.5 - 1 / 2 =
        // 0, the start colour, and the bottom ones 1, the end colour. For {1, 1} the bottom left
        // gets 0, the top right 1 and the other two 0.5. A zero vector gives the start colour
        // everywhere.
        const float t = reach > 0 ? 0.5f + (along.x * x + along.y * y) / (2 * reach) : 0;
        const auto mix = [t](float from, float to) { return from + (to - from) * t; };
        return Color4F(mix(start.r, end.r), mix(start.g, end.g), mix(start.b, end.b),
                       mix(start.a, end.a) * static_cast<float>(getDisplayedOpacity()) / 255);
    };
    return {at(-1, -1), at(1, -1), at(-1, 1), at(1, 1)};
}
}
