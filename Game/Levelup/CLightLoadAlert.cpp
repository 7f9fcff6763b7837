/*
 * Each method runs the NOT_BUILT_YET marker only, and create() yields null.
 */
#include "Game/Levelup/CLightLoadAlert.h"

#include "Engine/Platform/NotBuiltYet.h"

CLightLoadAlert* CLightLoadAlert::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

void CLightLoadAlert::show()
{
    NOT_BUILT_YET;
}

void CLightLoadAlert::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}
