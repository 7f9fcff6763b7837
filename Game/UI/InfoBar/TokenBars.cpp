/*
 * The token bar and its two variants run the NOT_BUILT_YET marker in their hooks; the festival and
 * cruisers bars differ from it here only in addIcon.
 */
#include "Game/UI/InfoBar/TokenBars.h"

#include "Engine/Platform/NotBuiltYet.h"

void CTokenBar::onEnter()
{
    NOT_BUILT_YET;
}

void CTokenBar::onExit()
{
    NOT_BUILT_YET;
}

void CTokenBar::infoChanged(int, int)
{
    NOT_BUILT_YET;
}

void CTokenBar::addIcon()
{
    NOT_BUILT_YET;
}

void CTokenBar::initVal()
{
    NOT_BUILT_YET;
}

void CFestivalTokenBar::addIcon()
{
    NOT_BUILT_YET;
}

void CCruisersTicketBar::addIcon()
{
    NOT_BUILT_YET;
}
