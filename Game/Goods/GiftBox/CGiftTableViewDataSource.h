/*
 * Ties a gift table to its box: cells are made from the box's current state whenever the table
 * asks, so init has to name the box beforehand.
 */
#pragma once

#include "Game/UI/Scroll/QMTableViewDataSource.h"

namespace engine
{
class TableView;
class TableViewCell;
}

class CGiftBoxLayerImp;

/// Fills the gift table with its cells.
class CGiftTableViewDataSource : public QMTableViewDataSource
{
public:
    bool init(CGiftBoxLayerImp* giftBox, unsigned count);
    void setGiftBox(CGiftBoxLayerImp* giftBox) { m_giftBox = giftBox; }
    void initCellSize();
    engine::TableViewCell* tableCellAtIndex(engine::TableView* table, unsigned index) override;

private:
    CGiftBoxLayerImp* m_giftBox = nullptr; ///< not owned
};
