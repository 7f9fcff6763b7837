/*
 * Answers reward questions about a machine: null for each index, and false for trading and
 * upgrading. Test getReward's result before use.
 */
#include "Game/CollectMachine/CollectMachineData.h"

#include "Engine/Platform/NotBuiltYet.h"

CollectReward* CollectMachineData::getReward(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CollectMachineData::tradeReward(int, int, bool)
{
    NOT_BUILT_YET;
    return false;
}

bool CollectMachineData::lastRewardActivated() const
{
    NOT_BUILT_YET;
    return false;
}

bool CollectMachineData::canMachineUpgrade() const
{
    NOT_BUILT_YET;
    return false;
}
