/*
 * Temporary-area strip of the map editor panel, including the callbacks that feed a table view.
 * The bodies hold only the NOT_BUILT_YET marker, with an empty result where one is due. The table
 * callbacks agree with each other: a count of zero goes with a null cell.
 */
#include "Game/Map/Editor/MapEditPanel.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

void MapEditPanel::showTemporyArea(int)
{
    NOT_BUILT_YET;
}

void MapEditPanel::hideTemporyArea()
{
    NOT_BUILT_YET;
}

void MapEditPanel::initTemporyTypeView(int)
{
    NOT_BUILT_YET;
}

void MapEditPanel::setTemporyTypeSelected(int, bool)
{
    NOT_BUILT_YET;
}

void MapEditPanel::refreshTemporyUI()
{
    NOT_BUILT_YET;
}

void MapEditPanel::updateTemporySelect(int)
{
    NOT_BUILT_YET;
}

// The touch is never examined, so false comes back wherever it lies.
bool MapEditPanel::onTouchTemporyArea(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

void MapEditPanel::addImageToTempCell(const char*, int)
{
    NOT_BUILT_YET;
}

void MapEditPanel::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

// Null on each call; test the result before adding children to it.
engine::Node* MapEditPanel::getNewTempCell()
{
    NOT_BUILT_YET;
    return nullptr;
}

void MapEditPanel::playTouchGuideAnimation()
{
    NOT_BUILT_YET;
}

// Returned by value, so this file needs the full definition of engine::Size, which is why
// Geometry.h is included.
engine::Size MapEditPanel::cellSizeForTable(engine::TableView*)
{
    NOT_BUILT_YET;
    return {};
}

// A null cell fits only because numberOfCellsInTableView reports 0. With a count of 4, a cocos2d-x
// table would ask for indexes 0 to 3 and need a real cell for each visible one.
engine::TableViewCell* MapEditPanel::tableCellAtIndex(engine::TableView*, unsigned int)
{
    NOT_BUILT_YET;
    return nullptr;
}

// The result is unsigned, so a count worked out by subtraction must not go below zero: 0 - 1 would
// wrap to a huge number of cells.
unsigned int MapEditPanel::numberOfCellsInTableView(engine::TableView*)
{
    NOT_BUILT_YET;
    return 0;
}

void MapEditPanel::tableCellTouched(engine::TableView*, engine::TableViewCell*)
{
    NOT_BUILT_YET;
}

void MapEditPanel::scrollViewDidEndMoving(engine::ScrollView*)
{
    NOT_BUILT_YET;
}
