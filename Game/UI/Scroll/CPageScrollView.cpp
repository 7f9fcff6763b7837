/*
 * Turns the free movement of a scroll view into movement by whole pages. A drag shifts the content
 * with the finger; on release adjustPosition() settles it on a page, by the speed of the last move
 * or, for a slow drag, by the way covered. Buttons go through turnTo(), and code that names a page
 * goes through setCurrPage(). These paths meet in m_page, which counts from 0, and then call
 * updateUI() to bring dots, label and buttons in line. Page count and page width must be set
 * first, because the target offsets are computed from them.
 */
#include "Game/UI/Scroll/CPageScrollView.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Ease.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Input/Touch.h"
#include "Engine/Menu/MenuItem.h"
#include "Engine/Script/ScriptClass.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Scroll/CPageIndicator.h"

#include <algorithm>
#include <cmath>
#include <string>

using engine::Point;
using engine::ScrollDirection;

namespace
{
// Lets a running flip be stopped by itself, without touching other actions of the container.
constexpr int flipActionTag = 11;
constexpr float flipSeconds = 1;
constexpr float dragThreshold = 10;  ///< points in one move that make a touch a drag
constexpr float flingThreshold = 10; ///< design points in the last move
constexpr size_t mostTouches = 3;
constexpr float indicatorHeight = 5;
}

CPageScrollView* CPageScrollView::create()
{
    return engine::make<CPageScrollView>();
}

CPageScrollView* CPageScrollView::create(const engine::Size& viewSize, engine::Node* container)
{
    CPageScrollView* const view = new CPageScrollView;
    return engine::autoreleased(view, view->initWithViewSize(viewSize, container));
}

// The view starts at 200 by 200 and is given no container.
CPageScrollView* CPageScrollView::create(int touchPriority, bool swallows)
{
    CPageScrollView* const view = new CPageScrollView;
    return engine::autoreleased(view, view->initWithViewSize({200, 200}, nullptr, touchPriority, swallows));
}

CPageScrollView::CPageScrollView() = default;

CPageScrollView::~CPageScrollView() = default;

// Pages

void CPageScrollView::setPageNum(int count)
{
    m_pageCount = count;
    if (count <= 1)
        m_isDragging = false;
    // A count of 0 also comes here: setCurrPage(-1) then sets m_page to -1. A later count above 0
    // finds that -1 and goes to page 0.
    if (m_page >= count)
        setCurrPage(count - 1, false);
    else if (m_page < 0)
        setCurrPage(0, false);
}

void CPageScrollView::setCurrPage(int page, bool animated)
{
    if (m_pageCount == 0)
        m_page = -1;
    if (page < 0 || page >= m_pageCount)
        return;
    // The delegates called from here may drop the last reference to the view, so it holds itself
    // until the end.
    const engine::Ref<CPageScrollView> self(this);
    m_page = page;
    // Pages lie to the right, so the content moves left: page 2 at a width of 300 gives an x of
    // -600.
    setContentOffset({-m_pageWidth * static_cast<float>(page), 0}, animated);
    updateUI();
    tellPageDelegate();
}

void CPageScrollView::clear()
{
    unscheduleAll();
    stopScrolling();
    removeAllChildren();
    setContentSize({});
    getContainer()->setPosition(0, 0);
    // The page count is kept. With pages counted this goes to page 0 and tells the delegate; with
    // a count of 0 it only sets m_page to -1.
    setCurrPage(0, false);
}

int CPageScrollView::nextPage()
{
    if (m_page < m_pageCount - 1)
        turnTo(m_page + 1);
    return m_page;
}

int CPageScrollView::prePage()
{
    if (m_page > 0)
        turnTo(m_page - 1);
    return m_page;
}

// Only for a neighbour of the current page: the argument gives the direction, and the target comes
// from getNextPageOffset(). That reads m_page, so the target must be found before m_page changes.
void CPageScrollView::turnTo(int page)
{
    const Point target = getNextPageOffset(page > m_page);
    stopScrolling();
    getContainer()->stopActionsByTag(flipActionTag);
    engine::Action* const flip = engine::Sequence::create(
        {engine::Ease::create(engine::MoveTo::create(flipSeconds, target), engine::Curve::InOut, 2),
         engine::CallFunction::create({this, &CPageScrollView::onFlipPageDone})});
    flip->setTag(flipActionTag);
    getContainer()->runAction(flip);
    // The page counts as turned while the content still moves, so a second press during the flip
    // starts from the new page.
    m_page = page;
    updateUI();
}

void CPageScrollView::flipPage(engine::Object* sender)
{
    if (sender == m_previousButton)
        prePage();
    else if (sender == m_nextButton)
        nextPage();
}

void CPageScrollView::onFlipPageDone()
{
    if (const engine::Ref<engine::ScrollViewDelegate> delegate = getDelegate())
        delegate->scrollViewDidEndMoving(this);
}

void CPageScrollView::tellPageDelegate()
{
    // The local reference keeps the delegate alive during the call, even if the call makes its
    // owner let go of it.
    if (const engine::Ref<CPageViewDelegate> delegate = m_pageDelegate.get())
        delegate->pageViewFlipOver(this);
}

void CPageScrollView::setContentOffset(const Point& offset, bool animated)
{
    // A flip still running would go on moving the container and pull it away from the new offset.
    if (engine::Node* const container = getContainer())
        container->stopActionsByTag(flipActionTag);
    ScrollView::setContentOffset(offset, animated);
}

engine::Rect CPageScrollView::getViewRectOfPageView()
{
    return getViewRect();
}

// Where a touch leads

/// Content that fits the view rests at its start.
float CPageScrollView::getLastOffsetX() const
{
    // A smallest offset of -600 stays -600; one of 150, where the content is narrower than the
    // view, becomes 0.
    return std::min(0.0f, getMinContainerOffset().x);
}

void CPageScrollView::setTurnPageRate(float rate)
{
    // A rate outside the range is ignored and the old one stays.
    if (rate > 0 && rate < 1)
        m_turnPageRate = rate;
}

Point CPageScrollView::getNextPageOffset(bool next)
{
    // The step onto the last page goes to the end of the content instead of a multiple of the page
    // width, so a last page that is not full leaves no gap. With 3 pages of 300, page 0 leads to
    // -300 and page 1 to getLastOffsetX().
    if (next)
        return {m_page >= m_pageCount - 2 ? getLastOffsetX() : -m_pageWidth * static_cast<float>(m_page + 1), 0};
    return {m_page < 1 ? 0 : -m_pageWidth * static_cast<float>(m_page - 1), 0};
}

Point CPageScrollView::getNextPageOffset(const Point& touch)
{
    // A finger to the right of its start pulls the previous page in: from page 2 at a width of 300
    // the target is 300 * (1 - 2) = -300.
    if (touch.x > m_touchStart.x)
        return {m_page >= 1 ? m_pageWidth * static_cast<float>(1 - m_page) : 0, 0};
    return {m_page + 1 < m_pageCount ? -m_pageWidth * static_cast<float>(m_page + 1) : getLastOffsetX(), 0};
}

void CPageScrollView::calcStopPosition(const Point& touch)
{
    const bool isToPrevious = touch.x > m_touchStart.x;
    // There is no page on that side, so the content returns to its edge; the page stays and the
    // delegate is not told.
    if (isToPrevious ? m_page <= 0 : m_page + 1 >= m_pageCount)
    {
        m_stopX = isToPrevious ? 0 : getLastOffsetX();
        return;
    }
    // The sign makes both ways positive for either direction. On page 0 with a width of 300 and a
    // rate of 0.4, a drag from x 200 to 70 covers 130 of 300; that is more than 120, so the page
    // turns. A drag of 100 does not turn it.
    const float sign = isToPrevious ? 1 : -1;
    const float way = sign * (touch.x - m_touchStart.x);
    const float wholeWay = sign * (getNextPageOffset(touch).x - m_offsetAtTouchStart.x);
    const bool isTurned = way > wholeWay * m_turnPageRate;
    if (isTurned)
        m_page += isToPrevious ? -1 : 1;
    // The page already has its new value here. If it did not turn, this is the place of the old
    // page and the content springs back.
    m_stopX = std::max(getLastOffsetX(), -static_cast<float>(m_page) * getViewSize().width);
    if (isTurned)
        tellPageDelegate();
}

float CPageScrollView::alongDirection(const Point& way) const
{
    return getDirection() == ScrollDirection::Horizontal ? way.x : way.y;
}

void CPageScrollView::adjustPosition(const Point& touch)
{
    const engine::Ref<CPageScrollView> self(this);
    // The distance of the last move, as ccTouchMoved() applied it, serves as the speed at release.
    const float speed = alongDirection(m_scrollDistance);
    if (std::abs(speed) > getApp()->getGraphicsContext()->adjustedScale(flingThreshold))
    {
        const bool isToNext = speed <= 0;
        // The target depends on m_page, so it is taken before the page changes. On the first and
        // last page the number stays as it is.
        setContentOffset(getNextPageOffset(isToNext), true);
        if (isToNext ? m_page < m_pageCount - 1 : m_page > 0)
            m_page += isToNext ? 1 : -1;
        tellPageDelegate();
    }
    else
    {
        calcStopPosition(touch);
        setContentOffset({m_stopX, 0}, true);
    }
    updateUI();
}

// Touches

bool CPageScrollView::hasTouch(const engine::Touch* touch) const
{
    return std::find(m_touches.begin(), m_touches.end(), touch) != m_touches.end();
}

bool CPageScrollView::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    if (!isOnShow())
        return false;
    m_hasDragged = false;
    m_offsetAtTouchStart = getContentOffset();
    const Point location = touch->getLocation();
    // Once a drag has begun, further fingers are refused until letGo() has seen the last one lift.
    m_isTouchInView = m_touches.size() < mostTouches && !m_isTouchMoved && getViewRect().contains(location) &&
                      isUnclipped(this, location);
    if (!m_isTouchInView)
        return false;

    if (!hasTouch(touch))
        m_touches.emplace_back(touch);
    // Only a finger that is alone drags. A second one ends the drag, and it does not resume when
    // one of the two lifts: all must lift first.
    m_isDragging = m_touches.size() == 1;
    if (m_isDragging)
    {
        m_lastPoint = convertTouchToNodeSpace(touch);
        m_touchStart = m_lastPoint;
        m_hasScrolledY = false;
        // A touch cancelled before it moves still reaches adjustPosition(), which would otherwise
        // read the speed of the previous drag.
        m_scrollDistance = {};
        m_touchLength = 0;
    }
    return true;
}

void CPageScrollView::ccTouchMoved(engine::Touch* touch, engine::Event*)
{
    if (!isOnShow() || !hasTouch(touch) || m_touches.size() != 1 || !m_isDragging || !m_canMove)
        return;
    m_isTouchMoved = true;
    const Point point = convertTouchToNodeSpace(touch);
    const Point way = point - m_lastPoint;
    // Kept up to date outside the view too; otherwise the content would jump by the whole way made
    // there when the finger comes back.
    m_lastPoint = point;
    if (!getViewRect().contains(touch->getLocation()))
        return;

    if (std::abs(alongDirection(way)) > dragThreshold)
        m_hasDragged = true;
    // Buttons on the pages drop their press then.
    if (std::abs(alongDirection(point - m_touchStart)) > dragThreshold)
        m_hasScrolledY = true;
    const Point offset = getContentOffset();
    Point next = offset;
    if (getDirection() == ScrollDirection::Horizontal)
        next.x = std::max(m_minInset.x, std::min(offset.x + way.x, m_maxInset.x));
    else
        next.y = std::max(m_minInset.y, std::min(offset.y + way.y, m_maxInset.y));
    // What was really moved, not what the finger did. From -20 with a limit of 0, a move of 30
    // counts as 20, and the next one as 0, so pushing against the edge is no fling.
    m_scrollDistance = next - offset;
    setContentOffset(next);
}

void CPageScrollView::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    if (!isOnShow())
        return letGo(touch); // hidden meanwhile
    const engine::Ref<CPageScrollView> self(this);
    const Point point = convertTouchToNodeSpace(touch);
    // Many small moves can add up to a drag without one of them passing the threshold, so the
    // whole way is checked too.
    if (std::abs(point.x - m_touchStart.x) > dragThreshold)
        m_hasDragged = true;
    // A tap never moved, so it leaves the content where it is.
    if (hasTouch(touch) && m_touches.size() == 1 && m_isTouchMoved)
        adjustPosition(point);
    // The touch is let go before the delegate is called, so the delegate finds the view ready for
    // a new touch.
    letGo(touch);
    if (const engine::Ref<engine::ScrollViewDelegate> delegate = getDelegate())
        delegate->scrollViewTouchEnd(touch->getLocation());
}

void CPageScrollView::ccTouchCancelled(engine::Touch* touch, engine::Event*)
{
    if (!isOnShow())
        return letGo(touch);
    const engine::Ref<CPageScrollView> self(this);
    adjustPosition(convertTouchToNodeSpace(touch));
    letGo(touch);
}

// The drag flags are cleared only with the last finger; until then ccTouchBegan() keeps refusing
// new ones after a move.
void CPageScrollView::letGo(engine::Touch* touch)
{
    std::erase_if(m_touches, [touch](const engine::Ref<engine::Touch>& held) { return held == touch; });
    if (!m_touches.empty())
        return;
    m_isDragging = false;
    m_isTouchMoved = false;
}

// What shows the page

void CPageScrollView::updateUI()
{
    updateIndicator();
    updatePageLabel();
    updateFlipBtn();
}

// Either button may be null. A single one still turns pages, but updateFlipBtn() sets visibility
// only when both are there.
void CPageScrollView::setFlipPageBtn(engine::MenuItem* previous, engine::MenuItem* next)
{
    m_previousButton = previous;
    m_nextButton = next;
    for (engine::MenuItem* const button : {previous, next})
        if (button)
            button->setTarget({this, &CPageScrollView::flipPage});
    updateFlipBtn();
}

void CPageScrollView::updateFlipBtn()
{
    if (!m_previousButton || !m_nextButton)
        return;
    // Without pages, at page -1 of 0, both conditions fail and both buttons are hidden.
    m_previousButton->setVisible(m_page > 0);
    m_nextButton->setVisible(m_page < m_pageCount - 1);
}

void CPageScrollView::setPageLabel(engine::Label* label)
{
    m_pageLabel = label;
    updatePageLabel();
}

void CPageScrollView::updatePageLabel()
{
    // Counts from 1 for the reader: page 0 of 3 shows "1/3", and page -1 of 0 shows "0/0".
    if (m_pageLabel)
        m_pageLabel->setString(std::to_string(m_page + 1) + "/" + std::to_string(m_pageCount));
}

// The page count should be set before: with fewer than two pages no row is made, yet the flag is
// set, and another call with true returns at once.
void CPageScrollView::showIndicator(bool shown)
{
    if (shown == m_hasIndicator)
        return;
    m_hasIndicator = shown;
    if (shown)
        createIndicator();
    else
        removeIndicator(true);
}

void CPageScrollView::createIndicator()
{
    if (m_pageCount < 2)
        return;
    m_indicator = CPageIndicator::create();
    // Size and space must be known before the dots are laid out, because the first layout derives
    // a missing space from the width.
    m_indicator->setContentSize({getViewSize().width, indicatorHeight});
    m_indicator->setSpace(m_indicatorSpace);
    adjustIndicatorNum();
    m_indicator->updateIndicator(m_page < 0 ? m_pageCount - 1 : std::min(m_page, m_pageCount - 1));
}

// A new page count does not reach an existing row by itself; this has to be called after
// setPageNum().
void CPageScrollView::adjustIndicatorNum()
{
    if (m_indicator)
        m_indicator->adjustIndicatorNum(m_pageCount);
}

float CPageScrollView::calculIndicatorX(int index, int count)
{
    return m_indicator ? m_indicator->calculIndicatorX(index, count) : 0;
}

void CPageScrollView::updateIndicator()
{
    if (m_hasIndicator && m_indicator)
        m_indicator->updateIndicator(m_page);
}

void CPageScrollView::displayIndicators(engine::Node* parent, const Point& position)
{
    if (!parent || !m_indicator)
        return;
    // A row that is already shown can move to another parent this way; m_indicator keeps it alive
    // in between.
    m_indicator->removeFromParent();
    m_indicator->setPosition(position);
    parent->addChild(m_indicator);
}

// With false the row stays on screen but no longer follows the page. The flag of showIndicator()
// is not changed here.
void CPageScrollView::removeIndicator(bool removeFromParent)
{
    if (m_indicator && removeFromParent)
        m_indicator->removeFromParent();
    m_indicator = nullptr;
}

void CPageScrollView::setIndicatorSpace(float space)
{
    // Remembered for a row made later. An existing row only stores the value, so its dots move at
    // the next layout.
    m_indicatorSpace = space;
    if (m_indicator)
        m_indicator->setSpace(space);
}

// Registers the class with the script system during static initialisation. The three create()
// functions share one name there, so each needs its signature spelled out.
static const auto binding =
    engine::ScriptClass<CPageScrollView, engine::ScrollView>("Game", "CPageScrollView")
        .function("create", engine::overload<>(&CPageScrollView::create))
        .function("create", engine::overload<const engine::Size&, engine::Node*>(&CPageScrollView::create))
        .function("create", engine::overload<int, bool>(&CPageScrollView::create))
        .method("setPageNum", &CPageScrollView::setPageNum)
        .method("getPageNum", &CPageScrollView::getPageNum)
        .method("setPageWidth", &CPageScrollView::setPageWidth)
        .method("getCurrPage", &CPageScrollView::getCurrPage)
        .method("setCurrPage", &CPageScrollView::setCurrPage)
        .method("nextPage", &CPageScrollView::nextPage)
        .method("prePage", &CPageScrollView::prePage)
        .method("setTurnPageRate", &CPageScrollView::setTurnPageRate)
        .method("enableMove", &CPageScrollView::enableMove)
        .method("isTouchMove", &CPageScrollView::isTouchMove)
        .method("isTouchInView", &CPageScrollView::isTouchInView)
        .method("showIndicator", &CPageScrollView::showIndicator)
        .method("displayIndicators", &CPageScrollView::displayIndicators)
        .method("removeIndicator", &CPageScrollView::removeIndicator)
        .method("setIndicatorSpace", &CPageScrollView::setIndicatorSpace)
        .method("setFlipPageBtn", &CPageScrollView::setFlipPageBtn)
        .method("setPageLabel", &CPageScrollView::setPageLabel)
        .method("updateUI", &CPageScrollView::updateUI)
        .method("clear", &CPageScrollView::clear)
        .method("getViewRectOfPageView", &CPageScrollView::getViewRectOfPageView)
        .method("flipPage", &CPageScrollView::flipPage)
        .method("updateFlipBtn", &CPageScrollView::updateFlipBtn)
        .method("updatePageLabel", &CPageScrollView::updatePageLabel)
        .method("updateIndicator", &CPageScrollView::updateIndicator)
        .method("createIndicator", &CPageScrollView::createIndicator)
        .method("adjustIndicatorNum", &CPageScrollView::adjustIndicatorNum)
        .method("calculIndicatorX", &CPageScrollView::calculIndicatorX);
