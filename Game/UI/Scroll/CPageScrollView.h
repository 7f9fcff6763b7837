#pragma once

#include "Engine/Scroll/ScrollView.h"

class CPageIndicator;
class CPageScrollView;

namespace engine
{
class Label;
class MenuItem;
}

/// Hears when a paged view has turned its page.
class CPageViewDelegate
{
public:
    virtual ~CPageViewDelegate() = default;

    virtual void pageViewFlipOver(CPageScrollView*) {}
};

/// A scroll view that moves one page at a time, to the side. Its owner fills the container and names count and width of
/// the pages.
class CPageScrollView : public engine::ScrollView
{
public:
    static CPageScrollView* create();
    static CPageScrollView* create(const engine::Size& viewSize, engine::Node* container);
    static CPageScrollView* create(int touchPriority, bool swallows);

    CPageScrollView();
    ~CPageScrollView() override;

    void setPageNum(int count);
    int getPageNum() const { return m_pageCount; }
    void setPageWidth(float width) { m_pageWidth = width; }
    /// -1 without pages.
    int getCurrPage() const { return m_page; }
    /// A page that does not exist is ignored.
    void setCurrPage(int page, bool animated);
    /// Both answer the current page afterwards.
    int nextPage();
    int prePage();

    /// How much of the way to the next page a slow drag must go; more than 0 and less than 1.
    void setTurnPageRate(float rate);
    /// Whether the pages follow the finger.
    void enableMove(bool enabled) { m_canMove = enabled; }
    /// The touch was a drag, not a tap.
    bool isTouchMove() const { return m_hasDragged; }
    bool isTouchInView() const { return m_isTouchInView; }

    /// A row of dots, one for each page. It shows once displayIndicators() has placed it.
    void showIndicator(bool shown);
    void displayIndicators(engine::Node* parent, const engine::Point& position);
    void removeIndicator(bool removeFromParent);
    void setIndicatorSpace(float space);

    void setFlipPageBtn(engine::MenuItem* previous, engine::MenuItem* next);
    /// Shows page and count.
    void setPageLabel(engine::Label* label);

    void updateUI();
    /// Removes all pages.
    void clear();
    engine::Rect getViewRectOfPageView();

    virtual CPageViewDelegate* getPageDelegate() const { return m_pageDelegate.get(); }
    virtual void setPageDelegate(CPageViewDelegate* delegate) { m_pageDelegate = delegate; }

    /// Where the neighbouring page begins, for a button and for a slow drag that is now at the point.
    engine::Point getNextPageOffset(bool next);
    engine::Point getNextPageOffset(const engine::Point& touch);
    /// Turns the page if a slow drag went far enough, and finds where the content comes to rest.
    void calcStopPosition(const engine::Point& touch);
    /// Settles the content on a page when the finger lets go.
    void adjustPosition(const engine::Point& touch);
    void onFlipPageDone();
    void flipPage(engine::Object* sender);
    void updateFlipBtn();
    void updatePageLabel();
    void updateIndicator();
    void createIndicator();
    void adjustIndicatorNum();
    float calculIndicatorX(int index, int count);

    /// A page that still turns gives way.
    void setContentOffset(const engine::Point& offset, bool animated = false) override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;

private:
    bool hasTouch(const engine::Touch* touch) const;
    void letGo(engine::Touch* touch);
    void turnTo(int page);
    void tellPageDelegate();
    float getLastOffsetX() const;
    float alongDirection(const engine::Point& way) const;

    int m_pageCount = 0;
    int m_page = 0;
    float m_pageWidth = 0;
    float m_turnPageRate = 0.4f; ///< share of the way to the next page
    engine::Point m_touchStart;  ///< in the view's space
    engine::Point m_offsetAtTouchStart;
    float m_stopX = 0; ///< offset at which a slow drag comes to rest
    bool m_hasDragged = false;
    bool m_isTouchInView = false;
    bool m_canMove = true;
    bool m_hasIndicator = false;
    float m_indicatorSpace = -1;
    engine::Ref<CPageIndicator> m_indicator;
    engine::Ref<engine::Label> m_pageLabel;
    engine::Ref<engine::MenuItem> m_previousButton;
    engine::Ref<engine::MenuItem> m_nextButton;
    engine::Weak<CPageViewDelegate> m_pageDelegate;
};
