#include "Game/UI/Scroll/CPageScrollView.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

CPageScrollView* CPageScrollView::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

CPageScrollView* CPageScrollView::create(const engine::Size&, engine::Node*)
{
    NOT_BUILT_YET;
    return nullptr;
}

CPageScrollView* CPageScrollView::create(int, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

CPageScrollView::CPageScrollView()
{
    NOT_BUILT_YET;
}

CPageScrollView::~CPageScrollView() = default;

void CPageScrollView::setPageNum(int)
{
    NOT_BUILT_YET;
}

int CPageScrollView::getPageNum() const
{
    NOT_BUILT_YET;
    return 0;
}

void CPageScrollView::setPageWidth(float)
{
    NOT_BUILT_YET;
}

int CPageScrollView::getCurrPage() const
{
    NOT_BUILT_YET;
    return 0;
}

void CPageScrollView::setCurrPage(int, bool)
{
    NOT_BUILT_YET;
}

int CPageScrollView::nextPage()
{
    NOT_BUILT_YET;
    return 0;
}

int CPageScrollView::prePage()
{
    NOT_BUILT_YET;
    return 0;
}

void CPageScrollView::setTurnPageRate(float)
{
    NOT_BUILT_YET;
}

void CPageScrollView::enableMove(bool)
{
    NOT_BUILT_YET;
}

bool CPageScrollView::isTouchMove() const
{
    NOT_BUILT_YET;
    return false;
}

bool CPageScrollView::isTouchInView() const
{
    NOT_BUILT_YET;
    return false;
}

void CPageScrollView::showIndicator(bool)
{
    NOT_BUILT_YET;
}

void CPageScrollView::displayIndicators(engine::Node*, const engine::Point&)
{
    NOT_BUILT_YET;
}

void CPageScrollView::removeIndicator(bool)
{
    NOT_BUILT_YET;
}

void CPageScrollView::setIndicatorSpace(float)
{
    NOT_BUILT_YET;
}

void CPageScrollView::setFlipPageBtn(engine::MenuItem*, engine::MenuItem*)
{
    NOT_BUILT_YET;
}

void CPageScrollView::setPageLabel(engine::Label*)
{
    NOT_BUILT_YET;
}

void CPageScrollView::updateUI()
{
    NOT_BUILT_YET;
}

void CPageScrollView::clear()
{
    NOT_BUILT_YET;
}

engine::Rect CPageScrollView::getViewRectOfPageView()
{
    NOT_BUILT_YET;
    return {};
}

CPageViewDelegate* CPageScrollView::getPageDelegate() const
{
    NOT_BUILT_YET;
    return nullptr;
}

void CPageScrollView::setPageDelegate(CPageViewDelegate*)
{
    NOT_BUILT_YET;
}

engine::Point CPageScrollView::getNextPageOffset(bool)
{
    NOT_BUILT_YET;
    return {};
}

engine::Point CPageScrollView::getNextPageOffset(const engine::Point&)
{
    NOT_BUILT_YET;
    return {};
}

void CPageScrollView::calcStopPosition(const engine::Point&)
{
    NOT_BUILT_YET;
}

void CPageScrollView::adjustPosition(const engine::Point&)
{
    NOT_BUILT_YET;
}

void CPageScrollView::onFlipPageDone()
{
    NOT_BUILT_YET;
}

void CPageScrollView::flipPage(engine::Object*)
{
    NOT_BUILT_YET;
}

void CPageScrollView::updateFlipBtn()
{
    NOT_BUILT_YET;
}

void CPageScrollView::updatePageLabel()
{
    NOT_BUILT_YET;
}

void CPageScrollView::updateIndicator()
{
    NOT_BUILT_YET;
}

void CPageScrollView::createIndicator()
{
    NOT_BUILT_YET;
}

void CPageScrollView::adjustIndicatorNum()
{
    NOT_BUILT_YET;
}

float CPageScrollView::calculIndicatorX(int, int)
{
    NOT_BUILT_YET;
    return 0;
}

bool CPageScrollView::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CPageScrollView::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CPageScrollView::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CPageScrollView::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}
