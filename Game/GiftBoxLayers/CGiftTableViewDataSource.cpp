/*
 * Supplies the gift table with its cells. init gives false, and a request for a cell gives null.
 */
#include "Game/GiftBoxLayers/CGiftTableViewDataSource.h"

#include "Engine/Platform/NotBuiltYet.h"

bool CGiftTableViewDataSource::init(CGiftBoxLayerImp*, unsigned int)
{
    NOT_BUILT_YET;
    return false;
}

void CGiftTableViewDataSource::initCellSize()
{
    NOT_BUILT_YET;
}

// The index is unsigned, and the null result means the table must be ready for no cell.
engine::TableViewCell* CGiftTableViewDataSource::tableCellAtIndex(engine::TableView*, unsigned int)
{
    NOT_BUILT_YET;
    return nullptr;
}
