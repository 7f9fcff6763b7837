/*
 * Runs the NOT_BUILT_YET marker for the resort point bar's scene, drawing and change calls.
 */
#include "Game/UI/InfoBar/CResortPointBar.h"

#include "Engine/Platform/NotBuiltYet.h"

void CResortPointBar::onEnter()
{
    NOT_BUILT_YET;
}

void CResortPointBar::onExit()
{
    NOT_BUILT_YET;
}

void CResortPointBar::refresh()
{
    NOT_BUILT_YET;
}

void CResortPointBar::addPanel(float)
{
    NOT_BUILT_YET;
}

void CResortPointBar::addIcon()
{
    NOT_BUILT_YET;
}

void CResortPointBar::addLabel()
{
    NOT_BUILT_YET;
}

void CResortPointBar::resortPointChanged()
{
    NOT_BUILT_YET;
}

// Neither reference is written, so a caller has to give both variables a value before the call.
int CResortPointBar::computeResortLevelInfo(int&, int&)
{
    NOT_BUILT_YET;
    return 0;
}
