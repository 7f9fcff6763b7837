/*
 * Holds three further members of WarehouseController, each running only the NOT_BUILT_YET marker;
 * none returns a value.
 */
#include "Game/Warehouse/WarehouseController.h"

#include "Engine/Platform/NotBuiltYet.h"

void WarehouseController::mainWarehouseLevelUp(engine::Node*)
{
    NOT_BUILT_YET;
}

void WarehouseController::decorationWarehouseLevelUp()
{
    NOT_BUILT_YET;
}

void WarehouseController::sendLevelUpDecorationWarehouseRequest(int, int, const char*)
{
    NOT_BUILT_YET;
}
