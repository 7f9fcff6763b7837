/*
 * Moves a node along a full circle by keeping its place relative to the centre in polar form. The
 * start is measured when the action begins, and each update adds a share of the turn to that
 * angle.
 */
#include "Game/UI/Animation/RotateAroundAction.h"

#include "Engine/Scene/Node.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Graphics/Math/cgMath.h"

#include <cmath>

using engine::Point;

PolarCoord convertCartesianToPolar(const Point& point)
{
    return {point.length(), std::atan2(point.y, point.x) / cgMath::DegToRad(1)};
}

Point convertPolarToCartesian(const PolarCoord& polar)
{
    const float angle = cgMath::DegToRad(polar.angle);
    return Point(std::cos(angle), std::sin(angle)) * polar.radius;
}

RotateAroundAction* RotateAroundAction::create(float duration, const Point& centre, bool clockwise)
{
    return engine::make<RotateAroundAction>(duration, centre, clockwise);
}

bool RotateAroundAction::init(float duration, const Point& centre, bool clockwise)
{
    m_centre = centre;
    // Angles grow counterclockwise, so a clockwise turn is negative.
    m_turn = clockwise ? -360 : 360;
    return initWithDuration(duration);
}

void RotateAroundAction::startWithTarget(engine::Node* target)
{
    IntervalAction::startWithTarget(target);
    m_start = convertCartesianToPolar(target->getPosition() - m_centre);
}

void RotateAroundAction::update(float t)
{
    // Reckoned from the start and not from the last place, so errors don't add up. From (10, 0)
    // around (0, 0), clockwise at t = 0.25, the angle is -90 and the place (0, -10).
    if (engine::Node* const target = getTarget())
        target->setPosition(m_centre + convertPolarToCartesian({m_start.radius, m_start.angle + t * m_turn}));
}

static const auto binding =
    engine::ScriptClass<RotateAroundAction, engine::IntervalAction>("Game", "RotateAroundAction")
        .function("create", &RotateAroundAction::create);
