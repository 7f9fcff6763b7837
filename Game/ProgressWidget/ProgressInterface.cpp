/*
 * The bodies of the progress widgets' base run NOT_BUILT_YET alone, except that updateProgress
 * also returns false, its value for progress that isn't complete.
 */
#include "Game/ProgressWidget/ProgressInterface.h"

#include "Engine/Platform/NotBuiltYet.h"

void ProgressInterface::showRemainingTime(bool)
{
    NOT_BUILT_YET;
}

bool ProgressInterface::updateProgress()
{
    NOT_BUILT_YET;
    return false;
}

void ProgressInterface::getStringOfRemainingTime(int, std::stringstream&)
{
    NOT_BUILT_YET;
}

void ProgressInterface::onEnter()
{
    NOT_BUILT_YET;
}

void ProgressInterface::onExit()
{
    NOT_BUILT_YET;
}

void ProgressInterface::updateTimer(float)
{
    NOT_BUILT_YET;
}
