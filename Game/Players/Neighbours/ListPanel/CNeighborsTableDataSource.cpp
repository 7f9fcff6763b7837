/*
 * Chooses the player and the kind of cell for each position in the neighbour grid. The modes are
 * tested in a fixed order, sweeping, search, gift choice and then the ordinary list, and the first
 * that applies decides which list the index counts in. The tab being shown then decides the class
 * of the cell.
 */
#include "Game/Players/Neighbours/ListPanel/CNeighborsTableDataSource.h"

#include "Game/Common/CControllerManager.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/Players/Neighbours/CNeighborList.h"
#include "Game/Players/Neighbours/CNeighborListWithSorting.h"
#include "Game/Players/Neighbours/ListPanel/CloseFriendCell.h"
#include "Game/Players/Neighbours/ListPanel/NeighborCellNormal.h"
#include "Game/Players/Neighbours/ListPanel/NeighborLayer.h"

bool CNeighborsTableDataSource::init(const engine::Size& cellSize, unsigned cellCount, NeighborLayer* layer)
{
    setCellSize(cellSize);
    setNumberOfCells(cellCount);
    m_layer = layer;
    return true;
}

void CNeighborsTableDataSource::setNeighborLayer(NeighborLayer* layer)
{
    m_layer = layer;
}

engine::TableViewCell* CNeighborsTableDataSource::tableCellAtIndex(engine::TableView* table, unsigned index)
{
    // Cells are always made anew.
    table->dequeueCell();
    const CNeighborList& neighbors = *CNeighborList::sharedNeighborList();
    // Only the ordinary list begins with an add cell, which shifts the players by one: cell 3
    // shows sorted player 2. In the other modes the index is used unchanged.
    CellType type = CellTypeNeighbor;
    PlayerData* player = nullptr;
    int requiredLevel = 0;
    if (controllers()->getNeighborController()->getSweepingMode())
        player = neighbors.getNeighborBySortedIndex(index);
    else if (m_isSearched)
        player = neighbors.getSearchedNeighbor(index);
    else if (m_layer && m_layer->isSelectFriendLayer())
    {
        // This list may be missing; the player then stays null and no cell is made.
        const CNeighborListWithSorting* const closeFriends = neighbors.getListWithSorting(true);
        player = closeFriends ? closeFriends->getNeighborInRelationExpOrderByIndex(index) : nullptr;
        type = CellTypeGiftReceiver;
        requiredLevel = m_layer->getFamiliarityRequeset();
    }
    else if (index == 0)
        type = CellTypeAdd;
    else
        player = neighbors.getNeighborBySortedIndexForLayer(index - 1);

    // The add cell is the only one that may lack a player.
    if (type != CellTypeAdd && !player)
        return nullptr;
    NeighborCellBase* const cell = createNeighborCell(type, player, requiredLevel);
    if (cell)
        cell->setNeighborLayer(m_layer.get());
    return cell;
}

NeighborCellBase* createNeighborCell(CellType type, PlayerData* player, int requiredLevel)
{
    // Only the close friend's cell uses the required level; the normal cell is made without it.
    if (CNeighborList::sharedNeighborList()->getIsShowingMiyou())
        return CloseFriendCell::create(type, player, requiredLevel);
    return NeighborCellNormal::create(type, player);
}
