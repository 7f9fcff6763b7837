/*
 * Defines the third farm controller's loading calls and its alert callback.
 */
#include "Game/ThirdFarm/CThirdFarmController.h"

#include "Engine/Platform/NotBuiltYet.h"

// False is the only result, so callers can't count on loading having begun.
bool CThirdFarmController::startLoading()
{
    NOT_BUILT_YET;
    return false;
}

void CThirdFarmController::closeLoading()
{
    NOT_BUILT_YET;
}

void CThirdFarmController::onLoadingFinished(bool)
{
    NOT_BUILT_YET;
}

void CThirdFarmController::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}
