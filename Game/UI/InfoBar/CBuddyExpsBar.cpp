/*
 * Fills in the CInfoBar hooks for the friendship bar with the NOT_BUILT_YET marker alone; none of
 * them returns a value or touches the bar's state.
 */
#include "Game/UI/InfoBar/CBuddyExpsBar.h"

#include "Engine/Platform/NotBuiltYet.h"

void CBuddyExpsBar::onEnter()
{
    NOT_BUILT_YET;
}

void CBuddyExpsBar::onExit()
{
    NOT_BUILT_YET;
}

void CBuddyExpsBar::infoChanged(int)
{
    NOT_BUILT_YET;
}

void CBuddyExpsBar::addPanel(float)
{
    NOT_BUILT_YET;
}

void CBuddyExpsBar::addIcon()
{
    NOT_BUILT_YET;
}

void CBuddyExpsBar::addLabel()
{
    NOT_BUILT_YET;
}

void CBuddyExpsBar::initVal()
{
    NOT_BUILT_YET;
}

void CBuddyExpsBar::updateNum()
{
    NOT_BUILT_YET;
}
