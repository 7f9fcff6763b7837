/*
 * Defines the sprinkler panel on top of CBaseLayer. Entering, leaving and closing each end in the
 * base version, so the layer's own handling still takes place, while the back button answers false
 * without calling close().
 */
#include "Game/MapObject/Sprinklers/AddSprinklerUI.h"

#include "Engine/Platform/NotBuiltYet.h"

AddSprinklerUI::AddSprinklerUI(AreaBase*)
{
    NOT_BUILT_YET;
}

AddSprinklerUI::~AddSprinklerUI() = default;

void AddSprinklerUI::menuCallBack(engine::Object*)
{
    NOT_BUILT_YET;
}

void AddSprinklerUI::initLabel()
{
    NOT_BUILT_YET;
}

void AddSprinklerUI::askFriend(int)
{
    NOT_BUILT_YET;
}

void AddSprinklerUI::onEnter()
{
    NOT_BUILT_YET;
    CBaseLayer::onEnter();
}

void AddSprinklerUI::onExit()
{
    NOT_BUILT_YET;
    CBaseLayer::onExit();
}

void AddSprinklerUI::close()
{
    NOT_BUILT_YET;
    CBaseLayer::close();
}

bool AddSprinklerUI::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

void AddSprinklerUI::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}
