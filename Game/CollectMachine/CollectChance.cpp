/*
 * Gives a chance of 0 for each producer, item and level. The user level ratio is 0 too, so a
 * product with it is 0.
 */
#include "Game/CollectMachine/CollectChance.h"

#include "Engine/Platform/NotBuiltYet.h"

float MapDropChance::getProducerDropChance(int) const
{
    NOT_BUILT_YET;
    return 0;
}

float CollectChance::getCollectChance(int, int) const
{
    NOT_BUILT_YET;
    return 0;
}

float CollectChance::getProducerDropChanceForLevel(int, int) const
{
    NOT_BUILT_YET;
    return 0;
}

float CollectChance::getUserLevelRatio() const
{
    NOT_BUILT_YET;
    return 0;
}
