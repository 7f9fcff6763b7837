/*
 * Defines KitchenCookingLayer's sequence-menu, maker-panel and material-craft methods, whose
 * bodies run the NOT_BUILT_YET marker. Only the two builders of cell-move actions hand anything
 * back, and that is null.
 */
#include "Game/Kitchen/KitchenCookingLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

void KitchenCookingLayer::onMenuItemCraftMaterial(int)
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::openMaterialMakerPanel(const Cookbook*)
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::openStackMakerPanel()
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::addSequenceMenu(int, bool)
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::setSequenceMenuOpacity(int)
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::onMenuItemSequenceCell(engine::Object*)
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::popMenuItemSequenceCell(KitchenCookingSequenceCell*)
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::goBackToPanel(int)
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::closePanelAfterMake(float)
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::showAutoSwitchAlertIfNeed()
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::clickedButtonAtIndex(int, QMCheckWindow*, bool)
{
    NOT_BUILT_YET;
}

// Null is not the same as an empty array: a caller must test the result before it walks or runs
// the actions. The point comes by reference and is not kept.
engine::Array* KitchenCookingLayer::createSequenceCellMoveRightActions(const engine::Point&)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Array* KitchenCookingLayer::createSequenceCellMoveLeftActions(const engine::Point&, int, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

void KitchenCookingLayer::checkScrollDistanceToMove()
{
    NOT_BUILT_YET;
}
