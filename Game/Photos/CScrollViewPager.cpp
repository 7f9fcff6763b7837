/*
 * Places items on the pages of a scroll view and brings the view to rest on a whole page after a
 * drag. setItemInfo has to come before addPageItem, which places by its margin and step.
 * onTouchBegan keeps the offset, and onTouchEnd passes it with the new one to adjust, which
 * chooses the page and leaves the moving to scrollToPage.
 */
#include "Game/Photos/CScrollViewPager.h"

#include <algorithm>
#include <cmath>

using engine::Point;

// The view must exist here; later it is held weakly and checked before use.
CScrollViewPager::CScrollViewPager(engine::ScrollView* view, int pages, int itemsPerPage, float adjustSpeed)
    : m_view(view), m_pages(pages), m_viewSize(view->getViewSize()), m_adjustSpeed(adjustSpeed),
      m_itemsPerPage(itemsPerPage)
{
    const auto all = static_cast<float>(pages);
    view->setContentSize(isHorizontal() ? engine::Size(all * m_viewSize.width, m_viewSize.height)
                                        : engine::Size(m_viewSize.width, all * m_viewSize.height));
}

bool CScrollViewPager::isHorizontal() const
{
    return !m_view || m_view->getDirection() == engine::ScrollDirection::Horizontal;
}

void CScrollViewPager::setItemInfo(float itemWidth, float gap)
{
    m_itemWidth = itemWidth;
    m_gap = gap;
    const auto items = static_cast<float>(m_itemsPerPage);
    const float room = isHorizontal() ? m_viewSize.width : m_viewSize.height;
    // With room for 320, three items of 90 and gaps of 10 take 290, which leaves a margin of 15 on
    // each side.
    m_margin = (room - (items * itemWidth + (items - 1) * gap)) / 2;
}

void CScrollViewPager::addPageItem(engine::Node* item)
{
    if (!m_view || !item)
        return;
    const auto page = static_cast<float>(m_items / m_itemsPerPage);
    // With those numbers, item 4 is the second on page 1 and gets 15 + 100 = 115 within the page,
    // or 320 + 115 = 435 in a horizontal view.
    const float inPage = m_margin + (m_itemWidth + m_gap) * static_cast<float>(m_items % m_itemsPerPage);
    item->setPosition(isHorizontal() ? Point(m_viewSize.width * page + inPage, 0)
                                     : Point(0, m_viewSize.height * page - inPage));
    m_view->addChild(item);
    ++m_items;
}

void CScrollViewPager::onTouchBegan(const Point&)
{
    if (m_view)
        m_beginOffset = m_view->getContentOffset();
}

void CScrollViewPager::onTouchEnd(const Point&)
{
    if (m_view)
        adjust(m_beginOffset, m_view->getContentOffset());
}

void CScrollViewPager::onTouchCancelled(const Point& point)
{
    onTouchEnd(point);
}

void CScrollViewPager::adjust(const Point& begin, const Point& end)
{
    constexpr float leastPart = 0.2f; // of a page, for the next one
    const bool horizontal = isHorizontal();
    const float length = horizontal ? m_viewSize.width : m_viewSize.height;
    const float from = horizontal ? begin.x : begin.y;
    const float way = horizontal ? begin.x - end.x : end.y - begin.y; // towards later pages
    // The length is rounded down so that a page's exact offset cannot fall to the page before:
    // with pages of 320.5, page 2 starts at -641, and 641 / 320 is just over 2.
    int page = static_cast<int>(std::abs(from / std::floor(length)));
    // On a page of 320 the limit is 64, so a drag of 70 turns the page and one of 50 slides back.
    if (std::abs(way) > length * leastPart)
        page += way > 0 ? 1 : -1;
    scrollToPage(std::clamp(page, 0, m_pages - 1));
}

void CScrollViewPager::scrollToPage(int page)
{
    m_currentPage = page;
    if (!m_view)
        return;
    const auto number = static_cast<float>(page);
    const Point target = isHorizontal() ? Point(-m_viewSize.width * number, 0) : Point(0, m_viewSize.height * number);
    m_beginOffset = target; // for a touch beside the view that is cancelled
    m_view->stopScrolling();
    // Distance by speed gives the seconds, so 160 points at a speed of 800 take 0.2. The speed
    // must not be 0.
    m_view->setContentOffsetInDuration(target, m_view->getContentOffset().distance(target) / m_adjustSpeed);
}

void CScrollViewPager::scrollToPreviousPage()
{
    if (m_currentPage > 0)
        scrollToPage(m_currentPage - 1);
}

void CScrollViewPager::scrollToNextPage()
{
    if (m_currentPage < m_pages - 1)
        scrollToPage(m_currentPage + 1);
}

int CScrollViewPager::getTouchedItemIndex(const Point& point) const
{
    if (!m_view)
        return -1;
    // The point is taken relative to the view, not its moving content, so the items of earlier
    // pages are added at the end. With a margin of 15, items of 90 and gaps of 10, a touch at 130
    // hits place 1 and one at 110 a gap. Neither the height of the touch nor the number of items
    // added is checked.
    const float x = m_view->convertToNodeSpace(point).x - m_margin;
    const float step = m_itemWidth + m_gap;
    const int item = step > 0 ? static_cast<int>(std::floor(x / step)) : -1;
    const bool isInGap = x >= static_cast<float>(item) * step + m_itemWidth;
    return item < 0 || item >= m_itemsPerPage || isInGap ? -1 : m_currentPage * m_itemsPerPage + item;
}
