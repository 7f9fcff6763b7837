/*
 * Recognises a swipe from two points only, where the finger came down and where it was lifted.
 * ccTouchBegan stores the start and its time, and ccTouchEnded checks bounds, distance and
 * duration before checkSwipeDirection settles the direction. The result is either a Swipe or a
 * call of the failure callback.
 */
#include "Framework/UI/SwipeGestureRecognizer.h"

#include "Engine/Input/Touch.h"
#include "Engine/Platform/SteadyClock.h"

#include <cmath>

using namespace engine;

Swipe* Swipe::create(int direction, const Point& location)
{
    Swipe* const swipe = autoreleased(new Swipe);
    swipe->m_direction = direction;
    swipe->m_location = location;
    return swipe;
}

SwipeGestureRecognizer* SwipeGestureRecognizer::create()
{
    return make<SwipeGestureRecognizer>();
}

bool SwipeGestureRecognizer::ccTouchBegan(Touch* touch, Event*)
{
    const Point location = touch->getLocation();
    if (!isOnShow() || !isPositionBetweenBounds(location))
        return false;
    // A further finger is accepted, but the start point and time of the first one stay.
    if (m_isRecognizing)
        return true;
    m_startLocation = location;
    m_startTime = SteadyClock::milliseconds();
    m_isRecognizing = true;
    m_start(nullptr);
    return true;
}

void SwipeGestureRecognizer::ccTouchEnded(Touch* touch, Event* event)
{
    const Point end = touch->getLocation();
    const auto duration = static_cast<float>(SteadyClock::milliseconds() - m_startTime);
    int direction = 0;
    // Both limits are inclusive: with the defaults, 60 points in 300 ms still pass. The direction
    // is filled in by the last condition, so it is used only when all of them hold.
    if (isPositionBetweenBounds(end) && distanceBetweenPoints(m_startLocation, end) >= m_minDistance &&
        duration <= m_maxDuration && checkSwipeDirection(m_startLocation, end, direction))
    {
        gestureRecognized(Swipe::create(direction, m_startLocation));
        takeTouch(touch, event);
    }
    else
        m_failed(nullptr);
    m_isRecognizing = false;
}

bool SwipeGestureRecognizer::checkSwipeDirection(const Point& start, const Point& end, int& direction) const
{
    const Point way = end - start;
    // One axis alone must reach the minimum. A way of (50, 50) is about 71 points long and passes
    // the distance check, yet gives no direction at 60. When both axes reach it, sideways wins.
    const bool isSideways = std::abs(way.x) >= m_minDistance;
    if (isSideways)
        direction = way.x > 0 ? SwipeRight : SwipeLeft;
    else if (std::abs(way.y) >= m_minDistance)
        direction = way.y > 0 ? SwipeUp : SwipeDown;
    else
        return false;
    const float drift = std::abs(isSideways ? way.y : way.x);
    // A mask of 3 lets right and left through, and 0 nothing. A negative threshold switches the
    // drift check off.
    return (m_directions & direction) && (m_offsetThreshold < 0 || drift <= m_offsetThreshold);
}
