/*
 * Covers the message window: its creation, tabs, tables, closing and the nodes that rows are
 * cloned from. It serves as the table's data source and as the target to which a CocosBuilder
 * layout binds its handlers and variables. The filling of the rows and the handling of gifts are
 * in MessageLayerRows.cpp. Bodies reach NOT_BUILT_YET and return a neutral value where one is due.
 */
#include "Game/Message/MessageLayer.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Message/MessageData.h"

MessageLayer* MessageLayer::create(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

MessageLayer::~MessageLayer() = default;

// Null means that no layer is saved, so test it before use.
MessageLayer* MessageLayer::getSavedMessageLayer()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool MessageLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

engine::Size MessageLayer::cellSizeForTable(engine::TableView*)
{
    NOT_BUILT_YET;
    return {};
}

engine::TableViewCell* MessageLayer::tableCellAtIndex(engine::TableView*, unsigned int)
{
    NOT_BUILT_YET;
    return nullptr;
}

// The table takes this count first and asks for cells below it, so it must match the list of
// messages.
unsigned int MessageLayer::numberOfCellsInTableView(engine::TableView*)
{
    NOT_BUILT_YET;
    return 0;
}

void MessageLayer::tableCellTouched(engine::TableView*, engine::TableViewCell*)
{
    NOT_BUILT_YET;
}

// An empty handler stands for a selector that is not resolved here.
engine::MenuHandler MessageLayer::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

engine::ControlHandler MessageLayer::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

// False tells the layout reader that this object did not take the node as a member.
bool MessageLayer::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

void MessageLayer::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void MessageLayer::onEnter()
{
    NOT_BUILT_YET;
}

void MessageLayer::onExit()
{
    NOT_BUILT_YET;
}

SysMessageLayer* MessageLayer::getSystemMessageLayer() const
{
    NOT_BUILT_YET;
    return nullptr;
}

void MessageLayer::setShowInQueue(bool)
{
    NOT_BUILT_YET;
}

void MessageLayer::switchMainTab(int)
{
    NOT_BUILT_YET;
}

void MessageLayer::switchToSysMessageLayer(bool)
{
    NOT_BUILT_YET;
}

void MessageLayer::switchToAnnoucementLayer(bool)
{
    NOT_BUILT_YET;
}

void MessageLayer::setUnReadDotNumber(int, int)
{
    NOT_BUILT_YET;
}

void MessageLayer::menuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}

void MessageLayer::closeHelp(engine::Object*)
{
    NOT_BUILT_YET;
}

// The result tells whether the window closes, which internalClose does not report.
bool MessageLayer::tryClose(TypeMessage)
{
    NOT_BUILT_YET;
    return false;
}

void MessageLayer::internalClose()
{
    NOT_BUILT_YET;
}

void MessageLayer::showAlertGotoGiftBox()
{
    NOT_BUILT_YET;
}

engine::Size MessageLayer::getSysMsgTableViewContainerSize()
{
    NOT_BUILT_YET;
    return {};
}

engine::Size MessageLayer::getAnnTableViewSize()
{
    NOT_BUILT_YET;
    return {};
}

// Each of the clone methods may give null, so a row must check its node before filling it.
engine::Node* MessageLayer::cloneMessageNormalCellNode()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Node* MessageLayer::cloneFaceBookCellNode()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Node* MessageLayer::cloneEmptyNode()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Node* MessageLayer::cloneSysMsgCell()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Node* MessageLayer::cloneSysMsgPanel()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Node* MessageLayer::cloneSysMsgPanelBg()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Node* MessageLayer::getAnnCellTempNode()
{
    NOT_BUILT_YET;
    return nullptr;
}

// A failure here has to reach the caller of create as null, since nothing else reports it.
bool MessageLayer::init(int)
{
    NOT_BUILT_YET;
    return false;
}

void MessageLayer::initMenuItems()
{
    NOT_BUILT_YET;
}
