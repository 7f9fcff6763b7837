/*
 * Defines KitchenMakerPanel's three cook-animation steps, which neither call each other nor read
 * panel state.
 */
#include "Game/Kitchen/KitchenMakerPanel.h"

#include "Engine/Platform/NotBuiltYet.h"

void KitchenMakerPanel::productFlyToBarn()
{
    NOT_BUILT_YET;
}

void KitchenMakerPanel::productShowBlastAction()
{
    NOT_BUILT_YET;
}

void KitchenMakerPanel::pruductSunShineAction()
{
    NOT_BUILT_YET;
}
