/*
 * Leaves the reward as it was: a fresh one keeps kind Nothing (19) and amount 0, while a reused
 * one keeps its earlier values.
 */
#include "Game/Animation/CollectRewardData.h"

#include "Engine/Platform/NotBuiltYet.h"

void CollectRewardData::parse(const char*, int)
{
    NOT_BUILT_YET;
}
