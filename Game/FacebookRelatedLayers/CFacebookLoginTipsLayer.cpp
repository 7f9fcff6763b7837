/*
 * Defines the login tips panel with the same hooks as the reminder panel: layout members, menu
 * selectors and finished animations. Apart from the defaulted destructor, each body runs the
 * NOT_BUILT_YET marker, and those with a result return null, false or an empty handler.
 */
#include "Game/FacebookRelatedLayers/CFacebookLoginTipsLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

CFacebookLoginTipsLayer* CFacebookLoginTipsLayer::create()
{
    NOT_BUILT_YET;
    // Null on each call, so the caller has to test the result before use.
    return nullptr;
}

CFacebookLoginTipsLayer::CFacebookLoginTipsLayer()
{
    NOT_BUILT_YET;
}

CFacebookLoginTipsLayer::~CFacebookLoginTipsLayer() = default;

bool CFacebookLoginTipsLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void CFacebookLoginTipsLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CFacebookLoginTipsLayer::onExit()
{
    NOT_BUILT_YET;
}

void CFacebookLoginTipsLayer::onMenuItemClose(engine::Object*)
{
    NOT_BUILT_YET;
}

void CFacebookLoginTipsLayer::close()
{
    NOT_BUILT_YET;
}

bool CFacebookLoginTipsLayer::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    // The node is not stored, and false is returned for each name.
    return false;
}

engine::MenuHandler CFacebookLoginTipsLayer::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

void CFacebookLoginTipsLayer::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void CFacebookLoginTipsLayer::onMenuItemConnect(engine::Object*)
{
    NOT_BUILT_YET;
}

void CFacebookLoginTipsLayer::initTitle()
{
    NOT_BUILT_YET;
}

void CFacebookLoginTipsLayer::initTips()
{
    NOT_BUILT_YET;
}

void CFacebookLoginTipsLayer::initMenu()
{
    NOT_BUILT_YET;
}

void CFacebookLoginTipsLayer::setMenuPriority(float)
{
    NOT_BUILT_YET;
}
