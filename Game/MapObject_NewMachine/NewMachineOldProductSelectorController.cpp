/*
 * Answers the lock question with false, meaning not locked, for any argument.
 */
#include "Game/MapObject_NewMachine/NewMachineOldProductSelectorController.h"

#include "Engine/Platform/NotBuiltYet.h"

bool NewMachineOldProductSelectorController::isProductLocked(int)
{
    NOT_BUILT_YET;
    return false;
}
