/*
 * Defines the warning panel and its cells. The table callbacks agree on an empty table: 0 cells, a
 * value-initialised size and no cell object. Both create() functions return nullptr, and init() is
 * the one method that passes work on to Node.
 */
#include "Game/Map/Roads/RoadsEditWarningUI.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

void RoadsEditWarningUI::addWarningType(RoadsWarningType)
{
    NOT_BUILT_YET;
}

void RoadsEditWarningUI::removeWarningType(RoadsWarningType)
{
    NOT_BUILT_YET;
}

// The result is nullptr, so a caller has to test it before adding the panel to a parent.
RoadsEditWarningUI* RoadsEditWarningUI::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool RoadsEditWarningUI::init()
{
    NOT_BUILT_YET;
    // Named with Node:: because a plain init() would call this method again without end. The base
    // result is returned unchanged, so a failure in Node reaches the caller.
    return Node::init();
}

void RoadsEditWarningUI::closePanel()
{
    NOT_BUILT_YET;
}

engine::Node* RoadsEditWarningUI::cloneEmptyNode()
{
    NOT_BUILT_YET;
    return nullptr;
}

void RoadsEditWarningUI::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

unsigned int RoadsEditWarningUI::numberOfCellsInTableView(engine::TableView*)
{
    NOT_BUILT_YET;
    return 0;
}

engine::Size RoadsEditWarningUI::cellSizeForTable(engine::TableView*)
{
    NOT_BUILT_YET;
    return {};
}

// Returns nullptr for every index, which fits a count of 0: with no cells, no index is valid.
engine::TableViewCell* RoadsEditWarningUI::tableCellAtIndex(engine::TableView*, unsigned int)
{
    NOT_BUILT_YET;
    return nullptr;
}

void RoadsEditWarningUI::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

WarningMsgCell* WarningMsgCell::create(RoadsWarningType, RoadsEditWarningUI*)
{
    NOT_BUILT_YET;
    return nullptr;
}

// Returns false; create() above does not call it.
bool WarningMsgCell::initCell()
{
    NOT_BUILT_YET;
    return false;
}

void WarningMsgCell::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}
