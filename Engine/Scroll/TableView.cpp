/*
 * Keeps in the container those cells of a data source that are in sight. Loading adds up the cell
 * sizes in m_edges; each scroll comes back through scrollViewDidScroll(), as the table is its own
 * delegate, and the visible stretch is turned into a range of indices. showCells() then moves
 * cells outside it to a pool and asks the source for those that are missing. m_shownCells and
 * m_shownIndices must change together. Source and delegate may call back into the table, so the
 * loops check m_updates to see whether a newer update has replaced theirs.
 */
#include "Engine/Scroll/TableView.h"

#include "Engine/Input/Touch.h"

#include <algorithm>

namespace engine
{
namespace
{
/// Cells that wait to be used again. A source that never asks for them must not pile them up.
constexpr size_t mostFreeCells = 64;
}

TableViewCell* TableViewCell::create()
{
    return make<TableViewCell>();
}

Size TableViewDataSource::tableCellSizeForIndex(TableView* table, unsigned)
{
    return cellSizeForTable(table);
}

TableView* TableView::create(TableViewDataSource* source, const Size& viewSize, Node* container)
{
    TableView* const table = new TableView;
    if (!autoreleased(table, table->initWithViewSize(viewSize, container)))
        return nullptr;
    table->setDataSource(source);
    table->_updateContentSize();
    return table;
}

TableView::TableView()
{
    setDelegate(this);
}

void TableView::setFillOrder(FillOrder order)
{
    if (order == m_fillOrder)
        return;
    m_fillOrder = order;
    m_isPlaced = false;
    if (!m_shownCells.empty())
        reloadData();
}

// The order of cells

unsigned TableView::countCells()
{
    const Ref<TableViewDataSource> source = m_dataSource.get();
    return source ? source->numberOfCellsInTableView(this) : 0;
}

void TableView::_updateContentSize()
{
    const Ref<TableViewDataSource> source = m_dataSource.get();
    if (!source)
        return;

    const bool isHorizontal = getDirection() == ScrollDirection::Horizontal;
    const unsigned count = source->numberOfCellsInTableView(this);
    float across = 0;
    // One entry more than there are cells: heights of 50, 30 and 20 give 0, 50, 80, 100. Cell i
    // lies between entries i and i + 1.
    m_edges.assign(1, 0);
    m_edges.reserve(count + 1);
    for (unsigned i = 0; i < count; ++i)
    {
        const Size size = source->tableCellSizeForIndex(this, i);
        m_edges.push_back(m_edges.back() + (isHorizontal ? size.width : size.height));
        across = std::max(across, isHorizontal ? size.height : size.width);
    }
    setContentSize(isHorizontal ? Size(m_edges.back(), across) : Size(across, m_edges.back()));
    goToFirstCellIfNew();
}

void TableView::goToFirstCellIfNew()
{
    // showVisibleCells() goes no further than this count, because m_edges knows no later cells.
    m_cellCount = countCells();
    const ScrollDirection direction = getDirection();
    if (m_isPlaced && m_placedDirection == direction)
        return;
    m_placedDirection = direction;
    // An empty load does not count, so the first one with cells still goes to the first cell.
    m_isPlaced = m_cellCount > 0;
    // The container's origin is its lower left corner, so from the top down the first cell is in
    // sight at the lowest offset: y = 300 - 1000 = -700 for a view of 300 and content of 1000.
    const bool isAtTop = direction == ScrollDirection::Vertical && m_fillOrder == FillOrder::TopDown;
    placeContent(isAtTop ? Point(0, getMinContainerOffset().y) : restingOffset({}));
}

void TableView::setContentOffset(const Point& offset, bool animated)
{
    m_isPlaced = true;
    m_placedDirection = getDirection();
    ScrollView::setContentOffset(offset, animated);
}

Point TableView::__offsetFromIndex(unsigned index)
{
    const float edge = index < m_edges.size() ? m_edges[index] : 0;
    return getDirection() == ScrollDirection::Horizontal ? Point(edge, 0) : Point(0, edge);
}

Point TableView::_offsetFromIndex(unsigned index)
{
    Point offset = __offsetFromIndex(index);
    // Counted from the upper end, and a cell's place is its lower edge: with edges 0, 50, 80, 100,
    // cell 1 sits at 100 - 80 = 20.
    if (getDirection() == ScrollDirection::Vertical && m_fillOrder == FillOrder::TopDown)
        offset.y = getContentSize().height - __offsetFromIndex(index + 1).y;
    return offset;
}

unsigned TableView::__indexFromOffset(Point offset)
{
    const float place = getDirection() == ScrollDirection::Horizontal ? offset.x : offset.y;
    if (m_edges.size() < 2 || place >= m_edges.back())
        return noIndex;
    // The first edge beyond the place ends the cell: place 50 in 0, 50, 80, 100 finds 80, so cell
    // 1. A place before the start counts as cell 0.
    const auto next = std::upper_bound(m_edges.begin(), m_edges.end(), place);
    return next == m_edges.begin() ? 0 : static_cast<unsigned>(next - m_edges.begin() - 1);
}

unsigned TableView::_indexFromOffset(Point offset)
{
    if (getDirection() == ScrollDirection::Vertical && m_fillOrder == FillOrder::TopDown)
        offset.y = getContentSize().height - offset.y;
    return __indexFromOffset(offset);
}

// Cells

void TableView::reloadData()
{
    // Source and delegate are called below and may drop the last owner of the table.
    const Ref<TableView> self(this);
    m_isReloading = true;
    ++m_updates;
    while (!m_shownCells.empty())
        moveCellOutOfSight(m_shownCells.back());
    _updateContentSize();
    // Shrunk content may leave the offset out of bounds. While a finger or a motion has the
    // content, it is not moved here.
    if (isAtRest())
        placeContent(restingOffset(getContentOffset()));
    // Called directly, since placeContent() tells nobody. m_isReloading keeps the table's delegate
    // from hearing of a scroll.
    scrollViewDidScroll(this);
    m_isReloading = false;
}

void TableView::updateCellAtIndex(unsigned index)
{
    TableViewCell* const cell = cellAtIndex(index);
    if (!cell)
        return;
    // The delegate's recycle call may update the table, and then this index may be out of sight.
    const unsigned update = m_updates;
    moveCellOutOfSight(cell);
    if (update == m_updates)
        makeCellAtIndex(index);
}

TableViewCell* TableView::cellAtIndex(unsigned index) const
{
    for (const Ref<TableViewCell>& cell : m_shownCells)
        if (cell->getIndex() == index)
            return cell;
    return nullptr;
}

TableViewCell* TableView::dequeueCell()
{
    if (m_freeCells.empty())
        return nullptr;
    const Ref<TableViewCell> cell = m_freeCells.front();
    m_freeCells.erase(m_freeCells.begin());
    // Cells leave the container without clean-up, so what still runs on this one ends here, before
    // another row uses it.
    cell->cleanup();
    cell->retain();
    return autoreleased(cell.get());
}

TableViewCell* TableView::getTouchedInCell(int x, int y)
{
    const Point point(static_cast<float>(x), static_cast<float>(y));
    if (!getContainer() || !getViewRect().contains(point))
        return nullptr;
    const unsigned index = _indexFromOffset(getContainer()->convertToNodeSpace(point));
    return index == noIndex ? nullptr : cellAtIndex(index);
}

void TableView::makeCellAtIndex(unsigned index)
{
    const Ref<TableViewDataSource> source = m_dataSource.get();
    if (!source || !getContainer())
        return;
    const unsigned update = m_updates;
    const Ref<TableViewCell> cell = source->tableCellAtIndex(this, index);
    // A null cell is not entered in m_shownIndices, so each later update with this index in sight
    // asks the source again.
    if (!cell || update != m_updates || m_shownIndices.count(index))
        return;

    // A cell that the source keeps may still lie in the pool, or be shown elsewhere.
    std::erase(m_freeCells, cell);
    // Needs the cell's old index, so it comes before setIndex().
    if (std::erase(m_shownCells, cell))
        m_shownIndices.erase(cell->getIndex());

    cell->setIndex(index);
    // showCells() trims at front and back alone, which works only while the list is sorted by
    // index.
    const auto after = std::find_if(m_shownCells.begin(), m_shownCells.end(),
                                    [index](const auto& other) { return other->getIndex() > index; });
    m_shownCells.insert(after, cell);
    m_shownIndices.insert(index);
    cell->setPosition(_offsetFromIndex(index));
    if (cell->getParent() != getContainer())
        getContainer()->addChild(cell);
    tell([&](TableViewDelegate& delegate) { delegate.tableCellShown(cell); });
}

void TableView::moveCellOutOfSight(TableViewCell* shown)
{
    const Ref<TableViewCell> cell(shown);
    if (!std::erase(m_shownCells, cell))
        return;
    m_shownIndices.erase(cell->getIndex());
    tell([&](TableViewDelegate& delegate) { delegate.tableCellWillRecycle(this, cell); });
    // Without clean-up: a cell that the source keeps goes on where it was.
    if (cell->getParent() == getContainer())
        cell->removeFromParent(false);
    // A cell that has a parent elsewhere is in use and must not be handed out by dequeueCell().
    if (cell->getParent())
        return;
    m_freeCells.push_back(cell);
    if (m_freeCells.size() > mostFreeCells)
        m_freeCells.erase(m_freeCells.begin());
}

// Scrolling

template <class F> void TableView::tell(F&& call)
{
    // Hides ScrollView::tell(): calls here go to the table's delegate, not to the scroll delegate.
    if (const Ref<TableViewDelegate> delegate = m_tableDelegate.get())
        call(*delegate);
}

void TableView::scrollViewDidScroll(ScrollView*)
{
    const Ref<TableView> self(this);
    showVisibleCells();
    if (!m_isReloading)
        tell([this](TableViewDelegate& delegate) { delegate.scrollViewDidScroll(this); });
}

void TableView::showVisibleCells()
{
    const unsigned count = std::min(countCells(), m_cellCount);
    if (!count || !getContainer())
        return;

    // In the container's own measure: at scale 2, a view of 300 shows 150 of the content, and an
    // offset of -700 puts its corner at 350.
    const Size view = getViewSize() / getContainer()->getScale();
    const Point corner = -getContentOffset() / getContainer()->getScale();
    Point begin = corner;
    Point end = corner + Point(view.width, view.height);
    if (getDirection() == ScrollDirection::Vertical && m_fillOrder == FillOrder::TopDown)
        std::swap(begin.y, end.y);

    // Past the last cell the index is noIndex, the largest unsigned number. As the end it is cut
    // to count - 1; as the beginning it exceeds the end, and no cell is shown.
    showCells(_indexFromOffset(begin), std::min(_indexFromOffset(end), count - 1));
}

/// Source and delegate may scroll the table or load it anew. That update then takes the place of this one.
void TableView::showCells(unsigned first, unsigned last, bool anew)
{
    // makeCellAtIndex() and updateCellAtIndex() do not count up m_updates themselves, so only a
    // call-back can end these loops early.
    const unsigned update = ++m_updates;
    while (update == m_updates && !m_shownCells.empty() && m_shownCells.front()->getIndex() < first)
        moveCellOutOfSight(m_shownCells.front());
    while (update == m_updates && !m_shownCells.empty() && m_shownCells.back()->getIndex() > last)
        moveCellOutOfSight(m_shownCells.back());
    for (unsigned i = first; i <= last && update == m_updates; ++i)
    {
        if (!m_shownIndices.count(i))
            makeCellAtIndex(i);
        else if (anew)
            updateCellAtIndex(i);
    }
}

void TableView::scrollViewDidZoom(ScrollView*)
{
    tell([this](TableViewDelegate& delegate) { delegate.scrollViewDidZoom(this); });
}

void TableView::scrollViewDidEndDecelerating(ScrollView*)
{
    tell([this](TableViewDelegate& delegate) { delegate.scrollViewDidEndDecelerating(this); });
}

void TableView::scrollViewDidEndMoving(ScrollView*)
{
    tell([this](TableViewDelegate& delegate) { delegate.tableViewDidEndMoving(this); });
}

void TableView::scrollViewTouchBegan(const Point& point)
{
    tell([&](TableViewDelegate& delegate) { delegate.tableViewTouchBegan(point); });
}

void TableView::scrollViewTouchEnd(const Point& point)
{
    tell([&](TableViewDelegate& delegate) { delegate.tableViewTouchEnd(point); });
}

void TableView::scrollViewAnimatedScrollEnd(ScrollView*)
{
    tell([this](TableViewDelegate& delegate) { delegate.scrollViewAnimatedScrollEnd(this); });
}

// Touches

TableViewCell* TableView::cellForTouch(Touch* touch)
{
    const Point location = touch->getLocation();
    return getTouchedInCell(static_cast<int>(location.x), static_cast<int>(location.y));
}

bool TableView::ccTouchBegan(Touch* touch, Event* event)
{
    if (!ScrollView::ccTouchBegan(touch, event))
        return false;
    // A second finger, or one that stopped the content, touches no cell.
    TableViewCell* const cell = m_touches.size() == 1 && !isScrollYMoved() ? cellForTouch(touch) : nullptr;
    unhighlight();
    m_touchedCell = cell;
    if (cell)
        tell([&](TableViewDelegate& delegate) { delegate.tableCellHighlight(this, cell); });
    return true;
}

void TableView::ccTouchMoved(Touch* touch, Event* event)
{
    ScrollView::ccTouchMoved(touch, event);
    // Once unhighlighted, the cell stays forgotten for this touch, so its end does not count as a
    // touch on the cell.
    if (isScrollYMoved() || isScrollXMoved())
        unhighlight();
}

void TableView::ccTouchEnded(Touch* touch, Event* event)
{
    const Ref<TableViewCell> cell(m_touchedCell.get());
    ScrollView::ccTouchEnded(touch, event);
    // Worked out before unhighlight() clears m_touchedCell. The call above may have let the
    // delegate reload, so the cell must still be the same and lie under the finger.
    const bool isTouched = cell && cell == m_touchedCell.get() && cellForTouch(touch) == cell;
    unhighlight();
    if (isTouched)
        tell([&](TableViewDelegate& delegate) { delegate.tableCellTouched(this, cell); });
}

void TableView::ccTouchCancelled(Touch* touch, Event* event)
{
    ScrollView::ccTouchCancelled(touch, event);
    unhighlight();
}

void TableView::onExit()
{
    m_touchedCell = nullptr;
    ScrollView::onExit();
}

void TableView::cleanup()
{
    ScrollView::cleanup();
    // Goes over a copy, since a clean-up may change the pool.
    for (const Ref<TableViewCell>& cell : std::vector(m_freeCells))
        cell->cleanup();
}

void TableView::unhighlight()
{
    // Cleared before the call, so unhighlight() reached again from the delegate does nothing.
    const Ref<TableViewCell> cell = std::exchange(m_touchedCell, nullptr).get();
    if (cell)
        tell([&](TableViewDelegate& delegate) { delegate.tableCellUnhighlight(this, cell); });
}
}
