/*
 * Holds the set-up and scene side of the trading panel; the trading steps have their own source
 * file.
 */
#include "Game/CollectMachine/CollectMachineLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

// Null for each pair of ids, so callers must test the result before they show the panel.
CollectMachineLayer* CollectMachineLayer::create(int, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

CollectMachineLayer::CollectMachineLayer()
{
    NOT_BUILT_YET;
}

CollectMachineLayer::~CollectMachineLayer() = default;

// False signals that set-up did not succeed, the usual meaning in two-step creation.
bool CollectMachineLayer::init(int, int)
{
    NOT_BUILT_YET;
    return false;
}

void CollectMachineLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CollectMachineLayer::onExit()
{
    NOT_BUILT_YET;
}

void CollectMachineLayer::close()
{
    NOT_BUILT_YET;
}

bool CollectMachineLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

// The strings are not kept, so they need to live only for the call.
void CollectMachineLayer::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void CollectMachineLayer::initRewardSlot(int)
{
    NOT_BUILT_YET;
}

void CollectMachineLayer::updateCountDown(float)
{
    NOT_BUILT_YET;
}

void CollectMachineLayer::menuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}
