#pragma once

#include "Engine/Scroll/TableView.h"

/// A table view with several cells in each row. It scrolls up and down only, and all cells have the first one's size.
class CustomColumnTableView : public engine::TableView
{
public:
    static CustomColumnTableView* create(engine::TableViewDataSource* source, const engine::Size& viewSize,
                                         int columns);
    static CustomColumnTableView* create(engine::TableViewDataSource* source, const engine::Size& viewSize,
                                         engine::Node* container, int columns);
    /// The caller initialises it.
    static CustomColumnTableView* create(int columns);

    CustomColumnTableView() = default;

    /// Added to the place of every cell and to the content size.
    void setCellsOffset(const engine::Point& offset) { m_cellsOffset = offset; }
    const engine::Point& getCellsOffset() const { return m_cellsOffset; }
    /// 1 for anything below.
    void setColumns(int columns) { m_columns = columns < 1 ? 1 : columns; }
    int getColumns() const { return m_columns; }

    /// Of all rows, also where they fill less than the view.
    engine::Size getRealContentSize();

    void scrollViewDidScroll(engine::ScrollView* view) override;
    /// The same, asking for the cells in sight again.
    void scrollViewDidScrollAll(engine::ScrollView* view);

protected:
    unsigned __indexFromOffset(engine::Point offset) override;
    unsigned _indexFromOffset(engine::Point offset) override;
    engine::Point __offsetFromIndex(unsigned index) override;
    engine::Point _offsetFromIndex(unsigned index) override;
    void _updateContentSize() override;

private:
    engine::Size getCellSize();
    void showRowsInSight(bool anew);

    engine::Point m_cellsOffset;
    int m_columns = 1;
};
