/*
 * Implements a tip node whose create() answers null.
 */
#include "Game/Map/Roads/HUDRoadsPopTip.h"

#include "Engine/Platform/NotBuiltYet.h"

HUDRoadsPopTip* HUDRoadsPopTip::create(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

// Answers false without asking the base, unlike onEnter() and onExit(), which do go on to Node.
bool HUDRoadsPopTip::init(int)
{
    NOT_BUILT_YET;
    return false;
}

void HUDRoadsPopTip::onEnter()
{
    NOT_BUILT_YET;
    Node::onEnter();
}

void HUDRoadsPopTip::onExit()
{
    NOT_BUILT_YET;
    Node::onExit();
}

bool HUDRoadsPopTip::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}
