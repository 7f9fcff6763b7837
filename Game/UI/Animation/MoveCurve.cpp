/*
 * Moves the target of an action along a curve through given points and sets its opacity on the
 * way. The points come with create(), or one by one through addPoint() with updateCurve() after
 * the last. The action owns the curve, and update() reads the place from it.
 */
#include "Game/UI/Animation/MoveCurve.h"

#include "Engine/Scene/ColorNode.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/UI/Animation/BezierCurve.h"

using engine::Point;

MoveCurve* MoveCurve::create(float duration, const std::vector<Point>& points)
{
    auto* const action = new MoveCurve;
    return engine::autoreleased(action, action->initWithDuration(duration, points));
}

MoveCurve* MoveCurve::create(float duration)
{
    return create(duration, {});
}

MoveCurve::MoveCurve() = default;

MoveCurve::~MoveCurve() = default;

bool MoveCurve::initWithDuration(float duration, const std::vector<Point>& points)
{
    constexpr int samplesPerSegment = 6;
    if (!IntervalAction::initWithDuration(duration))
        return false;
    // The curve is made here, so addPoint() and updateCurve() need an action that has been
    // initialised.
    m_curve = std::make_unique<BezierCurve>(samplesPerSegment);
    for (const Point& point : points)
        m_curve->addPoint(point);
    m_curve->recalcCurve();
    return true;
}

void MoveCurve::addPoint(const Point& point)
{
    m_curve->addPoint(point);
}

void MoveCurve::updateCurve()
{
    m_curve->recalcCurve();
}

void MoveCurve::setFade(float fadeIn, float fadeOut)
{
    m_fadeIn = fadeIn;
    m_fadeOut = fadeOut;
}

engine::Object* MoveCurve::copyWithZone(void*)
{
    // The copy builds its own curve from the same points, as the curve has one owner. Unlike in
    // create(), it is returned without autorelease.
    std::vector<Point> points;
    for (int i = 0; i < m_curve->getNumPoints(); ++i)
        points.push_back(m_curve->getPoint(i));
    auto* const copy = new MoveCurve;
    copy->initWithDuration(getDuration(), points);
    return copy;
}

void MoveCurve::update(float t)
{
    engine::Node* const target = getTarget();
    if (!target)
        return;
    target->setPosition(m_curve->interpolate(t));
    auto* const colored = dynamic_cast<engine::ColorProtocol*>(target);
    // A target without colour still moves, but doesn't fade.
    if (!colored)
        return;
    // With fades at 0.2 and 0.8, t = 0.1 gives 0.1 / 0.2 = 0.5, or an opacity of 127, and t = 0.9
    // gives about the same on the way out. A fade-out at 1 is left out, since it would divide by
    // zero.
    float opacity = 1;
    if (m_fadeIn > 0 && t <= m_fadeIn)
        opacity = t / m_fadeIn;
    else if (m_fadeOut > 0 && m_fadeOut <= t && t <= 1 && m_fadeOut < 1)
        opacity = (1 - t) / (1 - m_fadeOut);
    colored->setOpacity(static_cast<uint8_t>(opacity * 255));
}

static const auto binding = engine::ScriptClass<MoveCurve, engine::IntervalAction>("Game", "MoveCurve")
                                .function("create", engine::overload<float>(&MoveCurve::create))
                                .method("addPoint", &MoveCurve::addPoint)
                                .method("updateCurve", &MoveCurve::updateCurve)
                                .method("setFade", &MoveCurve::setFade);
