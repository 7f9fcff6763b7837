/*
 * Holds the drop side of CollectMachineData. Fixed and random collect ids are both 0, the upgrade
 * level is 0, and willDrop is false for each argument.
 */
#include "Game/CollectMachine/CollectMachineData.h"

#include "Engine/Platform/NotBuiltYet.h"

int CollectMachineData::getCollectId() const
{
    NOT_BUILT_YET;
    return 0;
}

int CollectMachineData::randomCollectId()
{
    NOT_BUILT_YET;
    return 0;
}

int CollectMachineData::getMachineUpgradeLevel() const
{
    NOT_BUILT_YET;
    return 0;
}

bool CollectMachineData::isActivityCollectOpen() const
{
    NOT_BUILT_YET;
    return false;
}

bool CollectMachineData::willDrop(int) const
{
    NOT_BUILT_YET;
    return false;
}
