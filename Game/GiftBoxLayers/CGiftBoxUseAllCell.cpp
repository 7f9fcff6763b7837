/*
 * Covers the cell that belongs to one gift type in the gift box table. The factory gives null, and
 * both init and initPanel give false.
 */
#include "Game/GiftBoxLayers/CGiftBoxUseAllCell.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/GiftBoxLayers/CGiftService.h"

// Takes the same layer and gift type as init, so the two parameter lists should change together.
CGiftBoxUseAllCell* CGiftBoxUseAllCell::create(CGiftBoxLayerImp*, GIFT_TYPE)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CGiftBoxUseAllCell::init(CGiftBoxLayerImp*, GIFT_TYPE)
{
    NOT_BUILT_YET;
    return false;
}

void CGiftBoxUseAllCell::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

bool CGiftBoxUseAllCell::initPanel()
{
    NOT_BUILT_YET;
    return false;
}
