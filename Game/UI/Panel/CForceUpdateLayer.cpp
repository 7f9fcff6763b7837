/*
 * Gives the update panel's members their bodies, each passing through NOT_BUILT_YET before it
 * hands back an empty answer. Callers get null from create(), false from init() and shouldShow(),
 * and an empty handler for a menu item, so they must check create() before they use the panel.
 */
#include "Game/UI/Panel/CForceUpdateLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

CForceUpdateLayer* CForceUpdateLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

CForceUpdateLayer::CForceUpdateLayer()
{
    NOT_BUILT_YET;
}

CForceUpdateLayer::~CForceUpdateLayer() = default;

bool CForceUpdateLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

bool CForceUpdateLayer::shouldShow()
{
    NOT_BUILT_YET;
    return false;
}

void CForceUpdateLayer::onExit()
{
    NOT_BUILT_YET;
}

bool CForceUpdateLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

engine::MenuHandler CForceUpdateLayer::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

bool CForceUpdateLayer::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

void CForceUpdateLayer::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}
