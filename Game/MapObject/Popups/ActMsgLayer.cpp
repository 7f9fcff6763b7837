/*
 * Provides a panel for messages on top of CPanel. Setup and the enter and exit calls end in the
 * base panel, while messages, menu and the OK button are handled by its own methods.
 */
#include "Game/MapObject/Popups/ActMsgLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

ActMsgLayer* ActMsgLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool ActMsgLayer::init()
{
    NOT_BUILT_YET;
    // Success is decided by the base panel, whose result is returned as it is.
    return CPanel::init();
}

void ActMsgLayer::onEnter()
{
    NOT_BUILT_YET;
    CPanel::onEnter();
}

void ActMsgLayer::onExit()
{
    NOT_BUILT_YET;
    CPanel::onExit();
}

// Tells the caller through the bool whether the message was taken, so the result should not be
// ignored.
bool ActMsgLayer::addMsg(const std::string&)
{
    NOT_BUILT_YET;
    return false;
}

bool ActMsgLayer::initMenu()
{
    NOT_BUILT_YET;
    return false;
}

void ActMsgLayer::onOKClicked(engine::Object*)
{
    NOT_BUILT_YET;
}
