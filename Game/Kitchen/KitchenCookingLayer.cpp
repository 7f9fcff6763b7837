/*
 * Defines the cooking screen of one cookbook: creation, layout binding, the refresh of power,
 * utensil, reward and labels, button locking and the barn animation. Creation methods give null,
 * init gives false and the resolvers give empty handlers. The refresh methods stand alone here, so
 * updateCookingInfo doesn't run the narrower updates by itself.
 */
#include "Game/Kitchen/KitchenCookingLayer.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

// Null is returned for each window and cookbook, so the pointer has to be tested.
KitchenCookingLayer* KitchenCookingLayer::create(KitchenLayer*, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

KitchenCookingLayer::KitchenCookingLayer()
{
    NOT_BUILT_YET;
}

KitchenCookingLayer::~KitchenCookingLayer() = default;

bool KitchenCookingLayer::init(KitchenLayer*, int)
{
    NOT_BUILT_YET;
    return false;
}

void KitchenCookingLayer::onEnter()
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::onExit()
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::visit()
{
    NOT_BUILT_YET;
}

// A default handler comes back, so a button name leads to no action.
engine::MenuHandler KitchenCookingLayer::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

engine::ControlHandler KitchenCookingLayer::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

engine::Node* KitchenCookingLayer::createMakeNode()
{
    NOT_BUILT_YET;
    return nullptr;
}

// Returns null with deferLoading either true or false.
KitchenMakerPanel* KitchenCookingLayer::createMakerPanel(const Cookbook*, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

void KitchenCookingLayer::updateCookingInfo()
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::updateProductName()
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::updateUtensil()
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::updateRewardInfo()
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::updateLikeBtn()
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::initPowerUpdatingTimeLabel()
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::initPowerValueLabel()
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::updatePower()
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::onPowerUpdated()
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::onCoinsChanged(int)
{
    NOT_BUILT_YET;
}

// Shared target of the object, purchase and store signals, which the header forwards here without
// their arguments.
void KitchenCookingLayer::onItemChanged0()
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::tcBarMenuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}

// Takes the sprite pointer by reference, so the caller's own variable is what a replacement would
// change; it stays as passed.
void KitchenCookingLayer::trySetItemIcon(engine::Node*, engine::Sprite*&, StoreData*)
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::setItemIcon(engine::Node*, engine::Sprite*&, const char*, int)
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::setMenuPriority(float)
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::enableMenu(bool)
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::disableAllBtn()
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::enableAllBtn()
{
    NOT_BUILT_YET;
}

// Takes the interval as a float, while scheduleEnableAllBtn has the matching timed shape.
void KitchenCookingLayer::disableUIAndSchedule(float)
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::scheduleEnableAllBtn(float)
{
    NOT_BUILT_YET;
}

// Test for null before asking the barn item for a position.
engine::MenuItem* KitchenCookingLayer::getBarnImage()
{
    NOT_BUILT_YET;
    return nullptr;
}

// The braces give a default Point, which can't be told apart from a barn that stands at that
// position.
engine::Point KitchenCookingLayer::getBarnPos()
{
    NOT_BUILT_YET;
    return {};
}

void KitchenCookingLayer::barnAction(const std::string&)
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::barnImageAction()
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::barnLabelAcion(const std::string&)
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::addHintLabel()
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::removeSprite(engine::Node*)
{
    NOT_BUILT_YET;
}

// Both ints are plain numbers, so swapped arguments still compile; the amount comes first and the
// kind second.
void KitchenCookingLayer::textAnimation(int, int, engine::Object*)
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::updateMaterialLabel(engine::Node*)
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}
