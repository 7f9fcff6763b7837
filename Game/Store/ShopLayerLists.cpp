/*
 * Holds the part of ShopLayer that deals with class and tab switching, the scrolling lists and the
 * shop data behind them. As a table's data source it reports zero cells and hands out no cell, two
 * answers that agree with each other. The data queries return null, false or 0 and the remaining
 * methods have no result, so switching a class or tab leads to no retrieval or refresh from here.
 */
#include "Game/Store/ShopLayer.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

void ShopLayer::switchClasses(int, int)
{
    NOT_BUILT_YET;
}

void ShopLayer::switchClassesAndScrollClassList(int, int)
{
    NOT_BUILT_YET;
}

void ShopLayer::switchTab(int, int)
{
    NOT_BUILT_YET;
}

void ShopLayer::switchType(int)
{
    NOT_BUILT_YET;
}

void ShopLayer::refreshView()
{
    NOT_BUILT_YET;
}

void ShopLayer::resetIndicator()
{
    NOT_BUILT_YET;
}

void ShopLayer::onScrollViewDidScroll()
{
    NOT_BUILT_YET;
}

void ShopLayer::showArrow(ShopCell*)
{
    NOT_BUILT_YET;
}

void ShopLayer::setEmptyTip(const std::string&)
{
    NOT_BUILT_YET;
}

void ShopLayer::checkToTurnCell(engine::Touch*)
{
    NOT_BUILT_YET;
}

void ShopLayer::scrollViewDidScroll(engine::ScrollView*)
{
    NOT_BUILT_YET;
}

void ShopLayer::scrollViewAnimatedScrollEnd(engine::ScrollView*)
{
    NOT_BUILT_YET;
}

void ShopLayer::tableViewDidEndMoving(engine::TableView*)
{
    NOT_BUILT_YET;
}

void ShopLayer::tableCellTouched(engine::TableView*, engine::TableViewCell*)
{
    NOT_BUILT_YET;
}

// Returns a default-constructed Size and ignores the table, as does the per-index version below,
// so both answer alike for every row.
engine::Size ShopLayer::cellSizeForTable(engine::TableView*)
{
    NOT_BUILT_YET;
    return {};
}

engine::Size ShopLayer::tableCellSizeForIndex(engine::TableView*, unsigned int)
{
    NOT_BUILT_YET;
    return {};
}

// Null for every index. This fits numberOfCellsInTableView, which reports no rows; the two have to
// change together, since a count above zero makes a table ask for cells.
engine::TableViewCell* ShopLayer::tableCellAtIndex(engine::TableView*, unsigned int)
{
    NOT_BUILT_YET;
    return nullptr;
}

// Zero rows for whichever table asks, so one that goes by this count has no index to pass to
// tableCellAtIndex.
unsigned int ShopLayer::numberOfCellsInTableView(engine::TableView*)
{
    NOT_BUILT_YET;
    return 0;
}

void ShopLayer::tableViewTouchBegan(const engine::Point&)
{
    NOT_BUILT_YET;
}

void ShopLayer::tableViewTouchEnd(const engine::Point&)
{
    NOT_BUILT_YET;
}

void ShopLayer::initClassesNames()
{
    NOT_BUILT_YET;
}

bool ShopLayer::initTypeView()
{
    NOT_BUILT_YET;
    return false;
}

bool ShopLayer::initItemListView()
{
    NOT_BUILT_YET;
    return false;
}

void ShopLayer::initCheckBox()
{
    NOT_BUILT_YET;
}

// The three string pointers and the number are references that stay unassigned, so a caller sees
// its own earlier values after the call.
void ShopLayer::getTabNumAndKeyAtIndex(int, const char*&, const char*&, const char*&, int&)
{
    NOT_BUILT_YET;
}

void ShopLayer::addUnlockItemsTip()
{
    NOT_BUILT_YET;
}

void ShopLayer::resetTab(int)
{
    NOT_BUILT_YET;
}

void ShopLayer::setTabButton(int, const char*, bool)
{
    NOT_BUILT_YET;
}

int ShopLayer::getClassIndexOffset()
{
    NOT_BUILT_YET;
    return 0;
}

int ShopLayer::getClassesIndexByIndex(int)
{
    NOT_BUILT_YET;
    return 0;
}

// The integer 0 converts to 0.0f, the same offset for each index.
float ShopLayer::getClassOffsetParam(int)
{
    NOT_BUILT_YET;
    return 0;
}

void ShopLayer::retrieveData(int, int)
{
    NOT_BUILT_YET;
}

void ShopLayer::setItemViewList()
{
    NOT_BUILT_YET;
}

// Null, not an empty array, for every type name; a caller has to test the pointer before it counts
// or walks the entries.
engine::Array* ShopLayer::getShopDataByType(const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

void ShopLayer::filterData(const char*)
{
    NOT_BUILT_YET;
}

bool ShopLayer::canBuyContinue(ShopData*)
{
    NOT_BUILT_YET;
    return false;
}

bool ShopLayer::hasBought(ShopData*)
{
    NOT_BUILT_YET;
    return false;
}

bool ShopLayer::isUnlocked(ShopData*)
{
    NOT_BUILT_YET;
    return false;
}

// As an ordering, false for every pair means that all items are equivalent: comparing a with b and
// b with a both give false. That is a valid strict weak ordering, under which a stable sort keeps
// the existing order while std::sort promises none. Any real comparison has to keep returning
// false for an item against itself.
bool ShopLayer::sortShopData(ShopData*, ShopData*)
{
    NOT_BUILT_YET;
    return false;
}

void ShopLayer::resortFlagsByLanguages()
{
    NOT_BUILT_YET;
}

engine::Size ShopLayer::getListViewSize()
{
    NOT_BUILT_YET;
    return {};
}

int ShopLayer::calculateStartPosHeightOfItemView()
{
    NOT_BUILT_YET;
    return 0;
}

void ShopLayer::addIndicator()
{
    NOT_BUILT_YET;
}

void ShopLayer::updateListOffset()
{
    NOT_BUILT_YET;
}
