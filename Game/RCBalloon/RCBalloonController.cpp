/*
 * Defines the balloon's steps: the check, the countdown, the display and the reward. They do not
 * call one another here, so the order is up to the caller.
 */
#include "Game/RCBalloon/RCBalloonController.h"

#include "Engine/Platform/NotBuiltYet.h"

void RCBalloonController::ShowRCBalloonIfNeed(float)
{
    NOT_BUILT_YET;
}

bool RCBalloonController::checkNeedShowRCBalloon()
{
    NOT_BUILT_YET;
    // With false here, a caller that asks first shows no balloon.
    return false;
}

void RCBalloonController::startRCBalloonCountDown()
{
    NOT_BUILT_YET;
}

void RCBalloonController::showRCBalloon(float)
{
    NOT_BUILT_YET;
}

void RCBalloonController::endRCBalloonCountDown()
{
    NOT_BUILT_YET;
}

void RCBalloonController::requestRCBalloonReward()
{
    NOT_BUILT_YET;
}

bool RCBalloonController::rewardIsReady()
{
    NOT_BUILT_YET;
    return false;
}

void RCBalloonController::RCBalloonAddReward()
{
    NOT_BUILT_YET;
}
