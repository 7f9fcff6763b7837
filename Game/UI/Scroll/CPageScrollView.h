#pragma once

#include "Engine/Scroll/ScrollView.h"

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
    int getPageNum() const;
    void setPageWidth(float width);
    /// -1 without pages.
    int getCurrPage() const;
    /// A page that does not exist is ignored.
    void setCurrPage(int page, bool animated);
    /// Both answer the current page afterwards.
    int nextPage();
    int prePage();

    /// How much of the way to the next page a slow drag must go; more than 0 and less than 1.
    void setTurnPageRate(float rate);
    void enableMove(bool enabled);
    /// The touch was a drag, not a tap.
    bool isTouchMove() const;
    bool isTouchInView() const;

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

    virtual CPageViewDelegate* getPageDelegate() const;
    virtual void setPageDelegate(CPageViewDelegate* delegate);

    engine::Point getNextPageOffset(bool next);
    engine::Point getNextPageOffset(const engine::Point& touch);
    void calcStopPosition(const engine::Point& touch);
    void adjustPosition(const engine::Point& touch);
    void onFlipPageDone();
    void flipPage(engine::Object* sender);
    void updateFlipBtn();
    void updatePageLabel();
    void updateIndicator();
    void createIndicator();
    void adjustIndicatorNum();
    float calculIndicatorX(int index, int count);

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;
};
