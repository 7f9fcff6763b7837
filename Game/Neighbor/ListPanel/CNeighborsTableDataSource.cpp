/*
 * A table data source whose methods hold the NOT_BUILT_YET marker, and a free function for making
 * cells beside it. init gives false and both cell functions give null.
 */
#include "Game/Neighbor/ListPanel/CNeighborsTableDataSource.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Neighbor/ListPanel/NeighborCellBase.h"

bool CNeighborsTableDataSource::init(const engine::Size&, unsigned int, NeighborLayer*)
{
    NOT_BUILT_YET;
    return false;
}

void CNeighborsTableDataSource::setNeighborLayer(NeighborLayer*)
{
    NOT_BUILT_YET;
}

// Does not go through createNeighborCell; the two give null independently, whatever the index.
engine::TableViewCell* CNeighborsTableDataSource::tableCellAtIndex(engine::TableView*, unsigned int)
{
    NOT_BUILT_YET;
    return nullptr;
}

NeighborCellBase* createNeighborCell(CellType, PlayerData*, int)
{
    NOT_BUILT_YET;
    return nullptr;
}
