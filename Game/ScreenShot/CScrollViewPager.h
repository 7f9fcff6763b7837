#pragma once

#include "Engine/Base/Geometry.h"
#include "Engine/Base/Object.h"
#include "Engine/Scroll/ScrollView.h"

/// Lays items out on the pages of a scroll view and moves it by whole pages.
class CScrollViewPager
{
public:
    /// The speed is in points a second.
    CScrollViewPager(engine::ScrollView* view, int pages, int itemsPerPage, float adjustSpeed);
    virtual ~CScrollViewPager() = default;

    void setItemInfo(float itemWidth, float gap);
    void setAdjustSpeed(float speed) { m_adjustSpeed = speed; }

    virtual void addPageItem(engine::Node* item);
    virtual void onTouchBegan(const engine::Point& point);
    virtual void onTouchEnd(const engine::Point& point);
    virtual void onTouchCancelled(const engine::Point& point);
    virtual void scrollToPage(int page);
    virtual void scrollToPreviousPage();
    virtual void scrollToNextPage();
    /// To the page that a drag from one offset to another means.
    virtual void adjust(const engine::Point& begin, const engine::Point& end);

    /// On the present page; -1 between two items.
    int getTouchedItemIndex(const engine::Point& point) const;

private:
    float m_adjustSpeed;
};
