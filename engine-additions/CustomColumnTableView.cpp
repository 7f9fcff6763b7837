/*
 * Lays the cells of a table out in rows of m_columns and finds the ones in sight while it scrolls.
 * The methods with two underscores convert between index and place, counted from the first row;
 * those with one underscore also turn y round for a top-down table. That turn uses the content's
 * height, so _updateContentSize must have run before places are right. The size of cell 0, asked
 * from the data source each time, stands for all cells.
 */
#include "engine-additions/CustomColumnTableView.h"

#include "Engine/Script/ScriptClass.h"

#include <algorithm>

using namespace engine;

CustomColumnTableView* CustomColumnTableView::create(TableViewDataSource* source, const Size& viewSize, int columns)
{
    return create(source, viewSize, nullptr, columns);
}

CustomColumnTableView* CustomColumnTableView::create(TableViewDataSource* source, const Size& viewSize, Node* container,
                                                     int columns)
{
    CustomColumnTableView* const table = create(columns);
    if (!table->initWithViewSize(viewSize, container))
        return nullptr;
    // The source comes first, since _updateContentSize returns at once without one.
    table->setDataSource(source);
    table->_updateContentSize();
    return table;
}

CustomColumnTableView* CustomColumnTableView::create(int columns)
{
    auto* const table = autoreleased(new CustomColumnTableView);
    table->setColumns(columns);
    return table;
}

Size CustomColumnTableView::getCellSize()
{
    const Ref<TableViewDataSource> source = getDataSource();
    return source ? source->tableCellSizeForIndex(this, 0) : Size();
}

Size CustomColumnTableView::getRealContentSize()
{
    const Size cell = getCellSize();
    const auto columns = static_cast<unsigned>(m_columns);
    // Rounds up, so that a row begun counts as a whole one: 7 cells in 3 columns give (7 + 2) / 3
    // = 3 rows. setColumns keeps the divisor at 1 or more.
    const unsigned rows = (countCells() + columns - 1) / columns;
    return {m_cellsOffset.x + cell.width * static_cast<float>(columns),
            m_cellsOffset.y + cell.height * static_cast<float>(rows)};
}

void CustomColumnTableView::_updateContentSize()
{
    if (!getDataSource())
        return;
    Size size;
    if (getDirection() == ScrollDirection::Vertical)
        size = getRealContentSize();
    // Top-down places are measured from the content's height. At least the view's height lets a
    // few rows begin at the upper edge.
    if (countCells())
        size.height = std::max(size.height, getViewSize().height);
    setContentSize(size);
    goToFirstCellIfNew();
}

Point CustomColumnTableView::__offsetFromIndex(unsigned index)
{
    if (getDirection() == ScrollDirection::Horizontal)
        return {};
    const Size cell = getCellSize();
    const auto columns = static_cast<unsigned>(m_columns);
    // Index 7 in 3 columns is column 1 of row 2; with cells of 50 by 40 that is (50, 80) before
    // the offset.
    return Point(cell.width * static_cast<float>(index % columns), cell.height * static_cast<float>(index / columns)) +
           m_cellsOffset;
}

/// A cell lies on the upper edge of its place.
Point CustomColumnTableView::_offsetFromIndex(unsigned index)
{
    Point offset = __offsetFromIndex(index);
    if (getFillOrder() == FillOrder::TopDown)
        offset.y = getContentSize().height - offset.y;
    return offset;
}

// Answers the number of cells for a place past the last one; _indexFromOffset makes noIndex of
// that.
unsigned CustomColumnTableView::__indexFromOffset(Point offset)
{
    const Size cell = getCellSize();
    if (getDirection() == ScrollDirection::Horizontal || cell.width <= 0 || cell.height <= 0)
        return 0;
    // What lies beside a row belongs to the row. The tiny cells of a broken layout are too many for an int.
    const auto column =
        static_cast<int64_t>(std::clamp(offset.x / cell.width, 0.0F, static_cast<float>(m_columns - 1)));
    const float rows = (offset.y - m_cellsOffset.y) / cell.height;
    // Clamped while still a float, as a cast of a number out of range is undefined. The fraction
    // is cut off afterwards.
    const auto row = static_cast<int64_t>(std::clamp(rows, -1.0F, static_cast<float>(countCells())));
    // With 7 cells in 3 columns, column 1 of row -1 gives -2 and becomes 0, while column 2 of row
    // 2 gives 8 and becomes 7, which is no cell.
    return static_cast<unsigned>(std::clamp(column + m_columns * row, int64_t{0}, int64_t{countCells()}));
}

unsigned CustomColumnTableView::_indexFromOffset(Point offset)
{
    if (getFillOrder() == FillOrder::TopDown)
        offset.y = getContentSize().height - offset.y;
    const unsigned index = __indexFromOffset(offset);
    return index < countCells() ? index : noIndex;
}

void CustomColumnTableView::scrollViewDidScroll(ScrollView*)
{
    showRowsInSight(false);
}

void CustomColumnTableView::scrollViewDidScrollAll(ScrollView*)
{
    showRowsInSight(true);
}

// Looks up the cells at two opposite corners of the view and shows everything between their
// indexes.
void CustomColumnTableView::showRowsInSight(bool anew)
{
    const unsigned count = countCells();
    if (!count || !getContainer())
        return;

    // Keeps the table alive to the end of the call, even if others let go of it meanwhile.
    const Ref<CustomColumnTableView> self(this);
    const float scale = getContainer()->getScale();
    // Cells are placed in the container's own measure: at scale 2, a view 400 high shows only 200
    // of it.
    const Size view = getViewSize() / scale;
    const bool isTopDown = getFillOrder() == FillOrder::TopDown;
    // Scrolling moves the container the other way, hence the minus. The first row in sight is at
    // the view's lower edge, or at the upper one for a top-down table.
    Point corner = -getContentOffset() / scale;
    if (isTopDown)
        corner.y += view.height;
    const unsigned first = _indexFromOffset(corner);

    // One row more, since the last one in sight is mostly cut.
    const float height = view.height + getCellSize().height;
    corner += Point(view.width, isTopDown ? -height : height);
    // The count isn't 0 here, so count - 1 can't wrap round, and the last index stays within the
    // table.
    showCells(first, std::min(_indexFromOffset(corner), count - 1), anew);
}

static const auto binding = ScriptClass<CustomColumnTableView, TableView>("Game", "CustomColumnTableView")
                                .function("create", overload<int>(&CustomColumnTableView::create))
                                .method("setCellsOffset", &CustomColumnTableView::setCellsOffset)
                                .method("getCellsOffset", &CustomColumnTableView::getCellsOffset)
                                .method("setColumns", &CustomColumnTableView::setColumns)
                                .method("getColumns", &CustomColumnTableView::getColumns)
                                .method("getRealContentSize", &CustomColumnTableView::getRealContentSize);
