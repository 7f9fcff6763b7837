/*
 * Answers the calls on the tip panel for one id. create gives null for each id, so callers must
 * test it.
 */
#include "Game/CollectMachine/CollectMachineTipLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

CollectMachineTipLayer* CollectMachineTipLayer::create(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CollectMachineTipLayer::init(int)
{
    NOT_BUILT_YET;
    return false;
}

void CollectMachineTipLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CollectMachineTipLayer::onExit()
{
    NOT_BUILT_YET;
}

bool CollectMachineTipLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

// The strings are not read or kept, so the caller may free them afterwards.
void CollectMachineTipLayer::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void CollectMachineTipLayer::menuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}
