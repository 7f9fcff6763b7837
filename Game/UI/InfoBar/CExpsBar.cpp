/*
 * Fills in the CInfoBar hooks for the experience bar with the NOT_BUILT_YET marker. The one hook
 * with a result, getCurrentShowVal, gives 0 and does not look at the level.
 */
#include "Game/UI/InfoBar/CExpsBar.h"

#include "Engine/Platform/NotBuiltYet.h"

void CExpsBar::onEnter()
{
    NOT_BUILT_YET;
}

void CExpsBar::onExit()
{
    NOT_BUILT_YET;
}

void CExpsBar::infoChanged(int)
{
    NOT_BUILT_YET;
}

void CExpsBar::addPanel(float)
{
    NOT_BUILT_YET;
}

void CExpsBar::addIcon()
{
    NOT_BUILT_YET;
}

void CExpsBar::addLabel()
{
    NOT_BUILT_YET;
}

void CExpsBar::initVal()
{
    NOT_BUILT_YET;
}

int CExpsBar::getCurrentShowVal()
{
    NOT_BUILT_YET;
    return 0;
}

void CExpsBar::updateNum()
{
    NOT_BUILT_YET;
}
