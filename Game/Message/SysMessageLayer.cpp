/*
 * Defines the system message layer's table, scroll, touch, scene and button members. Apart from
 * the defaulted destructor, each body runs NOT_BUILT_YET, then returns a neutral value where one
 * is due: null, false, zero or an empty size. The bodies do not call one another, read their
 * arguments or change any state of the layer.
 */
#include "Game/Message/SysMessageLayer.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

SysMessageLayer* SysMessageLayer::create(MessageLayer*)
{
    NOT_BUILT_YET;
    // The caller gets null and not a layer, so the result needs a check before it is added to a
    // scene.
    return nullptr;
}

SysMessageLayer::~SysMessageLayer() = default;

bool SysMessageLayer::init(MessageLayer*)
{
    NOT_BUILT_YET;
    return false;
}

engine::Size SysMessageLayer::cellSizeForTable(engine::TableView*)
{
    NOT_BUILT_YET;
    // Empty braces value-initialise the size, so the return does not depend on which fields
    // engine::Size has.
    return {};
}

engine::TableViewCell* SysMessageLayer::tableCellAtIndex(engine::TableView*, unsigned int)
{
    NOT_BUILT_YET;
    // Null fits the row count of zero below: with no rows there is no index to ask a cell for.
    return nullptr;
}

unsigned int SysMessageLayer::numberOfCellsInTableView(engine::TableView*)
{
    NOT_BUILT_YET;
    return 0;
}

void SysMessageLayer::tableCellTouched(engine::TableView*, engine::TableViewCell*)
{
    NOT_BUILT_YET;
}

void SysMessageLayer::scrollViewDidScroll(engine::ScrollView*)
{
    NOT_BUILT_YET;
}

bool SysMessageLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void SysMessageLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void SysMessageLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void SysMessageLayer::onEnter()
{
    NOT_BUILT_YET;
}

void SysMessageLayer::onExit()
{
    NOT_BUILT_YET;
}

void SysMessageLayer::setVisible(bool)
{
    NOT_BUILT_YET;
}

void SysMessageLayer::reloadSystemMessages()
{
    NOT_BUILT_YET;
}

void SysMessageLayer::showMessageContent(MessageCell*)
{
    NOT_BUILT_YET;
}

bool SysMessageLayer::hasUnReadMessage()
{
    NOT_BUILT_YET;
    // False agrees with an empty table: without rows there is nothing unread.
    return false;
}

MessageCell* SysMessageLayer::getCurrentSelect()
{
    NOT_BUILT_YET;
    // Null stands for no selection. It may be passed on to showMessageContent, which is declared
    // to accept null.
    return nullptr;
}

void SysMessageLayer::acceptGifts(const engine::Point&)
{
    NOT_BUILT_YET;
}

void SysMessageLayer::removeMsgCell(MessageCell*)
{
    NOT_BUILT_YET;
}

void SysMessageLayer::sysMsgFinished(const std::string&)
{
    NOT_BUILT_YET;
}

void SysMessageLayer::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

void SysMessageLayer::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void SysMessageLayer::setAcceptButtonVisible(bool)
{
    NOT_BUILT_YET;
}

void SysMessageLayer::setHelpshiftButtonVisible(bool)
{
    NOT_BUILT_YET;
}

void SysMessageLayer::setRightArrowVisible(bool)
{
    NOT_BUILT_YET;
}

void SysMessageLayer::setLeftArrowVisible(bool)
{
    NOT_BUILT_YET;
}

void SysMessageLayer::setMenuItemVisible(bool, int)
{
    NOT_BUILT_YET;
}

void SysMessageLayer::setGiftIcon(engine::Sprite*, engine::Node*, bool)
{
    NOT_BUILT_YET;
}

void SysMessageLayer::addTickToIcon(engine::Node*)
{
    NOT_BUILT_YET;
}

void SysMessageLayer::addTickForAllIcons()
{
    NOT_BUILT_YET;
}

int SysMessageLayer::getTouchedGiftItemId(float, float)
{
    NOT_BUILT_YET;
    // Zero is the value the header reserves for no reward at the point, so a caller must not use
    // it as an item tag.
    return 0;
}
