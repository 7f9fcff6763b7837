/*
 * Definitions for the controller behind the beauty shop: paired getters and setters, jumps to the
 * shop's panels, and two availability checks. Each body runs the NOT_BUILT_YET macro, and the
 * getters and checks then return 0 or false without reading any state. No function here calls
 * another.
 */
#include "Game/Beautyshop/BeautyShopController.h"

#include "Engine/Platform/NotBuiltYet.h"

int BeautyShopController::getSelectedBeautyId()
{
    NOT_BUILT_YET;
    return 0;
}

void BeautyShopController::setSelectedBeautyId(int)
{
    NOT_BUILT_YET;
}

bool BeautyShopController::getIfShowSelectGuide()
{
    NOT_BUILT_YET;
    return false;
}

void BeautyShopController::setIfShowSelectGuide(bool)
{
    NOT_BUILT_YET;
}

int BeautyShopController::getBeautyQueueSlotNum()
{
    NOT_BUILT_YET;
    return 0;
}

void BeautyShopController::setBeautyQueueSlotNum(int)
{
    NOT_BUILT_YET;
}

// The value is an int, unlike the bool of the select guide pair, so it can carry more than yes and
// no.
int BeautyShopController::getBeautyShopReopen()
{
    NOT_BUILT_YET;
    return 0;
}

void BeautyShopController::setBeautyShopReopen(int)
{
    NOT_BUILT_YET;
}

void BeautyShopController::gotoBeautyshop(int)
{
    NOT_BUILT_YET;
}

// Takes text, whereas the neighbouring jumps take a number.
void BeautyShopController::gotoBeautyshopProcessingContainer(const char*)
{
    NOT_BUILT_YET;
}

void BeautyShopController::gotoProcessingPanelForProduct(int)
{
    NOT_BUILT_YET;
}

void BeautyShopController::switchToProcessingPanel(int)
{
    NOT_BUILT_YET;
}

// Returns an int rather than a bool. The 0 given here counts as false in a condition.
int BeautyShopController::checkBeautyshopAvailability()
{
    NOT_BUILT_YET;
    return 0;
}

bool BeautyShopController::isLuaEnabled()
{
    NOT_BUILT_YET;
    return false;
}
