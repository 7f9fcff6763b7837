/*
 * Sets up a pager for a scroll view and takes its touches and page requests. The adjusting speed
 * is stored by the constructor and can be replaced later through setAdjustSpeed. Scrolling returns
 * nothing, so a caller can't tell from the call whether the page changed.
 */
#include "Game/ScreenShot/CScrollViewPager.h"

#include "Engine/Platform/NotBuiltYet.h"

// The speed is set in the initialiser list, so it has its value before the body runs, and it is
// stored as given, without a range check.
CScrollViewPager::CScrollViewPager(engine::ScrollView*, int, int, float adjustSpeed) : m_adjustSpeed(adjustSpeed)
{
    NOT_BUILT_YET;
}

void CScrollViewPager::setItemInfo(float, float)
{
    NOT_BUILT_YET;
}

void CScrollViewPager::addPageItem(engine::Node*)
{
    NOT_BUILT_YET;
}

void CScrollViewPager::onTouchBegan(const engine::Point&)
{
    NOT_BUILT_YET;
}

void CScrollViewPager::onTouchEnd(const engine::Point&)
{
    NOT_BUILT_YET;
}

void CScrollViewPager::onTouchCancelled(const engine::Point&)
{
    NOT_BUILT_YET;
}

void CScrollViewPager::scrollToPage(int)
{
    NOT_BUILT_YET;
}

void CScrollViewPager::scrollToPreviousPage()
{
    NOT_BUILT_YET;
}

void CScrollViewPager::scrollToNextPage()
{
    NOT_BUILT_YET;
}

void CScrollViewPager::adjust(const engine::Point&, const engine::Point&)
{
    NOT_BUILT_YET;
}

int CScrollViewPager::getTouchedItemIndex(const engine::Point&) const
{
    NOT_BUILT_YET;
    return 0;
}
