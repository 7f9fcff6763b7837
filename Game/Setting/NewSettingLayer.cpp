/*
 * Defines the main setting layer: its tabs, counters, cache and language members, and the look-ups
 * that tie a layout to its handlers. Apart from the defaulted destructor each member runs
 * NOT_BUILT_YET. Those with a result then return null, false or an empty handler.
 */
#include "Game/Setting/NewSettingLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

void NewSettingLayer::showPlatformPanel()
{
    NOT_BUILT_YET;
}

// Gives null, so callers need a test before they show the layer.
NewSettingLayer* NewSettingLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

NewSettingLayer::~NewSettingLayer() = default;

bool NewSettingLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void NewSettingLayer::onSwitchTab(int)
{
    NOT_BUILT_YET;
}

void NewSettingLayer::hideCommunity(bool)
{
    NOT_BUILT_YET;
}

void NewSettingLayer::updateVisitRewardUnReadPot()
{
    NOT_BUILT_YET;
}

void NewSettingLayer::updateHelpMsgCount()
{
    NOT_BUILT_YET;
}

void NewSettingLayer::setLangCallback(const std::string&)
{
    NOT_BUILT_YET;
}

void NewSettingLayer::cleanCache()
{
    NOT_BUILT_YET;
}

void NewSettingLayer::onEnter()
{
    NOT_BUILT_YET;
}

void NewSettingLayer::onExit()
{
    NOT_BUILT_YET;
}

void NewSettingLayer::close()
{
    NOT_BUILT_YET;
}

// Gives false for every name and stores none of the nodes it is offered.
bool NewSettingLayer::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

// Gives a default handler whatever the selector name, as onResolveCCBCCControlSelector does for
// controls.
engine::MenuHandler NewSettingLayer::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

engine::ControlHandler NewSettingLayer::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

void NewSettingLayer::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void NewSettingLayer::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}
