/*
 * Defines the model's members for plug-ins; they return nothing, so callers learn no outcome.
 */
#include "Game/MapObject_NewMachine/NewMachineModel.h"

#include "Engine/Platform/NotBuiltYet.h"

void NewMachineModel::setMachineBaseAreaData(AreaData*, bool)
{
    NOT_BUILT_YET;
}

void NewMachineModel::updatePlugIn(int, int, int, bool, bool)
{
    NOT_BUILT_YET;
}

void NewMachineModel::addProductToBase(int, int)
{
    NOT_BUILT_YET;
}
