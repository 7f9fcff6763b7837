/*
 * Provides four ways to construct the switch, a static factory, and its state, menu and touch
 * methods. No constructor lists a base initialiser, so engine::Layer is default-constructed in
 * each. The factory and getMenuItem give null, and the queries give false.
 */
#include "Game/GiftBoxLayers/CCheckBox.h"

#include "Engine/Platform/NotBuiltYet.h"

CCheckBox::CCheckBox(engine::Object*, const engine::MenuHandler&, bool)
{
    NOT_BUILT_YET;
}

CCheckBox::CCheckBox(const char*, const char*, const char*, engine::Object*, const engine::MenuHandler&, bool,
                     engine::Node*, engine::Node*)
{
    NOT_BUILT_YET;
}

CCheckBox::CCheckBox(const char*, const char*, engine::Object*, const engine::MenuHandler&, bool, engine::Node*,
                     engine::Node*)
{
    NOT_BUILT_YET;
}

CCheckBox::CCheckBox(const char*, const char*, int, bool)
{
    NOT_BUILT_YET;
}

// Takes the same four arguments as the script constructor, but the caller gets a pointer that must
// be tested for null.
CCheckBox* CCheckBox::create(const char*, const char*, int, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

// The answer is false whatever was last passed to setChecked, since no state is read here.
bool CCheckBox::isChecked()
{
    NOT_BUILT_YET;
    return false;
}

void CCheckBox::switchState()
{
    NOT_BUILT_YET;
}

void CCheckBox::setChecked(bool)
{
    NOT_BUILT_YET;
}

engine::MenuItemToggle* CCheckBox::getMenuItem()
{
    NOT_BUILT_YET;
    return nullptr;
}

void CCheckBox::onCheckChanged(engine::Object*)
{
    NOT_BUILT_YET;
}

void CCheckBox::onEnter()
{
    NOT_BUILT_YET;
}

void CCheckBox::onExit()
{
    NOT_BUILT_YET;
}

// By the cocos2d convention these names follow, false declines the touch, so no move or end call
// follows for it.
bool CCheckBox::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CCheckBox::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CCheckBox::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}
