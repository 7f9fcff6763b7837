/*
 * The data object and the free function that makes the tips layer run the NOT_BUILT_YET macro,
 * then answer null, false or 0.
 */
#include "Game/GiftBoxLayers/GiftBoxTipsLayerData.h"

#include "Engine/Platform/NotBuiltYet.h"

GiftBoxTipsLayerData* GiftBoxTipsLayerData::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool GiftBoxTipsLayerData::init()
{
    NOT_BUILT_YET;
    return false;
}

// The result is 0, so it must not be used as a divisor.
float GiftBoxTipsLayerData::scrollCellHeight() const
{
    NOT_BUILT_YET;
    return 0;
}

CScrollTipsLayer* createGiftBoxTipsLayer()
{
    NOT_BUILT_YET;
    return nullptr;
}
