/*
 * getWorkshopReopen() returns 0 independently of what setWorkshopReopen() was given, since the
 * setter stores nothing.
 */
#include "Game/Workshop/CWorkshopController.h"

#include "Engine/Platform/NotBuiltYet.h"

void CWorkshopController::setWorkshopReopen(int)
{
    NOT_BUILT_YET;
}

int CWorkshopController::getWorkshopReopen()
{
    NOT_BUILT_YET;
    return 0;
}

void CWorkshopController::reopenUI()
{
    NOT_BUILT_YET;
}
