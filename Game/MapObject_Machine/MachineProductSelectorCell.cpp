/*
 * Gives the members of the product selector cell bodies that run NOT_BUILT_YET and touch no cell
 * state. The parameters are unnamed because no body reads them. Where a result is due it is the
 * empty one: null from create, false from init and ccTouchBegan. The methods do not call one
 * another, so no order of calls matters among them.
 */
#include "Game/MapObject_Machine/MachineProductSelectorCell.h"

#include "Engine/Platform/NotBuiltYet.h"

// Does not go through init, and null is the only pointer it returns, so a caller must test the
// result before using it.
MachineProductSelectorCell* MachineProductSelectorCell::create(IMachineProductSelectorController*, const engine::Size&,
                                                               const engine::Size&, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool MachineProductSelectorCell::init(IMachineProductSelectorController*, const engine::Size&, const engine::Size&, int)
{
    NOT_BUILT_YET;
    return false;
}

void MachineProductSelectorCell::updateWithProductId(int)
{
    NOT_BUILT_YET;
}

void MachineProductSelectorCell::updateStatus()
{
    NOT_BUILT_YET;
}

void MachineProductSelectorCell::onTouched()
{
    NOT_BUILT_YET;
}

void MachineProductSelectorCell::setSelected(bool)
{
    NOT_BUILT_YET;
}

void MachineProductSelectorCell::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void MachineProductSelectorCell::onEnter()
{
    NOT_BUILT_YET;
}

void MachineProductSelectorCell::onExit()
{
    NOT_BUILT_YET;
}

// In cocos2d-x's targeted touch handling, whose naming this follows, false declines the touch, and
// the ended and cancelled calls for that touch then do not come.
bool MachineProductSelectorCell::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void MachineProductSelectorCell::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void MachineProductSelectorCell::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void MachineProductSelectorCell::addProductIcon(const char*)
{
    NOT_BUILT_YET;
}
