/*
 * Defines the login reminder panel, including its hooks for layout members, menu selectors and
 * finished animations. Apart from the defaulted destructor, each body runs the NOT_BUILT_YET
 * marker, and those with a result return null, false or an empty handler.
 */
#include "Game/FacebookRelatedLayers/CFacebookLoginReminderLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

CFacebookLoginReminderLayer* CFacebookLoginReminderLayer::create()
{
    NOT_BUILT_YET;
    // No panel is made, so the caller has to test the result before adding it to a scene.
    return nullptr;
}

CFacebookLoginReminderLayer::CFacebookLoginReminderLayer()
{
    NOT_BUILT_YET;
}

CFacebookLoginReminderLayer::~CFacebookLoginReminderLayer() = default;

bool CFacebookLoginReminderLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void CFacebookLoginReminderLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CFacebookLoginReminderLayer::onExit()
{
    NOT_BUILT_YET;
}

void CFacebookLoginReminderLayer::onMenuItemClose(engine::Object*)
{
    NOT_BUILT_YET;
}

void CFacebookLoginReminderLayer::close()
{
    NOT_BUILT_YET;
}

bool CFacebookLoginReminderLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

bool CFacebookLoginReminderLayer::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    // False for each name, so no node from a layout is taken over here.
    return false;
}

engine::MenuHandler CFacebookLoginReminderLayer::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    // An empty handler for each selector, whichever target or name is asked for.
    return {};
}

void CFacebookLoginReminderLayer::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void CFacebookLoginReminderLayer::onMenuItemConnect(engine::Object*)
{
    NOT_BUILT_YET;
}

void CFacebookLoginReminderLayer::onMenuItemTips(engine::Object*)
{
    NOT_BUILT_YET;
}

void CFacebookLoginReminderLayer::initTitle()
{
    NOT_BUILT_YET;
}

void CFacebookLoginReminderLayer::initDescription()
{
    NOT_BUILT_YET;
}

void CFacebookLoginReminderLayer::initMenu()
{
    NOT_BUILT_YET;
}

void CFacebookLoginReminderLayer::setMenuPriority(float)
{
    NOT_BUILT_YET;
}
