/*
 * Ties the power bar to its property, its icon and the signal sigKitchenPowerChanged; the amount
 * it reads is 0.
 */
#include "Game/UI/InfoBar/CPowerBar.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Common/Event/CQMEventCenter.h"

// The look names only the icon and leaves its other values to the Look type.
CPowerBar::CPowerBar()
    : CPropertyBar(kPropertyPower, {"panelui_sort_fire.png"}, &CQMEventCenter::sigKitchenPowerChanged)
{
}

void CPowerBar::onEnter()
{
    NOT_BUILT_YET;
}

int CPowerBar::readAmount()
{
    NOT_BUILT_YET;
    return 0;
}

void CPowerBar::updateNum()
{
    NOT_BUILT_YET;
}
