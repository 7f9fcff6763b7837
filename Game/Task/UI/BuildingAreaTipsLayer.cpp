/*
 * Defines the methods of a layer that is its own animation delegate and layout resolver. The
 * bodies hold the NOT_BUILT_YET marker, and those with a result end in null, false or an empty
 * handler.
 */
#include "Game/Task/UI/BuildingAreaTipsLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

// Null is the only result, so callers have to test it before they add the layer anywhere.
BuildingAreaTipsLayer* BuildingAreaTipsLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

BuildingAreaTipsLayer::BuildingAreaTipsLayer()
{
    NOT_BUILT_YET;
}

BuildingAreaTipsLayer::~BuildingAreaTipsLayer() = default;

bool BuildingAreaTipsLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void BuildingAreaTipsLayer::onEnter()
{
    NOT_BUILT_YET;
}

void BuildingAreaTipsLayer::onExit()
{
    NOT_BUILT_YET;
}

void BuildingAreaTipsLayer::close()
{
    NOT_BUILT_YET;
}

void BuildingAreaTipsLayer::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

// The empty braces make a handler without a target function, the same answer that the control
// resolver in the header gives.
engine::MenuHandler BuildingAreaTipsLayer::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

bool BuildingAreaTipsLayer::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

// By the cocos2d-x convention, false leaves the touch unclaimed, and its moved, ended and
// cancelled events don't follow.
bool BuildingAreaTipsLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void BuildingAreaTipsLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void BuildingAreaTipsLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void BuildingAreaTipsLayer::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void BuildingAreaTipsLayer::menuCallBack(engine::Object*)
{
    NOT_BUILT_YET;
}
