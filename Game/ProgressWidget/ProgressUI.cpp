/*
 * These methods run NOT_BUILT_YET and use no arguments; create returns null, while init and
 * updateProgress return false.
 */
#include "Game/ProgressWidget/ProgressUI.h"

#include "Engine/Platform/NotBuiltYet.h"

ProgressUI* ProgressUI::create(ProgressUIDelegate*, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool ProgressUI::init(ProgressUIDelegate*, bool)
{
    NOT_BUILT_YET;
    return false;
}

void ProgressUI::showRemainingTime(bool)
{
    NOT_BUILT_YET;
}

bool ProgressUI::updateProgress()
{
    NOT_BUILT_YET;
    return false;
}
