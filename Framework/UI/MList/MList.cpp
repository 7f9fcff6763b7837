/*
 * Sets up a scroll view with a touch container inside, works out sizes and offsets, and routes
 * touches to renderers. initList() has to run first; after that, setData(), addItem(),
 * removeItem() and the size setters go through update(), which sets the view size, then content
 * size and offset, and ends in scrollViewDidScroll(). A vertical list begins at its lowest y
 * offset and ends at 0; a horizontal one begins at x = 0 and goes negative. The container reports
 * touched nodes, whose tag is the item's index, and changeStatus() finds the renderer by it.
 */
#include "Framework/UI/MList/MList.h"

#include "Engine/Base/NotificationCenter.h"
#include "Engine/Platform/Log.h"
#include "Framework/UI/Columns.h"
#include "Framework/UI/MList/MItemRenderer.h"
#include "Framework/UI/MList/MItemRendererFactory.h"
#include "Framework/UI/MList/MScrollView.h"
#include "Framework/UI/MList/MTouchContainer.h"

#include <cstring>

using namespace engine;

namespace
{
constexpr int viewPriority = -129;
constexpr int containerPriority = -128;
constexpr float scrollSeconds = 0.3f;

int ceilDivide(int count, int divisor)
{
    // Rounds up: 7 items in 3 columns give 9 / 3 = 3 rows, 6 give 8 / 3 = 2, and none gives 0.
    return (count + divisor - 1) / divisor;
}
}

MList* MList::createList(int rows, int cols, const Size& itemSize, float rowGap, float colGap,
                         MItemRendererFactory* factory, int direction, const Size& extraViewSize,
                         const Size& extraContentSize)
{
    auto* const list = new MList;
    return autoreleased(list, list->initList(rows, cols, itemSize, rowGap, colGap, factory, direction, extraViewSize,
                                             extraContentSize));
}

MList::MList() = default;

MList::~MList()
{
    if (!m_container)
        return;
    // The container may live longer than the list if others hold it, so its call-backs into the
    // list must go.
    for (const int type : {MTouchContainer::TouchBegan, MTouchContainer::TouchCancelled, MTouchContainer::TouchEnded})
        m_container->removeListenerEvent(type, this);
    m_container->removeFromParent();
}

bool MList::initList(int rows, int cols, const Size& itemSize, float rowGap, float colGap,
                     MItemRendererFactory* factory, int direction, const Size& extraViewSize,
                     const Size& extraContentSize)
{
    m_itemSize = itemSize;
    // At least 1, because rows and columns serve as divisors later.
    m_rows = std::max(rows, 1);
    m_cols = std::max(cols, 1);
    m_rowGap = rowGap;
    m_colGap = colGap;
    m_extraViewSize = extraViewSize;
    m_extraContentSize = extraContentSize;
    m_direction = direction ? 1 : 0;
    // What is given is the hidden part of one more column or row.
    if (extraViewSize.width > 0)
    {
        // With 3 columns of 100, no gap and 40 hidden, there are now 4 columns and a view of 400 -
        // 40 = 360.
        ++m_cols;
        m_extraViewSize.width = -extraViewSize.width;
    }
    if (extraViewSize.height > 0)
    {
        ++m_rows;
        m_extraViewSize.height = -extraViewSize.height;
    }
    setItemRendererFactory(factory);

    m_container = MTouchContainer::create(containerPriority, false);
    m_container->setAnchorPoint({});
    m_container->setPosition({});
    m_container->addListenerEvent(MTouchContainer::TouchBegan, {this, &MList::selected});
    m_container->addListenerEvent(MTouchContainer::TouchCancelled, {this, &MList::unselected});
    m_container->addListenerEvent(MTouchContainer::TouchEnded, {this, &MList::activate});
    m_elements = Array::create();
    m_dispatcher = NotificationCenter::create();

    m_scrollView = createScrollView();
    m_scrollView->setDelegate(this);
    m_scrollView->setContentOffset({});
    m_scrollView->setAnchorPoint({});
    m_scrollView->setContainer(m_container);
    m_scrollView->setDirection(m_direction ? ScrollDirection::Vertical : ScrollDirection::Horizontal);
    m_alignType = m_direction ? KVerticalTop : KHorizontalLeft;
    // Needs the scroll view and the sizes from above. With no data yet, it sets just the view
    // size.
    update(true);
    return true;
}

MScrollView* MList::createScrollView()
{
    return MScrollView::create(viewPriority, false);
}

// Data

void MList::setData(Array* data)
{
    if (!data)
        reportAssertion(__FILE__, __func__, __LINE__, "a list needs an array");
    // Keeps the new array alive while the old renderers go back, even if a script releases it
    // meanwhile.
    const Ref<Array> fresh = data;
    recoverAllObject();
    // The array is shared, not copied, so addItem() and removeItem() change the caller's array.
    m_data = fresh;
    m_mustRebind = true;
    update(true);
}

void MList::addItem(Object* object)
{
    addItem(object, itemCount());
}

void MList::addItem(Object* object, int index)
{
    if (!m_data)
        m_data = Array::create();
    m_data->insertObject(object, index);
    update(false);
}

void MList::removeItem(Object* object)
{
    if (m_data)
        m_data->removeObject(object);
    update(false);
}

void MList::removeItem(int index)
{
    if (m_data)
        m_data->removeAt(index);
    update(false);
}

// Content size and offset stay as they are, so this suits changed objects, not a changed number of
// them.
void MList::updateData()
{
    m_mustRebind = true;
    recoverAllObject();
    scrollViewDidScroll(m_scrollView);
}

void MList::setItemRendererFactory(MItemRendererFactory* factory)
{
    m_factory = factory;
}

// Geometry

void MList::update(bool reset)
{
    // Call-backs from scrolling may release the last other reference to the list.
    const Ref<MList> self = this;
    m_scrollView->setViewSize({colStep() * static_cast<float>(m_cols) - m_colGap + m_extraViewSize.width,
                               rowStep() * static_cast<float>(m_rows) - m_rowGap + m_extraViewSize.height});
    if (!m_data)
        return;

    m_scrollView->setContentSize(contentSize());
    if (reset)
        m_scrollView->setContentOffset({0, m_scrollView->getMinContainerOffset().y});
    else
        limitOffset();
    scrollViewDidScroll(m_scrollView);
}

Size MList::contentSize() const
{
    const auto length = [](int lines, int visibleLines, float step, float gap, float extra)
    {
        // Too few lines still fill the view. With 4 visible columns of 100 and an extra of -40, 2
        // columns give 360, but 4 give 400, so that the hidden 40 can be scrolled to.
        return lines < visibleLines ? step * static_cast<float>(visibleLines) - gap + extra
                                    : step * static_cast<float>(lines) - gap;
    };
    const float gaps = m_headGap + m_tailGap;
    const int count = itemCount();
    if (m_direction)
        return {colStep() * static_cast<float>(m_cols) - m_colGap + m_extraContentSize.width,
                length(ceilDivide(count, m_cols), m_rows, rowStep(), m_rowGap, m_extraViewSize.height) + gaps +
                    m_extraContentSize.height};

    float width = length(ceilDivide(count, m_rows), m_cols, colStep(), m_colGap, m_extraViewSize.width);
    if (m_growDirection == kGrowHorizontal && count)
    {
        // The last page may be wide without being full.
        const int lastPage = (count - 1) / pageSize();
        const int lastCols = std::min(m_cols, count - lastPage * pageSize());
        // With 2 rows, 3 columns of 100 and 8 items, the second page has 2 items side by side: 300
        // + 200 = 500, where counting by columns gave 400.
        width = std::max(width, static_cast<float>(lastPage) * getViewSize().width +
                                    colStep() * static_cast<float>(lastCols) - m_colGap);
    }
    return {width + gaps + m_extraContentSize.width,
            rowStep() * static_cast<float>(m_rows) - m_rowGap + m_extraContentSize.height};
}

/// Back into the bounds, after the content has changed its size.
void MList::limitOffset()
{
    const Point offset = getContentOffset();
    const Point low = m_scrollView->getMinContainerOffset();
    // In a vertical list a positive low.y leaves no room to scroll and holds the content there.
    // The inner max and min keep the lower bound from passing the upper one, which std::clamp
    // requires.
    Point limited = offset;
    if (m_direction)
        limited.y = std::clamp(offset.y, low.y, std::max(low.y, 0.0f));
    else
        limited.x = std::clamp(offset.x, std::min(low.x, 0.0f), 0.0f);
    if (limited != offset)
        m_scrollView->setContentOffset(m_direction ? Point(0, limited.y) : Point(limited.x, low.y));
}

void MList::setGap(float head, float tail)
{
    m_headGap = head;
    m_tailGap = tail;
    // Goes back to the start, unlike the setters below, which keep the position as far as it is
    // still in bounds.
    update(true);
}

void MList::setExtraContentSize(float width, float height)
{
    m_extraContentSize = {width, height};
    update(false);
}

void MList::setExtraViewSize(float width, float height)
{
    // Taken as it is, unlike in initList(): a negative value shortens the view, and a positive one
    // adds no row or column.
    m_extraViewSize = {width, height};
    update(false);
}

void MList::setAlignType(tAlignType type)
{
    m_alignType = type;
    update(false);
}

Size MList::getViewSize() const
{
    return m_scrollView->getViewSize();
}

Node* MList::getContainer() const
{
    return m_scrollView->getContainer();
}

// Scrolling

Point MList::getContentOffset() const
{
    return m_scrollView->getContentOffset();
}

void MList::setContentOffset(const Point& offset, bool animated)
{
    m_scrollView->setContentOffset(offset, animated);
}

void MList::setContentOffsetInDuration(const Point& offset, float seconds)
{
    m_scrollView->setContentOffsetInDuration(offset, seconds);
}

void MList::setContentOffset(int index, bool animated)
{
    // Take 2 columns, row steps of 100, a view of 300 and content of 1000. Index 9 is in row 4, so
    // y = 500 - 1000 = -500 and that row ends at the lower edge. Using at least the view height
    // keeps the first rows from scrolling past the top.
    Point target;
    if (m_direction)
        target.y = std::max(rowStep() * static_cast<float>(index / m_cols + 1), getViewSize().height) -
                   m_scrollView->getContentSize().height;
    else
    {
        const bool isPaged = m_growDirection == kGrowHorizontal;
        const float page = isPaged ? getViewSize().width : colStep() * static_cast<float>(m_cols);
        target.x = -static_cast<float>(index / pageSize()) * page;
    }
    if (animated)
        setContentOffsetInDuration(target, scrollSeconds);
    else
        setContentOffset(target, false);
}

/// Counts lines without the gaps between them.
void MList::setContentBeginAtIndex(int index, bool animated)
{
    // Stays 0 for horizontal lists, which is their start, and for rows too near the end to reach
    // the top, where 0 is the end.
    Point target;
    const Size view = getViewSize();
    if (m_direction && m_itemSize.width > 0 && m_itemSize.height > 0)
    {
        const float contentHeight = m_scrollView->getContentSize().height;
        const auto lines = [this](float height) { return nearestInt(height / m_itemSize.height); };
        const int perRow = Zentik::countColumns(view.width, m_itemSize.width);
        const int row = index / perRow;
        // A view of 330 with items of 100 counts as 3 lines and is partial. For content of 1000
        // the last row allowed is 10 - 3 - 1 = 6; row 7 would give 330 + 700 - 1000 = 30, beyond
        // the end.
        const bool isPartial = static_cast<int>(view.height) % std::max(1, static_cast<int>(m_itemSize.height)) > 0;
        if (row <= lines(contentHeight) - lines(view.height) - (isPartial ? 1 : 0))
            target.y = view.height + m_itemSize.height * static_cast<float>(row) - contentHeight;
    }
    // A scroll still running could go on changing the offset that is set below.
    m_container->stopAllActions();
    m_scrollView->stopAllActions();
    setContentOffset(target, animated);
}

bool MList::isScrollToBegin() const
{
    return getContentOffset().x >= 0;
}

bool MList::isScrollToEnd() const
{
    // The visible width. With 300 in sight and content of 500, the end is reached at x = -200.
    const float width = m_extraViewSize.width + colStep() * static_cast<float>(m_cols) - m_colGap;
    return width - getContentOffset().x >= m_scrollView->getContentSize().width;
}

bool MList::isClippingToBounds() const
{
    return m_scrollView->isClippingToBounds();
}

void MList::setClippingToBounds(bool clipping)
{
    m_scrollView->setClippingToBounds(clipping);
}

void MList::setOnScrollViewDidScroll(Object*, int scriptHandler)
{
    m_didScrollScript.reset(scriptHandler);
}

void MList::scrollViewTouchBegan(const Point&)
{
    m_dispatcher->post("ScollViewBegin");
}

void MList::scrollViewTouchEnd(const Point&)
{
    m_dispatcher->post("ScollViewEnd");
}

void MList::scrollViewDidEndMoving(ScrollView*)
{
    m_dispatcher->post("ScollingEnd");
}

// Touches

void MList::turnOnTouchEvent(bool on)
{
    m_container->turnOnTouchEvent(on);
}

void MList::setTouchEnabled(bool enabled)
{
    m_scrollView->setTouchEnabled(enabled);
}

void MList::setEnabled(bool enabled)
{
    m_scrollView->setEnabled(enabled);
}

bool MList::getEnabled() const
{
    return m_scrollView->getEnabled();
}

Node* MList::getTouchedItem() const
{
    return m_container->getTouchedItem();
}

void MList::selected(Node* item)
{
    if (m_scrollView->isContentMoved())
        return;
    // Renderers also stand outside the visible part, so the finger may be on one where it is not
    // in sight.
    const bool isInSight = m_scrollView->getViewRect().contains(m_container->getLocationTouchPoint());
    changeStatus(item->getTag(), isInSight ? "selected" : "unselected");
}

void MList::unselected(Node* item)
{
    changeStatus(item->getTag(), "unselected");
}

void MList::activate(Node* item)
{
    const int index = item->getTag();
    // Asked before the call-backs, which may scroll the list. The item is unselected whether or
    // not this was a tap.
    const bool isTap = !m_scrollView->isContentTouchMoved() && m_scrollView->isTouchInView();
    changeStatus(index, "unselected");
    if (isTap)
        changeStatus(index, "activate");
}

void MList::changeStatus(int index, const char* status)
{
    const auto entry = find(index);
    // Keeps the renderer alive while its handler runs, which may change the window.
    const Ref<MItemRenderer> renderer = entry == m_window.end() ? nullptr : entry->renderer;
    if (!renderer)
        return;
    if (!std::strcmp(status, "activate"))
        renderer->activate();
    else if (!std::strcmp(status, "selected"))
        renderer->selected();
    else if (!std::strcmp(status, "unselected"))
        renderer->unselected();
}
