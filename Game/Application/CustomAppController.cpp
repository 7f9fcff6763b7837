/*
 * One shared controller that adjusts touch handling to the screen width. Its alert, notice and
 * log-in methods run the NOT_BUILT_YET marker and ignore their arguments.
 */
#pragma clang diagnostic ignored "-Wunused-private-field" // until it is built
#include "Game/Application/CustomAppController.h"

#include "Engine/Input/TouchDispatcher.h"
#include "Engine/Platform/NotBuiltYet.h"
#include "Engine/Scene/Director.h"

CustomAppController* CustomAppController::sharedInstance()
{
    // Built on the first call and kept until the program exits. Callers share this object and must
    // not delete it.
    static CustomAppController controller;
    return &controller;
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

void CustomAppController::setTouchThreshold(const engine::Size& screen)
{
    constexpr float wide = 800;
    // The comparison is strict: a width of 800 leaves the dispatcher's threshold as it was, while
    // 801 sets it to 5. Nothing sets it back for a narrower screen.
    if (screen.width > wide)
        engine::Director::instance()->getTouchDispatcher()->setTouchThreshold(5);
}

void CustomAppController::registerNoTouchLongTimeLightLoad()
{
    NOT_BUILT_YET;
}

void CustomAppController::showNotice(CustomAppController::Notice, const char*, const char*)
{
    NOT_BUILT_YET;
}
