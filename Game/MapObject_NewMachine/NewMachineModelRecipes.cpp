/*
 * Defines the model's members for options, product indexes and locks, with 0, false or an empty
 * list as results.
 */
#include "Game/MapObject_NewMachine/NewMachineModel.h"

#include "Engine/Platform/NotBuiltYet.h"

int NewMachineModel::getOptionNum() const
{
    NOT_BUILT_YET;
    return 0;
}

void NewMachineModel::setOptionIndex(int)
{
    NOT_BUILT_YET;
}

bool NewMachineModel::changeOptionIndex(int)
{
    NOT_BUILT_YET;
    return false;
}

std::vector<int> NewMachineModel::getActiveProducts() const
{
    NOT_BUILT_YET;
    // An empty list by value, so it agrees with the option count of 0 above.
    return {};
}

int NewMachineModel::convertAllToActive(int) const
{
    NOT_BUILT_YET;
    return 0;
}

int NewMachineModel::convertActiveToAll(int) const
{
    NOT_BUILT_YET;
    return 0;
}

int NewMachineModel::getCustActMasteryFactor(bool)
{
    NOT_BUILT_YET;
    return 0;
}

bool NewMachineModel::isProductLocked(int) const
{
    NOT_BUILT_YET;
    // False means not locked, so it permits where false elsewhere refuses.
    return false;
}
