/*
 * Measures how far a touch moves the content. ccTouchBegan notes the start and clears the counts,
 * and ccTouchMoved adds up the way. The results outlast the end of the touch, so that a tap can
 * still be told from a scroll then.
 */
#include "Framework/UI/MList/MScrollView.h"

#include <cmath>

using namespace engine;

namespace
{
constexpr Size firstSize(200, 200);
}

MScrollView* MScrollView::create(int priority, bool swallow)
{
    return make<MScrollView>(priority, swallow);
}

bool MScrollView::init(int priority, bool swallow)
{
    return initWithViewSize(firstSize, nullptr, priority, swallow);
}

void MScrollView::setEnabled(bool enabled)
{
    m_isEnabled = enabled;
    m_movedLength = 0;
}

void MScrollView::setTouchEnabled(bool enabled)
{
    ScrollView::setTouchEnabled(enabled);
    m_isTouchActive = false;
    m_movedLength = 0;
    if (!enabled)
        m_isTouchInView = false;
}

/// Off stage nobody hears the end of a touch.
void MScrollView::onExit()
{
    m_isTouchActive = false;
    ScrollView::onExit();
}

bool MScrollView::isContentMoved() const
{
    // Start against end, each axis by itself. With a base of 15, content that goes 20 up and 18
    // back counts as unmoved here, while isContentTouchMoved sees 38.
    const Point way = m_lastPosition - m_beginPosition;
    return std::abs(way.x) >= m_judgeBase || std::abs(way.y) >= m_judgeBase;
}

bool MScrollView::isContentTouchMoved() const
{
    return isTouchEnabled() && m_movedLength > m_judgeBase;
}

bool MScrollView::isTouchInView()
{
    return !isTouchEnabled() || !m_isEnabled || m_isTouchInView;
}

Point MScrollView::getBounceMaxOffset() const
{
    return getMaxContainerOffset() + m_maxInset;
}

Point MScrollView::getBounceMinOffset() const
{
    return getMinContainerOffset() + m_minInset;
}

bool MScrollView::ccTouchBegan(Touch* touch, Event* event)
{
    // A second finger is refused until the first ends, is cancelled or the view leaves the stage.
    if (!m_isEnabled || m_isTouchActive || !isOnShow())
        return false;

    m_isTouchInView = ScrollView::ccTouchBegan(touch, event);
    m_isTouchActive = m_isTouchInView;
    m_beginPosition = m_lastPosition = getContentOffset();
    m_movedLength = 0;
    m_hasMoveEvent = false;
    return m_isTouchInView;
}

void MScrollView::ccTouchMoved(Touch* touch, Event* event)
{
    // The base class goes first, since it moves the content whose offset is read next.
    ScrollView::ccTouchMoved(touch, event);
    const Point position = getContentOffset();
    m_movedLength += position.distance(m_lastPosition);
    m_lastPosition = position;
    m_hasMoveEvent = true;
}

void MScrollView::ccTouchEnded(Touch* touch, Event* event)
{
    ScrollView::ccTouchEnded(touch, event);
    m_isTouchActive = false;
}

void MScrollView::ccTouchCancelled(Touch* touch, Event* event)
{
    ScrollView::ccTouchCancelled(touch, event);
    m_isTouchActive = false;
}
