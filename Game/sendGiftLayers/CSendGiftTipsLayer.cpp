/*
 * Defines a layer with its life cycle, scroll callbacks, lookups by name and a row of set-up steps
 * for mask, panel, icons, scroll view, title and menu. The set-up steps have a bool result, which
 * lets a caller stop at the first that fails; here they all return false, and init() calls none of
 * them.
 */
#include "Game/sendGiftLayers/CSendGiftTipsLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

CSendGiftTipsLayer::CSendGiftTipsLayer()
{
    NOT_BUILT_YET;
}

CSendGiftTipsLayer::~CSendGiftTipsLayer() = default;

// Returns null, so the result needs a check before it is shown.
CSendGiftTipsLayer* CSendGiftTipsLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CSendGiftTipsLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void CSendGiftTipsLayer::close()
{
    NOT_BUILT_YET;
}

bool CSendGiftTipsLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

void CSendGiftTipsLayer::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

bool CSendGiftTipsLayer::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

// Menu items and controls are resolved apart because their handler types differ; both lookups
// yield a value-initialized handler.
engine::MenuHandler CSendGiftTipsLayer::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

engine::ControlHandler CSendGiftTipsLayer::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

void CSendGiftTipsLayer::scrollViewDidScroll(engine::ScrollView*)
{
    NOT_BUILT_YET;
}

void CSendGiftTipsLayer::scrollViewDidZoom(engine::ScrollView*)
{
    NOT_BUILT_YET;
}

void CSendGiftTipsLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CSendGiftTipsLayer::onExit()
{
    NOT_BUILT_YET;
}

std::string CSendGiftTipsLayer::getTitleStr()
{
    NOT_BUILT_YET;
    return {};
}

// Returned by value, so the caller owns the text and may keep it after the layer is gone.
std::string CSendGiftTipsLayer::getTipsStr(int)
{
    NOT_BUILT_YET;
    return {};
}

void CSendGiftTipsLayer::onMenuClose(engine::Object*)
{
    NOT_BUILT_YET;
}

bool CSendGiftTipsLayer::addMask()
{
    NOT_BUILT_YET;
    return false;
}

bool CSendGiftTipsLayer::loadPanel()
{
    NOT_BUILT_YET;
    return false;
}

bool CSendGiftTipsLayer::initTipIcons()
{
    NOT_BUILT_YET;
    return false;
}

bool CSendGiftTipsLayer::initScrollView()
{
    NOT_BUILT_YET;
    return false;
}

bool CSendGiftTipsLayer::initTitle()
{
    NOT_BUILT_YET;
    return false;
}

bool CSendGiftTipsLayer::initMenu()
{
    NOT_BUILT_YET;
    return false;
}
