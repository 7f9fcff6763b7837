/*
 * Trade costs and eligibility of a reward, as fixed answers behind NOT_BUILT_YET: both costs read
 * 0 and canTradeReward() is false, whatever costs were added before.
 */
#include "Game/CollectMachine/CollectReward.h"

#include "Engine/Platform/NotBuiltYet.h"

void CollectReward::addRCCost(int, int)
{
    NOT_BUILT_YET;
}

void CollectReward::addCollectItemCost(int, int)
{
    NOT_BUILT_YET;
}

bool CollectReward::canTradeReward() const
{
    NOT_BUILT_YET;
    return false;
}

int CollectReward::getRcCost() const
{
    NOT_BUILT_YET;
    return 0;
}

int CollectReward::getCollectItemCost() const
{
    NOT_BUILT_YET;
    return 0;
}

void CollectReward::addRewardToGiftBox()
{
    NOT_BUILT_YET;
}
