/*
 * Moves the container of a scroll view, led by fingers, by leftover speed or by code. A touch
 * moves the content at once in drag() or zoom(); meanwhile the timer behind step() measures the
 * speed, and after the release it runs the glide or the slide. m_motion says how the content moves
 * by itself, m_mover who gets the end calls. When no finger is left and m_motion is None,
 * endScroll() stops the timer and makes those calls. Whatever starts a scroll therefore needs
 * m_mover set and keepStepping() called.
 */
#include "Engine/Input/Touch.h"
#include "Engine/Input/TouchDispatcher.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scroll/ScrollView.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace engine
{
namespace
{
constexpr float dragThreshold = 10;     ///< points until the content follows the finger
constexpr float sidewaysThreshold = 15; ///< points that make a touch a sideways one
constexpr float animationSeconds = 0.2f;

constexpr float glideFriction = 4;   ///< a second
constexpr float bounceFriction = 25; ///< a second, beyond the bounds
constexpr float slowestGlide = 20;   ///< points a second
constexpr float fastestGlide = 4000;
constexpr float shortestFrame = 1.0f / 240;
constexpr float shortestFlick = 0.1f; ///< seconds from the touch to its end
}

// Moving the content

template <class F> void ScrollView::tell(F&& call)
{
    if (const Ref<ScrollViewDelegate> delegate = m_delegate.get())
        call(*delegate);
}

void ScrollView::placeContent(const Point& offset)
{
    if (m_container)
        m_container->setPosition(offset);
    // A silent move counts as known too: a later moveContent() to the same offset tells nothing.
    m_reported = offset;
}

/// The delegate may do anything in its call: nothing comes after this.
void ScrollView::moveContent(const Point& offset)
{
    const bool isNews = offset != m_reported;
    placeContent(offset);
    if (isNews)
        tell([this](ScrollViewDelegate& delegate) { delegate.scrollViewDidScroll(this); });
}

void ScrollView::setContentOffset(const Point& offset, bool animated)
{
    if (animated)
    {
        setContentOffsetInDuration(offset, animationSeconds);
        return;
    }
    // A jump runs the timer as well: the next step without a finger finds no motion, and
    // endScroll() tells scrollViewAnimatedScrollEnd().
    m_motion = Motion::None;
    m_mover = Mover::Code;
    keepStepping();
    moveContent(offset);
}

void ScrollView::setContentOffsetInDuration(const Point& offset, float seconds)
{
    m_mover = Mover::Code;
    slideTo(offset, seconds);
}

void ScrollView::stopScrolling()
{
    // m_mover and the timer stay, so a scroll stopped here still gets its end call from the next
    // step without a finger.
    m_motion = Motion::None;
    m_velocity = {};
}

void ScrollView::slideTo(const Point& offset, float seconds)
{
    // m_mover is left alone: the way back from beyond the bounds still belongs to the player.
    // While a finger is down, step() returns early and the slide waits.
    m_motion = Motion::Slide;
    m_slideFrom = getContentOffset();
    m_slideTo = offset;
    m_slideTime = 0;
    m_slideDuration = seconds;
    keepStepping();
}

void ScrollView::keepStepping()
{
    schedule({this, &ScrollView::step});
}

void ScrollView::step(float dt)
{
    // Holds the way of one frame only, so a finger that rests before it lets go leaves no speed: 8
    // points in 1/60 s make 480 a second, and none in the next frame make 0.
    const Point pulled = std::exchange(m_pulled, {});
    if (!m_touches.empty())
    {
        m_velocity = pulled / std::max(dt, shortestFrame);
        return;
    }
    // On a slow phone, most of a flick comes between two frames.
    if (const Point flick = pulled / std::max(dt, shortestFlick); flick.length() > m_velocity.length())
        m_velocity = flick;
    switch (m_motion)
    {
    case Motion::Glide:
        return glide(dt);
    case Motion::Slide:
        return slide(dt);
    case Motion::None:
        return endScroll();
    }
}

void ScrollView::glide(float dt)
{
    const Point offset = getContentOffset();
    const Point rest = restingOffset(offset);
    const bool isOutside = offset != rest;
    if (const float speed = m_velocity.length(); speed > fastestGlide)
        m_velocity = m_velocity * (fastestGlide / speed);
    // The exponent makes the loss depend on time, not on the number of frames: inside the bounds,
    // 1000 points a second fall to 368 after 0.25 s, in one step or in many.
    m_velocity = m_velocity * std::exp(-(isOutside ? bounceFriction : glideFriction) * dt);
    const Point next = limited(offset + m_velocity * dt);
    if (m_velocity.length() >= slowestGlide && next != offset)
        return moveContent(next);

    // Too slow, or held back by limited(). Content beyond the bounds slides back first; otherwise
    // the next step finds no motion and ends the scroll.
    if (isOutside)
        slideTo(rest, animationSeconds);
    else
        m_motion = Motion::None;
}

void ScrollView::slide(float dt)
{
    m_slideTime += dt;
    if (m_slideTime >= m_slideDuration)
    {
        // Cleared before the call, so a motion that the delegate starts in it is kept. A duration
        // of 0 ends here in the first step and does not reach the division below.
        m_motion = Motion::None;
        return moveContent(m_slideTo);
    }
    // Fast at first, then slower: at half the time 0.5 is left, and 1 - 0.25 = 0.75 of the way is
    // done.
    const float left = 1 - m_slideTime / m_slideDuration;
    moveContent(m_slideFrom + (m_slideTo - m_slideFrom) * (1 - left * left));
}

void ScrollView::endScroll()
{
    // Timer and m_mover are cleared before the calls: a delegate that sets an offset in one of
    // them starts a new scroll, which must keep both.
    unschedule({this, &ScrollView::step});
    const Mover mover = std::exchange(m_mover, Mover::Nobody);
    if (mover == Mover::Player)
    {
        tell([this](ScrollViewDelegate& delegate) { delegate.scrollViewDidEndDecelerating(this); });
        tell([this](ScrollViewDelegate& delegate) { delegate.scrollViewDidEndMoving(this); });
    }
    if (mover == Mover::Code)
        tell([this](ScrollViewDelegate& delegate) { delegate.scrollViewAnimatedScrollEnd(this); });
}

// Touches

void ScrollView::setTouchPriority(int priority, bool swallows)
{
    m_swallows = swallows;
    setTouchPriority(priority);
    if (TouchHandler* const handler = Director::instance()->getTouchDispatcher()->findHandler(this))
        handler->setSwallowing(swallows);
}

void ScrollView::registerWithTouchDispatcher()
{
    Director::instance()->getTouchDispatcher()->addTargetedDelegate(this, getTouchPriority(), m_swallows);
}

void ScrollView::setTouchEnabled(bool enabled)
{
    Layer::setTouchEnabled(enabled);
    // A finger left in m_touches would hold step() at measuring, and neither glide nor end call
    // would come.
    if (!enabled)
        forgetTouches();
}

void ScrollView::onEnter()
{
    Layer::onEnter();
    // A clean-up has ended the timer, but not the scroll that was on its way.
    if (m_motion != Motion::None || m_mover != Mover::Nobody)
        keepStepping();
}

void ScrollView::onExit()
{
    forgetTouches();
    Layer::onExit();
}

void ScrollView::forgetTouches()
{
    // What was pulled beyond the bounds still has to go back.
    if (!m_touches.empty() && m_mover == Mover::Player)
    {
        // A glide without speed: glide() sends content back from beyond the bounds or ends the
        // scroll, so the player's end calls still come.
        m_motion = Motion::Glide;
        m_velocity = {};
        m_pulled = {};
    }
    m_touches.clear();
    m_isDragging = false;
    m_isTouchMoved = false;
}

bool ScrollView::isScrollYMoved(bool reset)
{
    return reset ? std::exchange(m_hasScrolledY, false) : m_hasScrolledY;
}

bool ScrollView::isScrollXMoved(bool reset)
{
    return reset ? std::exchange(m_hasScrolledX, false) : m_hasScrolledX;
}

bool ScrollView::isInTouchRect(Touch* touch) const
{
    const Point location = touch->getLocation();
    const bool isAllowed = m_viewTouchRect.size == Size() || m_viewTouchRect.contains(location);
    return isAllowed && Rect({}, m_viewSize).contains(convertToNodeSpace(location)) && isUnclipped(this, location);
}

bool ScrollView::ccTouchBegan(Touch* touch, Event*)
{
    const bool canZoom = m_minScale != 1 || m_maxScale != 1;
    const size_t mostTouches = canZoom ? 2 : 1;
    if (!touch || m_touches.size() >= mostTouches || !isOnShow() || !isInTouchRect(touch))
        return false;

    m_touches.emplace_back(touch);
    m_isDragging = m_touches.size() == 1;
    if (m_isDragging)
    {
        m_lastPoint = convertTouchToNodeSpace(touch);
        m_isTouchMoved = false;
        m_hasScrolledX = false;
        // To catch moving content is a move: it must not press what lies below the finger.
        m_hasScrolledY = m_motion != Motion::None;
        if (!m_isLocked)
        {
            // Caught content is the player's now, even if code had set it moving. That lets
            // letGo() start the glide which brings it back into the bounds.
            if (m_hasScrolledY)
                m_mover = Mover::Player;
            stopScrolling();
        }
        m_pulled = {};
    }
    else
        m_touchLength = m_touches[0]->getLocation().distance(touch->getLocation());
    m_scrollDistance = {};

    const Point location = touch->getLocation();
    tell([&](ScrollViewDelegate& delegate) { delegate.scrollViewTouchBegan(location); });
    return true;
}

void ScrollView::ccTouchMoved(Touch* touch, Event*)
{
    const auto held = std::find(m_touches.begin(), m_touches.end(), touch);
    if (held == m_touches.end())
        return;
    if (std::abs(touch->getLocation().x - touch->getStartLocation().x) > sidewaysThreshold)
        m_hasScrolledX = true;
    if (m_isLocked)
        return;
    if (m_touches.size() == 2)
        return zoom();
    if (!m_isDragging)
        return;

    const Point point = convertTouchToNodeSpace(touch);
    const Point way = onAxis(point - m_lastPoint);
    // m_lastPoint stays until the threshold is reached, so short moves add up: after three of 4
    // points the content follows, by all 12 at once.
    if (!m_isTouchMoved && way.length() < dragThreshold)
        return;
    m_isTouchMoved = true;
    m_lastPoint = point;
    drag(way);
}

void ScrollView::drag(const Point& way)
{
    const Point offset = getContentOffset();
    const Point next = limited(offset + way);
    m_scrollDistance = next - offset;
    // Content that cannot move has not scrolled: m_hasScrolledY stays as it was, and the touch may
    // still count as one on a cell.
    if (next == offset)
        return;

    m_pulled += m_scrollDistance;
    m_motion = Motion::None;
    m_mover = Mover::Player;
    m_hasScrolledY = true;
    keepStepping();
    moveContent(next);
}

/// The point between the fingers keeps its place in the content.
void ScrollView::zoom()
{
    const Point first = m_touches[0]->getLocation();
    const Point second = m_touches[1]->getLocation();
    const float length = first.distance(second);
    const float oldLength = std::exchange(m_touchLength, length);
    if (!m_container || oldLength <= 0 || m_minScale > m_maxScale)
        return;

    const Point centre = first.midpoint(second);
    const Point inContent = m_container->convertToNodeSpace(centre);
    // Fingers that go from 100 to 150 points apart scale by 1.5, within the limits. std::clamp
    // needs the limits in order, hence the check above.
    m_container->setScale(std::clamp(m_container->getScale() * length / oldLength, m_minScale, m_maxScale));
    updateInsets();
    // How far the content under the fingers has wandered through the scaling; taking it off the
    // offset brings it back.
    const Point drift = convertToNodeSpace(m_container->convertToWorldSpace(inContent)) - convertToNodeSpace(centre);
    m_mover = Mover::Player;
    m_hasScrolledY = true;
    keepStepping();
    tell([this](ScrollViewDelegate& delegate) { delegate.scrollViewDidZoom(this); });
    moveContent(getContentOffset() - drift);
}

void ScrollView::ccTouchEnded(Touch* touch, Event*)
{
    letGo(touch, true);
}

void ScrollView::ccTouchCancelled(Touch* touch, Event*)
{
    letGo(touch, false);
}

void ScrollView::letGo(Touch* touch, bool isReported)
{
    const auto held = std::find(m_touches.begin(), m_touches.end(), touch);
    if (held == m_touches.end())
        return;
    m_touches.erase(held);
    // The finger that stays leads on from where it is now; with the old m_lastPoint the content
    // would jump.
    m_isDragging = !m_touches.empty();
    if (m_isDragging)
        m_lastPoint = convertTouchToNodeSpace(m_touches[0]);
    else
        m_isTouchMoved = false;

    const Point location = touch->getLocation();
    if (isReported)
        tell([&](ScrollViewDelegate& delegate) { delegate.scrollViewTouchEnd(location); });

    // An offset that the delegate has set takes the place of the glide.
    if (!m_touches.empty() || m_mover != Mover::Player || m_motion != Motion::None)
        return;
    // Even without speed: this is how content pulled beyond the bounds gets back and how the
    // player's end calls come.
    m_motion = Motion::Glide;
    keepStepping();
}
}
