#include "Framework/UI/LongPressGestureRecognizer.h"

#include "Engine/Input/Touch.h"
#include "Engine/Platform/SteadyClock.h"

#include <cmath>
#include <cstdint>

using namespace engine;

namespace
{
constexpr float farthestSlip = 3;         ///< points, along both axes together
constexpr int clockRange = 1'048'576'000; ///< milliseconds
}

LongPress* LongPress::create(const Point& location)
{
    LongPress* const press = autoreleased(new LongPress);
    press->m_location = location;
    return press;
}

LongPressGestureRecognizer* LongPressGestureRecognizer::create()
{
    return make<LongPressGestureRecognizer>();
}

int LongPressGestureRecognizer::getMilliCount()
{
    return static_cast<int>(static_cast<uint32_t>(SteadyClock::milliseconds()));
}

int LongPressGestureRecognizer::getMilliSpan(int start)
{
    const int span = static_cast<int>(static_cast<uint32_t>(getMilliCount()) - static_cast<uint32_t>(start));
    return span < 0 ? span + clockRange : span;
}

bool LongPressGestureRecognizer::ccTouchBegan(Touch* touch, Event* event)
{
    if (!isOnShow())
        return false;
    if (m_isRecognizing)
    {
        stopGestureRecognition();
        return false;
    }
    m_startLocation = touch->getLocation();
    if (!isPositionBetweenBounds(m_startLocation))
        return false;

    m_touch = touch;
    m_event = event;
    scheduleOnce({this, &LongPressGestureRecognizer::timerDidEnd}, m_minimumDuration);
    m_isRecognizing = true;
    m_start();
    return true;
}

void LongPressGestureRecognizer::ccTouchMoved(Touch* touch, Event*)
{
    const Point way = touch->getLocation() - m_startLocation;
    if (std::abs(way.x) + std::abs(way.y) >= farthestSlip)
        stopGestureRecognition();
}

void LongPressGestureRecognizer::ccTouchEnded(Touch*, Event*)
{
    m_touchEnd();
    stopGestureRecognition();
}

void LongPressGestureRecognizer::timerDidEnd(float)
{
    if (!m_isRecognizing)
        return;
    const Ref<Touch> touch = m_touch;
    const Ref<Event> event = m_event;
    gestureRecognized(LongPress::create(m_startLocation));
    if (touch)
        takeTouch(touch, event);
    stopGestureRecognition();
}

void LongPressGestureRecognizer::stopGestureRecognition()
{
    if (!m_isRecognizing)
        return;
    m_touch = nullptr;
    m_event = nullptr;
    unschedule({this, &LongPressGestureRecognizer::timerDidEnd});
    m_isRecognizing = false;
    m_stop();
}
