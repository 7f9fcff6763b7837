/*
 * Runs the NOT_BUILT_YET macro in each step of the load; startLoading then returns false, which
 * means no loading screen.
 */
#include "Game/SecondFarm/CSecondFarmController.h"

#include "Engine/Platform/NotBuiltYet.h"

bool CSecondFarmController::startLoading()
{
    NOT_BUILT_YET;
    return false;
}

void CSecondFarmController::closeLoading()
{
    NOT_BUILT_YET;
}

void CSecondFarmController::onLoadingFinished(bool)
{
    NOT_BUILT_YET;
}

void CSecondFarmController::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}
