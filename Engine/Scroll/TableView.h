#pragma once

#include "Engine/Scroll/ScrollView.h"

#include <set>
#include <vector>

namespace engine
{
class TableView;

enum class FillOrder
{
    BottomUp,
    TopDown
};

/// One row of a table. Entering and leaving the stage is how it learns that it comes into sight.
class TableViewCell : public Node
{
public:
    static constexpr unsigned noIndex = ~0u;

    static TableViewCell* create();

    /// A dequeued cell still has its last index.
    unsigned getIndex() const { return m_index; }
    void setIndex(unsigned index) { m_index = index; }

private:
    unsigned m_index = noIndex;
};

class TableViewDataSource
{
public:
    virtual ~TableViewDataSource() = default;

    virtual Size tableCellSizeForIndex(TableView* table, unsigned index);
    virtual Size cellSizeForTable(TableView*) { return {}; }

    /// A new cell, a dequeued one, or one that the source keeps. Null leaves the slot empty.
    virtual TableViewCell* tableCellAtIndex(TableView* table, unsigned index) = 0;
    virtual unsigned numberOfCellsInTableView(TableView* table) = 0;
};

class TableViewDelegate : public ScrollViewDelegate
{
public:
    virtual void tableCellTouched(TableView* table, TableViewCell* cell) = 0;
    virtual void tableCellHighlight(TableView*, TableViewCell*) {}
    virtual void tableCellUnhighlight(TableView*, TableViewCell*) {}
    virtual void tableCellWillRecycle(TableView*, TableViewCell*) {}
    virtual void tableViewDidEndMoving(TableView*) {}
    virtual void tableViewTouchBegan(const Point&) {}
    virtual void tableViewTouchEnd(const Point&) {}
    virtual void tableCellShown(TableViewCell*) {}
};

/// A scroll view whose cells exist only while they are in sight. A data source makes them.
///
/// It is its own scroll delegate. Whoever takes that place forwards each call to the table first.
class TableView : public ScrollView, public ScrollViewDelegate
{
public:
    static TableView* create(TableViewDataSource* source, const Size& viewSize, Node* container = nullptr);

    TableView();

    void setDataSource(TableViewDataSource* source) { m_dataSource = source; }
    TableViewDataSource* getDataSource() const { return m_dataSource.get(); }
    void setTableDelegate(TableViewDelegate* delegate) { m_tableDelegate = delegate; }
    void setFillOrder(FillOrder order);
    FillOrder getFillOrder() const { return m_fillOrder; }

    /// Asks for all sizes and cells again and keeps the offset. The first load goes to the first cell.
    void reloadData();
    void updateCellAtIndex(unsigned index);

    /// Null unless it is in sight.
    TableViewCell* cellAtIndex(unsigned index) const;

    /// A cell that went out of sight, cleaned up; null when there is none.
    TableViewCell* dequeueCell();

    /// The cell under a point of the world, or null.
    TableViewCell* getTouchedInCell(int x, int y);

    void setContentOffset(const Point& offset, bool animated = false) override;

    void scrollViewDidScroll(ScrollView* view) override;
    void scrollViewDidZoom(ScrollView* view) override;
    void scrollViewDidEndMoving(ScrollView* view) override;
    void scrollViewTouchBegan(const Point& point) override;
    void scrollViewTouchEnd(const Point& point) override;
    void scrollViewAnimatedScrollEnd(ScrollView* view) override;
    void scrollViewDidEndDecelerating(ScrollView* view) override;

    void onExit() override;
    /// The cells that wait to be used again too: their actions may hold whoever owns the table.
    void cleanup() override;

    bool ccTouchBegan(Touch* touch, Event* event) override;
    void ccTouchMoved(Touch* touch, Event* event) override;
    void ccTouchEnded(Touch* touch, Event* event) override;
    void ccTouchCancelled(Touch* touch, Event* event) override;

protected:
    static constexpr unsigned noIndex = TableViewCell::noIndex;

    /// As the source has them now.
    unsigned countCells();

    /// Where a cell begins in the order of cells, and back; noIndex past the last one.
    virtual unsigned __indexFromOffset(Point offset);
    virtual Point __offsetFromIndex(unsigned index);

    /// The same in the container, for either fill order.
    virtual unsigned _indexFromOffset(Point offset);
    virtual Point _offsetFromIndex(unsigned index);

    /// Asks for all sizes. Ends with goToFirstCellIfNew().
    virtual void _updateContentSize();

    /// The first load and a new direction go to the first cell, unless code has set an offset already.
    void goToFirstCellIfNew();

    /// Asks the source for the cell and shows it.
    void makeCellAtIndex(unsigned index);
    void moveCellOutOfSight(TableViewCell* cell);

    /// Shows these cells and no others. Those in sight already are left alone, or made anew.
    void showCells(unsigned first, unsigned last, bool anew = false);

    std::vector<Ref<TableViewCell>> m_shownCells; ///< by index
    std::set<unsigned> m_shownIndices;

private:
    template <class F> void tell(F&& call);
    void showVisibleCells();
    TableViewCell* cellForTouch(Touch* touch);
    void unhighlight();

    Weak<TableViewDataSource> m_dataSource;
    Weak<TableViewDelegate> m_tableDelegate;
    std::vector<Ref<TableViewCell>> m_freeCells; ///< the one that waits longest first
    std::vector<float> m_edges;                  ///< where each cell begins, and the last one ends
    Weak<TableViewCell> m_touchedCell;
    FillOrder m_fillOrder = FillOrder::BottomUp;
    ScrollDirection m_placedDirection = ScrollDirection::Vertical;
    bool m_isPlaced = false; ///< has an offset to keep
    bool m_isReloading = false;
    unsigned m_updates = 0;   ///< of the shown cells: tells whether a call-back has made another one
    unsigned m_cellCount = 0; ///< as of the last load; the source may have more by now
};
}
