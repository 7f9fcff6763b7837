/*
 * Holds the controller's clock functions: both times are 0, and syncServerTime() returns false
 * whatever time it gets.
 */
#include "Game/GameState/QMGameStateController.h"

#include "Engine/Platform/NotBuiltYet.h"

double QMGameStateController::getServerTime()
{
    NOT_BUILT_YET;
    return 0;
}

bool QMGameStateController::syncServerTime(double)
{
    NOT_BUILT_YET;
    return false;
}

double QMGameStateController::getLoginServerTime()
{
    NOT_BUILT_YET;
    return 0;
}
