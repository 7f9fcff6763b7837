/*
 * Implements the panel that goes with road editing: its items, labels, side menus and touches.
 * init(), onEnter() and onExit() go on to the base Node, while the other members end at or after
 * the NOT_BUILT_YET marker with null, false, zero or nothing.
 */
#include "Game/Map/Roads/HUDRoadsEditPanel.h"

#include "Engine/Platform/NotBuiltYet.h"

HUDRoadsEditPanel* HUDRoadsEditPanel::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

HUDRoadsEditPanel::HUDRoadsEditPanel()
{
    NOT_BUILT_YET;
}

HUDRoadsEditPanel::~HUDRoadsEditPanel() = default;

// The base's result is returned as it is, so a failure there reaches the caller.
bool HUDRoadsEditPanel::init()
{
    NOT_BUILT_YET;
    return Node::init();
}

void HUDRoadsEditPanel::setItemChecked(int)
{
    NOT_BUILT_YET;
}

void HUDRoadsEditPanel::updateLabelNumber(int)
{
    NOT_BUILT_YET;
}

void HUDRoadsEditPanel::setItemUnlockStatus(int, bool)
{
    NOT_BUILT_YET;
}

void HUDRoadsEditPanel::exitAndReturnToRoadsEditMainUI()
{
    NOT_BUILT_YET;
}

void HUDRoadsEditPanel::removeInfoNode()
{
    NOT_BUILT_YET;
}

void HUDRoadsEditPanel::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

void HUDRoadsEditPanel::onEnter()
{
    NOT_BUILT_YET;
    Node::onEnter();
}

// Mirrors onEnter(), so the base sees both ends of the panel's time in the scene.
void HUDRoadsEditPanel::onExit()
{
    NOT_BUILT_YET;
    Node::onExit();
}

bool HUDRoadsEditPanel::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void HUDRoadsEditPanel::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void HUDRoadsEditPanel::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void HUDRoadsEditPanel::scrollViewDidScroll(engine::ScrollView*)
{
    NOT_BUILT_YET;
}

// Test for null before adding the result to a parent.
engine::Node* HUDRoadsEditPanel::createItemPanel(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

void HUDRoadsEditPanel::setItemIcon(int, const char*)
{
    NOT_BUILT_YET;
}

// The answer is 0 for any touch.
int HUDRoadsEditPanel::getTouchedItemId(engine::Touch*)
{
    NOT_BUILT_YET;
    return 0;
}

void HUDRoadsEditPanel::addLeftRightButton()
{
    NOT_BUILT_YET;
}

void HUDRoadsEditPanel::setLeftMenuVisible(bool)
{
    NOT_BUILT_YET;
}

void HUDRoadsEditPanel::setRightMenuVisible(bool)
{
    NOT_BUILT_YET;
}

void HUDRoadsEditPanel::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}
