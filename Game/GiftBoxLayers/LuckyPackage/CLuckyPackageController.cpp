/*
 * The methods run the NOT_BUILT_YET macro and store nothing.
 */
#include "Game/GiftBoxLayers/LuckyPackage/CLuckyPackageController.h"

#include "Engine/Platform/NotBuiltYet.h"

void CLuckyPackageController::clearLuckyPackageData()
{
    NOT_BUILT_YET;
}

void CLuckyPackageController::addLuckyPackage(rewardItem&)
{
    NOT_BUILT_YET;
}

void CLuckyPackageController::addLuckyPackage(IconData*)
{
    NOT_BUILT_YET;
}

// The vector stays as the caller passed it, so entries that were in it before the call are still
// there afterwards.
void CLuckyPackageController::getLuckyPackageReward(std::vector<rewardItem>&)
{
    NOT_BUILT_YET;
}
