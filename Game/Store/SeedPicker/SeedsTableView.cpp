/*
 * Serves the seed table with fixed answers after NOT_BUILT_YET: no cells, a null cell and a
 * value-initialised size. Scrolling calls change nothing.
 */
#include "Game/Store/SeedPicker/SeedsTableView.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

SeedsTableView::SeedsTableView(SeedsShopLayer*, engine::Array*, const engine::Rect&, bool)
{
    NOT_BUILT_YET;
}

SeedsTableView::~SeedsTableView() = default;

void SeedsTableView::setContentOffset(float)
{
    NOT_BUILT_YET;
}

void SeedsTableView::stopScrolling()
{
    NOT_BUILT_YET;
}

void SeedsTableView::scrollViewDidScroll(engine::ScrollView*)
{
    NOT_BUILT_YET;
}

engine::Size SeedsTableView::cellSizeForTable(engine::TableView*)
{
    NOT_BUILT_YET;
    return {};
}

// Null agrees with the count of 0 below: with no cells, no index is valid. The two must change
// together, or the table would ask for a cell and get null.
engine::TableViewCell* SeedsTableView::tableCellAtIndex(engine::TableView*, unsigned int)
{
    NOT_BUILT_YET;
    return nullptr;
}

unsigned int SeedsTableView::numberOfCellsInTableView(engine::TableView*)
{
    NOT_BUILT_YET;
    return 0;
}

void SeedsTableView::initGiftSeedsData()
{
    NOT_BUILT_YET;
}
