/*
 * Defines KitchenCookingLayer's menu, purchase, alert and utensil-arrow entry points, whose bodies
 * hold the NOT_BUILT_YET marker and nothing else. No argument is read, no value goes back, and
 * none of these methods calls another.
 */
#include "Game/Kitchen/KitchenCookingLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

void KitchenCookingLayer::menuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::onMenuItemBackToList()
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::onMenuItemMake(engine::Object*)
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::onMenuItemBuyMaterial(engine::Object*, int)
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::onMenuItemAskForMaterial(int)
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::onMenuItemGiftBoxForMaterial(int)
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::onMenuItemBuyUtensil(engine::Object*, bool)
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::rcBuyUtensil()
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::coinBuyUtensil()
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::onMenuItemOpenBarnTapped()
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::onMenuItemAddPowerTapped()
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::onMenuItemLike()
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::onMenuItemUnlike()
{
    NOT_BUILT_YET;
}

// Overload for QMAlertWindow. The QMCheckWindow one takes a further bool, so the argument count
// and the window's type decide which of the two runs; a changed signature here would no longer
// match its declaration.
void KitchenCookingLayer::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::updateUIAfterMake()
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::addArrowToUtensil()
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::removeArrowFromUtensil()
{
    NOT_BUILT_YET;
}
