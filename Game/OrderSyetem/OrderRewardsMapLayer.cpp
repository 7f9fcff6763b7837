/*
 * Defines the layer that shows the map of order rewards. The bodies other than the destructor go
 * through NOT_BUILT_YET, and the ones with a result then return null, false or an empty handler.
 * Neither the layout callbacks nor the touch methods keep anything for a later call.
 */
#include "Game/OrderSyetem/OrderRewardsMapLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

// Null is a possible result, so check it before adding the layer to a parent or calling it.
OrderRewardsMapLayer* OrderRewardsMapLayer::create(int, engine::Layer*)
{
    NOT_BUILT_YET;
    return nullptr;
}

// Has no initialiser list, so the base classes are built with their default constructors.
OrderRewardsMapLayer::OrderRewardsMapLayer(int, engine::Layer*)
{
    NOT_BUILT_YET;
}

OrderRewardsMapLayer::~OrderRewardsMapLayer() = default;

bool OrderRewardsMapLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void OrderRewardsMapLayer::onEnter()
{
    NOT_BUILT_YET;
}

void OrderRewardsMapLayer::onExit()
{
    NOT_BUILT_YET;
}

// Under the cocos2d-x touch convention, false leaves the touch to others, and its moved and ended
// events don't come here.
bool OrderRewardsMapLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void OrderRewardsMapLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void OrderRewardsMapLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void OrderRewardsMapLayer::onMenuItemClose(engine::Object*)
{
    NOT_BUILT_YET;
}

bool OrderRewardsMapLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

// Menu items and controls are looked up separately. This answers for menu items, the next method
// for controls, and both return an empty handler whatever the name.
engine::MenuHandler OrderRewardsMapLayer::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

engine::ControlHandler OrderRewardsMapLayer::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

bool OrderRewardsMapLayer::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

void OrderRewardsMapLayer::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

bool OrderRewardsMapLayer::fillUpRewardMap()
{
    NOT_BUILT_YET;
    return false;
}

void OrderRewardsMapLayer::addTipLabels()
{
    NOT_BUILT_YET;
}

void OrderRewardsMapLayer::menuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}

void OrderRewardsMapLayer::setMenuPriority(float)
{
    NOT_BUILT_YET;
}

void OrderRewardsMapLayer::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

// Null stands for no cell, so a caller must test the result before it uses it.
OrderRewardsMapCell* OrderRewardsMapLayer::getTouchedCell(engine::Touch*)
{
    NOT_BUILT_YET;
    return nullptr;
}
