/*
 * Describes a table without rows: getDataCount() gives 0 and tableCellAtIndex() gives null, while
 * init() reports false.
 */
#include "Game/Store/TokenStore/MysteryDataSource.h"

#include "Engine/Platform/NotBuiltYet.h"

bool MysteryDataSource::init(const engine::Size&, int, MysteryShopLayer*, CMysteryStoreData*, int)
{
    NOT_BUILT_YET;
    return false;
}

int MysteryDataSource::getDataCount()
{
    NOT_BUILT_YET;
    return 0;
}

void MysteryDataSource::clear()
{
    NOT_BUILT_YET;
}

// The index is unsigned but getDataCount() returns a signed int, so a loop comparing the two needs
// a cast. The cell is null for every index.
engine::TableViewCell* MysteryDataSource::tableCellAtIndex(engine::TableView*, unsigned int)
{
    NOT_BUILT_YET;
    return nullptr;
}
