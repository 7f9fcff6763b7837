/*
 * Each method of this bar runs the NOT_BUILT_YET marker and returns, with no state read or
 * changed.
 */
#include "Game/UI/InfoBar/CCharmBar.h"

#include "Engine/Platform/NotBuiltYet.h"

void CCharmBar::onEnter()
{
    NOT_BUILT_YET;
}

void CCharmBar::onExit()
{
    NOT_BUILT_YET;
}

void CCharmBar::guide()
{
    NOT_BUILT_YET;
}

void CCharmBar::addIcon()
{
    NOT_BUILT_YET;
}

void CCharmBar::addLabel()
{
    NOT_BUILT_YET;
}

void CCharmBar::charmChanged()
{
    NOT_BUILT_YET;
}
