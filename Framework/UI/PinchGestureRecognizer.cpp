/*
 * Follows two touches and reports a Pinch when the fingers move in opposite directions along at
 * least one axis. ccTouchBegan collects the touches, ccTouchMoved weighs their latest moves
 * against the distance kept in m_startDistance, and ccTouchEnded or reset clears that state for
 * the next pair.
 */
#include "Framework/UI/PinchGestureRecognizer.h"

#include "Engine/Input/Touch.h"

#include <cmath>

using namespace engine;

namespace
{
constexpr float leastMove = 2; ///< points along one axis

enum PinchType
{
    Closer = 1,
    NotCloser = 2
};

bool isResting(const Point& move)
{
    // Both axes must stay below the limit: a move of (1.5, 1.5) is rest, one of (2, 0) is not.
    return std::abs(move.x) < leastMove && std::abs(move.y) < leastMove;
}

bool areOpposite(float one, float other)
{
    return (one > 0 && other < 0) || (one < 0 && other > 0);
}
}

Pinch* Pinch::create(int type)
{
    Pinch* const pinch = autoreleased(new Pinch);
    pinch->m_type = type;
    return pinch;
}

PinchGestureRecognizer* PinchGestureRecognizer::create()
{
    return make<PinchGestureRecognizer>();
}

bool PinchGestureRecognizer::ccTouchBegan(Touch* touch, Event*)
{
    if (!isOnShow() || m_isRecognizing || !isPositionBetweenBounds(touch->getLocation()))
        return false;
    m_touches.addObject(touch);
    // The second accepted touch starts the recognition. From then on the check above refuses a
    // third, so ccTouchMoved can rely on indexes 0 and 1.
    m_isRecognizing = m_touches.count() == 2;
    return true;
}

void PinchGestureRecognizer::ccTouchMoved(Touch*, Event*)
{
    if (!m_isRecognizing)
        return;
    const auto* const first = static_cast<Touch*>(m_touches.objectAtIndex(0));
    const auto* const second = static_cast<Touch*>(m_touches.objectAtIndex(1));
    const Point move = first->getDelta();
    const Point otherMove = second->getDelta();
    if (isResting(move) || isResting(otherMove))
        return;

    const float distance = distanceBetweenPoints(first->getLocation(), second->getLocation());
    // Zero stands for no distance yet, so the first move of both fingers only stores one. Against
    // a stored 100, a later 120 gives NotCloser and 80 gives Closer; an equal distance counts as
    // NotCloser.
    if (m_startDistance == 0)
        m_startDistance = distance;
    else if (areOpposite(move.x, otherMove.x) || areOpposite(move.y, otherMove.y))
        gestureRecognized(Pinch::create(m_startDistance <= distance ? NotCloser : Closer));
}

void PinchGestureRecognizer::ccTouchEnded(Touch* touch, Event* event)
{
    m_touches.removeObject(touch);
    m_startDistance = 0;
    m_isRecognizing = false;
    takeTouch(touch, event);
}

void PinchGestureRecognizer::reset()
{
    m_touches.removeAll();
    m_startDistance = 0;
    m_isRecognizing = false;
}
