/*
 * Main panel of the map editor: its lifetime, touch handling, layout-file binding and function
 * buttons. Apart from the defaulted destructor, the bodies hold only the NOT_BUILT_YET marker, and
 * those with a result add a fixed empty one. No button state is recorded here, so the order in
 * which the button methods are called makes no difference to them.
 */
#include "Game/Map/Editor/MapEditPanel.h"

#include "Engine/Platform/NotBuiltYet.h"

// The flag isn't passed on to the constructor and the result is null either way, so check it
// before use.
MapEditPanel* MapEditPanel::create(bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

MapEditPanel::MapEditPanel(bool)
{
    NOT_BUILT_YET;
}

// Kept out of the header so that member types have to be complete only where this file is
// compiled.
MapEditPanel::~MapEditPanel() = default;

bool MapEditPanel::init()
{
    NOT_BUILT_YET;
    return false;
}

void MapEditPanel::onEnter()
{
    NOT_BUILT_YET;
}

void MapEditPanel::onExit()
{
    NOT_BUILT_YET;
}

// With false, a cocos2d-x targeted handler isn't given the moved and ended calls that belong to
// this touch.
bool MapEditPanel::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void MapEditPanel::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void MapEditPanel::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

bool MapEditPanel::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

void MapEditPanel::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

// This resolver and the control one return empty handlers whatever the name, so an item looked up
// through them has nothing to call.
engine::MenuHandler MapEditPanel::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

engine::ControlHandler MapEditPanel::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

// The node isn't retained or stored. False reports the name as not taken.
bool MapEditPanel::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

void MapEditPanel::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void MapEditPanel::fadeToExit()
{
    NOT_BUILT_YET;
}

void MapEditPanel::removeThis()
{
    NOT_BUILT_YET;
}

void MapEditPanel::hideSkillPlayer(float)
{
    NOT_BUILT_YET;
}

void MapEditPanel::initControllButtons()
{
    NOT_BUILT_YET;
}

void MapEditPanel::showControllButtons()
{
    NOT_BUILT_YET;
}

void MapEditPanel::hideControllButtons()
{
    NOT_BUILT_YET;
}

void MapEditPanel::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

void MapEditPanel::mainPanelMenuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}

// Caption and setter arguments come in a different order from the two methods below: here the int
// stands before the bool, there after it. As int and bool convert to each other silently, a
// swapped call still compiles.
void MapEditPanel::setMainButtonCaption(const char*, int, bool)
{
    NOT_BUILT_YET;
}

void MapEditPanel::setMainButtonEnabled(bool, int)
{
    NOT_BUILT_YET;
}

void MapEditPanel::setMainButtonVisible(bool, int)
{
    NOT_BUILT_YET;
}

void MapEditPanel::resetButtons()
{
    NOT_BUILT_YET;
}

void MapEditPanel::disableFunctionButtons()
{
    NOT_BUILT_YET;
}

// Gives 0 for any point, and 0 has no special mark as "no button", so a caller can't tell a miss
// from a button numbered 0.
int MapEditPanel::getTouchedButtonId(const engine::Point&)
{
    NOT_BUILT_YET;
    return 0;
}

void MapEditPanel::onTouchedButtonBegin(const engine::Point&)
{
    NOT_BUILT_YET;
}

void MapEditPanel::onTouchedButtonEnd()
{
    NOT_BUILT_YET;
}

void MapEditPanel::showButtonOption(int)
{
    NOT_BUILT_YET;
}

void MapEditPanel::hideButtonOption(int)
{
    NOT_BUILT_YET;
}
