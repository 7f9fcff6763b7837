/*
 * Counts taps until the required number is reached, then reports a Tap and takes the touch.
 * ccTouchBegan decides whether a touch opens a series, continues it or breaks it, and ccTouchEnded
 * judges the finished tap and counts it. Failures go through stopGestureRecognition, which clears
 * the count and tells the failure targets.
 */
#include "Framework/UI/TapGestureRecognizer.h"

#include "Engine/Input/Touch.h"
#include "Engine/Platform/SteadyClock.h"

using namespace engine;

namespace
{
// Milliseconds
constexpr int64_t longestTap = 150;
constexpr int64_t longestGap = 220;

constexpr float farthestTap = 20; ///< points, within a tap and from one to the next
}

Tap* Tap::create(const Point& location, float duration)
{
    Tap* const tap = autoreleased(new Tap);
    tap->m_location = location;
    tap->m_duration = duration;
    return tap;
}

TapGestureRecognizer* TapGestureRecognizer::create()
{
    return make<TapGestureRecognizer>();
}

bool TapGestureRecognizer::init()
{
    setDefaultTouchFunc();
    setNumberOfTapsRequired(1);
    return GestureRecognizer::init();
}

bool TapGestureRecognizer::isOff(int64_t duration, int64_t longest, const Point& from, const Point& to) const
{
    // Each limit counts only while it is not ignored, and reaching it exactly is allowed: 20
    // points pass, 20.5 do not.
    return (!m_ignoresDuration && duration > longest) ||
           (!m_ignoresDistance && distanceBetweenPoints(from, to) > farthestTap);
}

bool TapGestureRecognizer::ccTouchBegan(Touch* touch, Event*)
{
    if (!isOnShow())
        return false;
    // Between the taps of a series the count is above 0, so recognising with a count of 0 means
    // that the first finger is still down. Its start point is kept, and the failure is reported
    // there.
    const bool isSecondFinger = m_isRecognizing && !m_tapCount;
    if (!isSecondFinger)
        m_beginLocation = touch->getLocation();
    if (isSecondFinger || !isPositionBetweenBounds(m_beginLocation))
    {
        stopGestureRecognition();
        return false;
    }

    m_beginTime = SteadyClock::milliseconds();
    const bool isNextTap = m_tapCount && m_tapCount < m_tapsRequired;
    // A tap that comes too late or too far away fails the old series but is not lost: the count is
    // 0 again, and this touch goes on as the first tap of a new one. With durations counted, a gap
    // of 220 ms continues the series and 221 ms breaks it.
    if (isNextTap && isOff(m_beginTime - m_endTime, longestGap, m_endLocation, m_beginLocation))
        stopGestureRecognition();

    // Must follow the check above, because stopGestureRecognition clears the flag.
    m_isRecognizing = true;
    Tap* const tap = Tap::create(m_beginLocation);
    m_start(tap);
    m_startScript.call({tap});
    return true;
}

void TapGestureRecognizer::ccTouchEnded(Touch* touch, Event* event)
{
    m_endTime = SteadyClock::milliseconds();
    m_endLocation = touch->getLocation();
    const int64_t duration = m_endTime - m_beginTime;
    if (isOff(duration, longestTap, m_beginLocation, m_endLocation))
        return stopGestureRecognition();
    // With two taps required, the first end makes the count 1 and returns with the recognition
    // still on; the second makes it 2 and goes on to the report.
    if (++m_tapCount != m_tapsRequired)
        return;

    // One that has failed or was stopped meanwhile leaves the touch to the others.
    if (m_isRecognizing)
    {
        // The duration is that of the last tap alone, not of the whole series.
        gestureRecognized(Tap::create(m_endLocation, static_cast<float>(duration)));
        takeTouch(touch, event);
    }
    m_tapCount = 0;
    m_isRecognizing = false;
}

void TapGestureRecognizer::reset()
{
    // Without a gesture under way there is nothing to fail, so the failure targets are not called.
    if (m_isRecognizing)
        stopGestureRecognition();
}

void TapGestureRecognizer::stopGestureRecognition()
{
    // The state is cleared before the targets run, so they find the recogniser ready for a new
    // series.
    m_tapCount = 0;
    m_isRecognizing = false;
    Tap* const tap = Tap::create(m_beginLocation);
    m_failed(tap);
    m_failedScript.call({tap});
}
