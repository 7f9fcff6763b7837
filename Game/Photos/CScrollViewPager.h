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

    /// Puts the items that follow into the middle of their pages.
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

    /// On the present page of a horizontal view; -1 beside the items.
    int getTouchedItemIndex(const engine::Point& point) const;

private:
    bool isHorizontal() const;

    engine::Weak<engine::ScrollView> m_view;
    int m_pages;
    engine::Size m_viewSize;
    int m_currentPage = 0;
    float m_adjustSpeed;
    engine::Point m_beginOffset; ///< where the last drag began
    int m_items = 0;
    int m_itemsPerPage;
    float m_margin = 0; ///< before the first item of a page
    float m_itemWidth = 0;
    float m_gap = 0;
};
