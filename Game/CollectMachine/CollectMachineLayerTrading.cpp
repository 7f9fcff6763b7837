/*
 * Holds the trading side of the panel, from the alert's answer to the reward effects. The steps do
 * not call one another, and the buttons passed in are not changed.
 */
#include "Game/CollectMachine/CollectMachineLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

void CollectMachineLayer::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

void CollectMachineLayer::tradeMenuClicked(engine::Object*, bool)
{
    NOT_BUILT_YET;
}

void CollectMachineLayer::buyCollectReward(engine::Object*)
{
    NOT_BUILT_YET;
}

void CollectMachineLayer::updateStateAfterTrading(engine::Object*)
{
    NOT_BUILT_YET;
}

void CollectMachineLayer::flyReward(int)
{
    NOT_BUILT_YET;
}

void CollectMachineLayer::celebrateReward(int)
{
    NOT_BUILT_YET;
}
