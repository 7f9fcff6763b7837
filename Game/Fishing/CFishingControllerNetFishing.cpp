#include "Game/Fishing/CFishingController.h"

#include "Engine/Platform/NotBuiltYet.h"

bool CFishingController::isNetFishing()
{
    NOT_BUILT_YET;
    return false;
}

int CFishingController::getNetFishEndTime()
{
    NOT_BUILT_YET;
    return 0;
}

int CFishingController::getAllNetFishTimes()
{
    NOT_BUILT_YET;
    return 0;
}

void CFishingController::changeCurrNet(int)
{
    NOT_BUILT_YET;
}

void CFishingController::changeCurrFloat(int)
{
    NOT_BUILT_YET;
}

void CFishingController::requestChangeNet(int)
{
    NOT_BUILT_YET;
}

void CFishingController::requestChangeFloat(int)
{
    NOT_BUILT_YET;
}

void CFishingController::requestStartNetFishing()
{
    NOT_BUILT_YET;
}

void CFishingController::requestStartNetBoost()
{
    NOT_BUILT_YET;
}

void CFishingController::requestCollectNetFishRewardsASync()
{
    NOT_BUILT_YET;
}

void CFishingController::requestCollectNetFishRewardsSync()
{
    NOT_BUILT_YET;
}

void CFishingController::popNetFishingFinishedLayer()
{
    NOT_BUILT_YET;
}

void CFishingController::skipNetFishByOp(int)
{
    NOT_BUILT_YET;
}
