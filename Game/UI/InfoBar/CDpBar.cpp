/*
 * Scene, drawing and change calls of this bar run the NOT_BUILT_YET marker and leave the bar as it
 * was.
 */
#include "Game/UI/InfoBar/CDpBar.h"

#include "Engine/Platform/NotBuiltYet.h"

void CDpBar::onEnter()
{
    NOT_BUILT_YET;
}

void CDpBar::onExit()
{
    NOT_BUILT_YET;
}

void CDpBar::addPanel(float)
{
    NOT_BUILT_YET;
}

void CDpBar::addIcon()
{
    NOT_BUILT_YET;
}

void CDpBar::addLabel()
{
    NOT_BUILT_YET;
}

void CDpBar::devPointChanged(int, int)
{
    NOT_BUILT_YET;
}
