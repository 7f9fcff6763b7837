/*
 * Holds two free functions and a button delegate, whose bodies run NOT_BUILT_YET.
 */
#include "Game/Guide/OPGuide.h"

#include "Engine/Platform/NotBuiltYet.h"

void showOPGuideNavigationLayer(engine::Layer*)
{
    NOT_BUILT_YET;
}

void checkOPGuide(int)
{
    NOT_BUILT_YET;
}

void COPGuideAlertDelegate::guideButtonPressed()
{
    NOT_BUILT_YET;
}
