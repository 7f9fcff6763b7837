/*
 * Moves, scales, turns and skews a node as t runs from 0 to 1. Most "to" actions read the node's
 * value in startWithTarget() and then write a blend of it and the end, which overrides whatever
 * else changes that value meanwhile. The "by" actions keep a Foothold instead: update() asks
 * follow() for the corrected start, adds its share of the way, and notes in last what the node
 * then holds. JumpTo is a JumpBy whose way is worked out at the start, and SplineTo needs no start
 * at all. startWithTarget() has to run before update() and needs a target that isn't null.
 */
#include "Engine/Action/Motion.h"

#include "Engine/Scene/Node.h"

#include <algorithm>
#include <cmath>

namespace engine
{
namespace
{
/// Exactly the end at 1.
float between(float from, float to, float t)
{
    // Written with two products because from + (to - from) can miss the end by a rounding error.
    return from * (1 - t) + to * t;
}

Point between(const Point& from, const Point& to, float t)
{
    return {between(from.x, to.x, t), between(from.y, to.y, t)};
}

// Builds an action, lets the setters fill its private fields and then gives it its duration. The
// setters run before this returns, so their lambdas may capture the arguments of create() by
// reference.
template <class T, class... A> T* timed(float seconds, A... set)
{
    auto* const action = new T;
    (set(*action), ...);
    return autoreleased(action, action->initWithDuration(seconds));
}

Point scaleOf(const Node& node)
{
    return {node.getScaleX(), node.getScaleY()};
}

/// Never setScale(): some classes take that for a new base size.
void setScaleOf(Node& node, const Point& scale)
{
    node.setScaleX(scale.x);
    node.setScaleY(scale.y);
}

Point rotationOf(const Node& node)
{
    return {node.getRotationX(), node.getRotationY()};
}

void setRotationOf(Node& node, const Point& degrees)
{
    node.setRotationX(degrees.x);
    node.setRotationY(degrees.y);
}
}

// Shifts the start by what others did to the node since the last update. Say a way of 10 from 10
// left the node at 15 and something pushed it to 18: the start becomes 13, and t = 0.6 puts the
// node at 19. The caller must set last after each write, or its own step would count as a push.
Point Foothold::follow(const Point& now)
{
    if (!(now == last))
        start += now - last;
    return start;
}

// Moves

MoveTo* MoveTo::create(float seconds, const Point& end)
{
    return timed<MoveTo>(seconds, [&](MoveTo& action) { action.m_end = end; });
}

void MoveTo::startWithTarget(Node* target)
{
    IntervalAction::startWithTarget(target);
    m_start = target->getPosition();
}

void MoveTo::update(float t)
{
    if (Node* const node = getTarget())
        node->setPosition(between(m_start, m_end, t));
}

MoveBy* MoveBy::create(float seconds, const Point& way)
{
    return timed<MoveBy>(seconds, [&](MoveBy& action) { action.m_way = way; });
}

void MoveBy::startWithTarget(Node* target)
{
    IntervalAction::startWithTarget(target);
    m_foothold.begin(target->getPosition());
}

void MoveBy::update(float t)
{
    Node* const node = getTarget();
    // Without a way to go the node isn't written to at all.
    if (!node || m_way == Point())
        return;
    node->setPosition(m_foothold.follow(node->getPosition()) + m_way * t);
    // Read back from the node, not taken from the sum, so that a setter that alters the value
    // isn't mistaken for a push.
    m_foothold.last = node->getPosition();
}

IntervalAction* MoveBy::reverse()
{
    // The opposite way from wherever the node is when the new action starts, not a return to a
    // remembered place.
    return create(getDuration(), -m_way);
}

JumpBy* JumpBy::create(float seconds, const Point& way, float height, int count)
{
    auto* const action = new JumpBy;
    return autoreleased(action, action->initWithWay(seconds, way, height, count));
}

bool JumpBy::initWithWay(float seconds, const Point& way, float height, int count)
{
    m_way = way;
    m_height = height;
    // A count of 0 or less gives a straight move without arcs.
    m_count = std::max(count, 0);
    return initWithDuration(seconds);
}

void JumpBy::startWithTarget(Node* target)
{
    IntervalAction::startWithTarget(target);
    m_foothold.begin(target->getPosition());
}

void JumpBy::update(float t)
{
    Node* const node = getTarget();
    if (!node)
        return;
    // The fraction of the present jump, from 0 to below 1. With two jumps t = 0.25 gives 0.5, the
    // top, where 4 * 0.5 * 0.5 makes the arc exactly m_height. At the end it is 0, so the node
    // lands on the ground line.
    const float inJump = t >= 1 ? 0 : std::fmod(t * static_cast<float>(m_count), 1.f);
    const Point arc(0, m_height * 4 * inJump * (1 - inJump));
    node->setPosition(m_foothold.follow(node->getPosition()) + m_way * t + arc);
    // This includes the arc, which the next update replaces rather than adds to.
    m_foothold.last = node->getPosition();
}

IntervalAction* JumpBy::reverse()
{
    return create(getDuration(), -m_way, m_height, m_count);
}

JumpTo* JumpTo::create(float seconds, const Point& end, float height, int count)
{
    auto* const action = new JumpTo;
    action->m_end = end;
    // The way stays empty here, since it depends on where the node stands when the action starts.
    return autoreleased(action, action->initWithWay(seconds, {}, height, count));
}

void JumpTo::startWithTarget(Node* target)
{
    JumpBy::startWithTarget(target);
    // Worked out anew at each start. As the updates are those of JumpBy, a push from elsewhere
    // during the jump shifts the landing point by as much.
    setWay(m_end - target->getPosition());
}

BezierTo* BezierTo::create(float seconds, const Point& control1, const Point& control2, const Point& end)
{
    return timed<BezierTo>(seconds,
                           [&](BezierTo& action)
                           {
                               action.m_control1 = control1;
                               action.m_control2 = control2;
                               action.m_end = end;
                           });
}

void BezierTo::startWithTarget(Node* target)
{
    IntervalAction::startWithTarget(target);
    m_start = target->getPosition();
}

void BezierTo::update(float t)
{
    // The four weights add up to 1: at t = 0.5 they are 1/8, 3/8, 3/8 and 1/8. The curve begins at
    // m_start and ends at m_end, but is only drawn towards the control points.
    const float s = 1 - t;
    if (Node* const node = getTarget())
        node->setPosition(m_start * (s * s * s) + m_control1 * (3 * s * s * t) + m_control2 * (3 * s * t * t) +
                          m_end * (t * t * t));
}

SplineTo* SplineTo::create(float seconds, std::vector<Point> points)
{
    return timed<SplineTo>(seconds, [&](SplineTo& action) { action.m_points = std::move(points); });
}

// The points are absolute, so a node that isn't at the first one jumps there. Every segment gets
// the same time, however long it is.
void SplineTo::update(float t)
{
    Node* const node = getTarget();
    if (!node || m_points.empty())
        return;
    const int last = static_cast<int>(m_points.size()) - 1;
    const float along = std::clamp(t, 0.f, 1.f) * static_cast<float>(last);
    // The end belongs to the last segment: with four points t = 0.5 gives along = 1.5, segment 1
    // and u = 0.5, while t = 1 gives segment 2 and u = 1. A single point gives segment 0 and u =
    // 0.
    const int segment = std::min(static_cast<int>(along), std::max(last - 1, 0));
    // Neighbours beyond either end are replaced by the end point itself.
    const auto at = [&](int index) { return m_points[static_cast<size_t>(std::clamp(index, 0, last))]; };
    const Point p0 = at(segment - 1), p1 = at(segment), p2 = at(segment + 1), p3 = at(segment + 2);
    const float u = along - static_cast<float>(segment);
    const Point curve =
        p1 * 2 + (p2 - p0) * u + (p0 * 2 - p1 * 5 + p2 * 4 - p3) * (u * u) + (p1 * 3 - p0 - p2 * 3 + p3) * (u * u * u);
    // The sum is twice the curve: at u = 0 it is p1 * 2, at u = 1 it is p2 * 2.
    node->setPosition(curve * 0.5f);
}

// Scales

ScaleTo* ScaleTo::create(float seconds, float scale)
{
    return create(seconds, scale, scale);
}

ScaleTo* ScaleTo::create(float seconds, float x, float y)
{
    return timed<ScaleTo>(seconds, [&](ScaleTo& action) { action.m_end = {x, y}; });
}

void ScaleTo::startWithTarget(Node* target)
{
    IntervalAction::startWithTarget(target);
    m_start = scaleOf(*target);
}

void ScaleTo::update(float t)
{
    if (Node* const node = getTarget())
        setScaleOf(*node, between(m_start, m_end, t));
}

ScaleBy* ScaleBy::create(float seconds, float factor)
{
    return create(seconds, factor, factor);
}

ScaleBy* ScaleBy::create(float seconds, float x, float y)
{
    return timed<ScaleBy>(seconds, [&](ScaleBy& action) { action.m_factor = {x, y}; });
}

void ScaleBy::startWithTarget(Node* target)
{
    IntervalAction::startWithTarget(target);
    const Point scale = scaleOf(*target);
    m_foothold.begin(scale);
    // The factor becomes an amount to add: scale 2 with factor 1.5 grows by 1. Two such actions
    // begun together therefore end at 4, not at 4.5.
    m_growth = {scale.x * (m_factor.x - 1), scale.y * (m_factor.y - 1)};
}

void ScaleBy::update(float t)
{
    Node* const node = getTarget();
    if (!node || m_growth == Point())
        return;
    setScaleOf(*node, m_foothold.follow(scaleOf(*node)) + m_growth * t);
    m_foothold.last = scaleOf(*node);
}

IntervalAction* ScaleBy::reverse()
{
    // A factor of 0 can't be undone, so the answer is null and callers must check for it.
    return m_factor.x != 0 && m_factor.y != 0 ? create(getDuration(), 1 / m_factor.x, 1 / m_factor.y) : nullptr;
}

// Turns

RotateTo* RotateTo::create(float seconds, float degrees)
{
    return create(seconds, degrees, degrees);
}

RotateTo* RotateTo::create(float seconds, float x, float y)
{
    return timed<RotateTo>(seconds, [&](RotateTo& action) { action.m_end = {x, y}; });
}

void RotateTo::startWithTarget(Node* target)
{
    IntervalAction::startWithTarget(target);
    // fmod keeps the sign: 450 becomes 90 and -450 becomes -90. The end isn't reduced and no
    // shorter way is sought, so going from 350 to 10 turns back through 340 degrees.
    m_start = {std::fmod(target->getRotationX(), 360.f), std::fmod(target->getRotationY(), 360.f)};
}

void RotateTo::update(float t)
{
    if (Node* const node = getTarget())
        setRotationOf(*node, between(m_start, m_end, t));
}

RotateBy* RotateBy::create(float seconds, float degrees)
{
    return create(seconds, degrees, degrees);
}

RotateBy* RotateBy::create(float seconds, float x, float y)
{
    return timed<RotateBy>(seconds, [&](RotateBy& action) { action.m_way = {x, y}; });
}

void RotateBy::startWithTarget(Node* target)
{
    IntervalAction::startWithTarget(target);
    // Not reduced modulo 360, unlike in RotateTo; a way of 720 makes two full turns.
    m_foothold.begin(rotationOf(*target));
}

void RotateBy::update(float t)
{
    Node* const node = getTarget();
    if (!node || m_way == Point())
        return;
    setRotationOf(*node, m_foothold.follow(rotationOf(*node)) + m_way * t);
    m_foothold.last = rotationOf(*node);
}

IntervalAction* RotateBy::reverse()
{
    return create(getDuration(), -m_way.x, -m_way.y);
}

SkewTo* SkewTo::create(float seconds, float x, float y)
{
    return timed<SkewTo>(seconds, [&](SkewTo& action) { action.m_end = {x, y}; });
}

void SkewTo::startWithTarget(Node* target)
{
    IntervalAction::startWithTarget(target);
    m_start = {target->getSkewX(), target->getSkewY()};
}

void SkewTo::update(float t)
{
    Node* const node = getTarget();
    if (!node)
        return;
    // Both axes are blended from the start noted earlier, so skew set by others meanwhile is
    // overwritten.
    const Point skew = between(m_start, m_end, t);
    node->setSkewX(skew.x);
    node->setSkewY(skew.y);
}
}
