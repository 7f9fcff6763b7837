#pragma clang diagnostic ignored "-Wunused-private-field" // until it is built
#include "Game/Application/CustomAppController.h"

#include "Engine/Platform/NotBuiltYet.h"

CustomAppController* CustomAppController::sharedInstance()
{
    NOT_BUILT_YET;
    return nullptr;
}

void CustomAppController::showServerInMaintainModeAlert(const std::string&)
{
    NOT_BUILT_YET;
}

void CustomAppController::showUpdateAlert()
{
    NOT_BUILT_YET;
}

void CustomAppController::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

void CustomAppController::dealWithLoginIds()
{
    NOT_BUILT_YET;
}

void CustomAppController::setTouchThreshold(const engine::Size&)
{
    NOT_BUILT_YET;
}

void CustomAppController::registerNoTouchLongTimeLightLoad()
{
    NOT_BUILT_YET;
}

void CustomAppController::showNotice(CustomAppController::Notice, const char*, const char*)
{
    NOT_BUILT_YET;
}
