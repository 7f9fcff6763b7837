#pragma once

#include "Engine/Scroll/TableView.h"

/// The base of data sources whose cells are all of one size. Who derives from it makes the cells.
class QMTableViewDataSource : public engine::TableViewDataSource
{
public:
    void setCellSize(const engine::Size& size) { m_cellSize = size; }
    const engine::Size& getCellSize() const { return m_cellSize; }
    void setNumberOfCells(unsigned count) { m_cellCount = count; }
    unsigned getNumberOfCells() const { return m_cellCount; }
    /// There are no cells any more.
    virtual void clear() { m_cellCount = 0; }

    engine::Size tableCellSizeForIndex(engine::TableView*, unsigned) override { return m_cellSize; }
    engine::Size cellSizeForTable(engine::TableView*) override { return m_cellSize; }
    unsigned numberOfCellsInTableView(engine::TableView*) override { return m_cellCount; }

private:
    engine::Size m_cellSize;
    unsigned m_cellCount = 0;
};
