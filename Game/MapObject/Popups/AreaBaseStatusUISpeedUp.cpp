/*
 * Holds the speed-up part of AreaBaseStatusUI: the price, the shop and the button's tap and
 * selection handlers.
 */
#include "Game/MapObject/Popups/AreaBaseStatusUI.h"

#include "Engine/Platform/NotBuiltYet.h"

void AreaBaseStatusUI::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

// The number is a price and has no value set aside for failure: a 0 tells the caller that the
// speed-up is free.
int AreaBaseStatusUI::getSpeedupCount()
{
    NOT_BUILT_YET;
    return 0;
}

void AreaBaseStatusUI::openOpStore()
{
    NOT_BUILT_YET;
}

void AreaBaseStatusUI::lightningTapped(engine::Object*)
{
    NOT_BUILT_YET;
}

void AreaBaseStatusUI::lightningSel(engine::Object*)
{
    NOT_BUILT_YET;
}

void AreaBaseStatusUI::lightningUnsel(engine::Object*)
{
    NOT_BUILT_YET;
}
