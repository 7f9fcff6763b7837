/*
 * Each method of the landscape bar runs the NOT_BUILT_YET marker and returns without touching the
 * bar.
 */
#include "Game/UI/InfoBar/CLandscapeBar.h"

#include "Engine/Platform/NotBuiltYet.h"

void CLandscapeBar::onEnter()
{
    NOT_BUILT_YET;
}

void CLandscapeBar::onExit()
{
    NOT_BUILT_YET;
}

void CLandscapeBar::addIcon()
{
    NOT_BUILT_YET;
}

void CLandscapeBar::addLabel()
{
    NOT_BUILT_YET;
}

void CLandscapeBar::landscapeChanged()
{
    NOT_BUILT_YET;
}
