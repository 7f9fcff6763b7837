/*
 * Defines the members of CFeedRewardReceiverLayer. The bodies hold the NOT_BUILT_YET marker, and
 * those with a result return null from create(), false from the bool members and an empty menu
 * handler.
 */
#include "Game/FeedReward/CFeedRewardReceiverLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

// Callers must test the result, since null is what they get.
CFeedRewardReceiverLayer* CFeedRewardReceiverLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

CFeedRewardReceiverLayer::CFeedRewardReceiverLayer()
{
    NOT_BUILT_YET;
}

CFeedRewardReceiverLayer::~CFeedRewardReceiverLayer() = default;

bool CFeedRewardReceiverLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

bool CFeedRewardReceiverLayer::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

engine::MenuHandler CFeedRewardReceiverLayer::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

void CFeedRewardReceiverLayer::onMenuItemOk(engine::Object*)
{
    NOT_BUILT_YET;
}

void CFeedRewardReceiverLayer::setMenuPriority(float)
{
    NOT_BUILT_YET;
}
