/*
 * Holds the bodies of CGuideTips, which run NOT_BUILT_YET; isNeedShowTip() answers false whatever
 * its three numbers.
 */
#include "Game/Guide/CGuideTips.h"

#include "Engine/Platform/NotBuiltYet.h"

CGuideTips::CGuideTips()
{
    NOT_BUILT_YET;
}

void CGuideTips::showNPCTip(int, int, int)
{
    NOT_BUILT_YET;
}

bool CGuideTips::isNeedShowTip(int, int, int)
{
    NOT_BUILT_YET;
    return false;
}

void CGuideTips::closeNPCTip()
{
    NOT_BUILT_YET;
}
