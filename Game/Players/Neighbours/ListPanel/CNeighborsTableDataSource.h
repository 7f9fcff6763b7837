#pragma once

#include "Game/Players/Neighbours/ListPanel/NeighborCellBase.h"
#include "Game/UI/Scroll/QMTableViewDataSource.h"

/// Gives the neighbour grid its cells.
class CNeighborsTableDataSource : public QMTableViewDataSource
{
public:
    bool init(const engine::Size& cellSize, unsigned cellCount, NeighborLayer* layer);

    NeighborLayer* getNeighborLayer() const { return m_layer.get(); }
    void setNeighborLayer(NeighborLayer* layer);
    /// The table shows what a search found.
    bool getIsSearched() const { return m_isSearched; }
    void setIsSearched(bool searched) { m_isSearched = searched; }

    engine::TableViewCell* tableCellAtIndex(engine::TableView* table, unsigned index) override;

private:
    engine::Weak<NeighborLayer> m_layer;
    bool m_isSearched = false;
};

/// The cell that fits the tab being shown. The level is what a gift asks of a close friend.
NeighborCellBase* createNeighborCell(CellType type, PlayerData* player, int requiredLevel);
