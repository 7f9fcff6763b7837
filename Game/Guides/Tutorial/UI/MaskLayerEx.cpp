/*
 * Lays a dark colour over the window and sorts each touch by where it begins. A touch in a real
 * shape is reported and refused, so that it can reach what lies below. Any other is taken,
 * reported for the fake shapes that it hits, and reported once more when it ends. Shapes live in
 * four lists, by form and by kind, and touches are heard only between onEnter() and onExit().
 */
#include "Game/Guides/Tutorial/UI/MaskLayerEx.h"

#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Scene/Director.h"
#include "Game/Guides/Tutorial/TutorialMessage.h"

#include <algorithm>
#include <cmath>

using engine::Point;

namespace
{
constexpr engine::Color4B halfDark{0, 0, 0, 150};

bool isHit(const MaskLayerEx::Hole& hole, const Point& point)
{
    const float x = point.x - hole.x;
    const float y = point.y - hole.y;
    // Comparing squares saves the root. The edge is outside: for radius 5 at the origin, the point
    // (3, 4) asks for 25 < 25.
    return x * x + y * y < hole.radius * hole.radius;
}

bool isHit(const MaskLayerEx::Rect& rect, const Point& point)
{
    // Half sizes, because x and y are the centre: 100 wide at x 50 covers 0 to 100, without the
    // edges.
    return std::abs(point.x - rect.x) < rect.width * 0.5 && std::abs(point.y - rect.y) < rect.height * 0.5;
}

/// Tells the tutorial of the hit.
template <class Shape> bool isHit(const std::vector<Shape>& shapes, const Point& point, const char* message)
{
    // Shapes may overlap, yet one list sends one message at most per touch.
    const bool isAnyHit =
        std::any_of(shapes.begin(), shapes.end(), [&point](const Shape& shape) { return isHit(shape, point); });
    if (isAnyHit)
        TutorialMessage::send(message);
    return isAnyHit;
}

template <class Shape> void removeAt(std::vector<Shape>& shapes, int index)
{
    // A bad index is ignored. Removing a shape moves the later ones down by one.
    if (index >= 0 && index < static_cast<int>(shapes.size()))
        shapes.erase(shapes.begin() + index);
}
}

bool MaskLayerEx::init()
{
    if (!ColorLayer::init())
        return false;
    setColor(halfDark);
    return true;
}

void MaskLayerEx::setColor(const engine::Color4B& color)
{
    initWithColor(color, engine::Director::instance()->getWindowSize());
}

void MaskLayerEx::addHole(const Hole& hole, bool real)
{
    (real ? m_realHoles : m_fakeHoles).push_back(hole);
}

void MaskLayerEx::addRect(const Rect& rect, bool real)
{
    (real ? m_realRects : m_fakeRects).push_back(rect);
}

std::vector<MaskLayerEx::Hole> MaskLayerEx::getHoles(bool real) const
{
    return real ? m_realHoles : m_fakeHoles;
}

std::vector<MaskLayerEx::Rect> MaskLayerEx::getRects(bool real) const
{
    return real ? m_realRects : m_fakeRects;
}

void MaskLayerEx::removeHole(int index, bool real)
{
    removeAt(real ? m_realHoles : m_fakeHoles, index);
}

void MaskLayerEx::removeRect(int index, bool real)
{
    removeAt(real ? m_realRects : m_fakeRects, index);
}

void MaskLayerEx::clearHoles()
{
    m_realHoles.clear();
    m_fakeHoles.clear();
}

void MaskLayerEx::clearRects()
{
    m_realRects.clear();
    m_fakeRects.clear();
}

void MaskLayerEx::onEnter()
{
    ColorLayer::onEnter();
    startTouches(this, true);
}

void MaskLayerEx::onExit()
{
    stopTouches(this);
    ColorLayer::onExit();
}

bool MaskLayerEx::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    // Whoever hears of a hit may take the mask away.
    const engine::Ref<MaskLayerEx> self(this);
    const Point point = convertTouchToNodeSpace(touch);
    // A hit hole ends the test, so a rectangle over it sends no second message.
    if (isHit(m_realHoles, point, "real_hole_on_click") || isHit(m_realRects, point, "real_rect_on_click"))
        return false;
    isHit(m_fakeHoles, point, "fake_hole_on_click");
    isHit(m_fakeRects, point, "fake_rect_on_click");
    return true;
}

void MaskLayerEx::ccTouchMoved(engine::Touch*, engine::Event*) {}

void MaskLayerEx::ccTouchEnded(engine::Touch*, engine::Event*)
{
    TutorialMessage::send("maskex_on_click");
}
