/*
 * Covers a message's row: creation, look, buttons and the answer to an alert. The methods that
 * accept or refuse live in MessageCellAnswers.cpp and belong to the same class.
 */
#include "Game/Message/MessageCell.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

MessageCell* MessageCell::create(MessageData*)
{
    NOT_BUILT_YET;
    return nullptr;
}

MessageCell::~MessageCell() = default;

engine::Size MessageCell::getCCBSize()
{
    NOT_BUILT_YET;
    return {};
}

void MessageCell::setSelected(bool)
{
    NOT_BUILT_YET;
}

void MessageCell::showCloseWhenAcceptedGift()
{
    NOT_BUILT_YET;
}

// Null has to be expected, since a row need not stand for a system message.
SysMsgData* MessageCell::getSystemMessageData() const
{
    NOT_BUILT_YET;
    return nullptr;
}

// The result goes through the caller's string, not a return value.
void MessageCell::getFriendNameList(std::string&)
{
    NOT_BUILT_YET;
}

void MessageCell::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

void MessageCell::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

bool MessageCell::init(MessageData*)
{
    NOT_BUILT_YET;
    return false;
}

void MessageCell::removeCell(float)
{
    NOT_BUILT_YET;
}

void MessageCell::_setMsgLabelString(const char*)
{
    NOT_BUILT_YET;
}

void MessageCell::_removeButtons()
{
    NOT_BUILT_YET;
}

std::string getLocalNameStr(const std::string&, int)
{
    NOT_BUILT_YET;
    return {};
}
