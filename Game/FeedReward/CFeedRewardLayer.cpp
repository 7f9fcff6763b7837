/*
 * Defines the members of CFeedRewardLayer. The bodies hold the NOT_BUILT_YET marker and leave the
 * three stored texts as they are; init() and the other bool members return false, and the selector
 * resolver returns an empty handler.
 */
#include "Game/FeedReward/CFeedRewardLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

CFeedRewardLayer::CFeedRewardLayer()
{
    NOT_BUILT_YET;
}

CFeedRewardLayer::~CFeedRewardLayer() = default;

// The result is false, which in the usual two-step creation tells the creator that the layer is
// not usable.
bool CFeedRewardLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void CFeedRewardLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CFeedRewardLayer::onExit()
{
    NOT_BUILT_YET;
}

void CFeedRewardLayer::onMenuItemClose(engine::Object*)
{
    NOT_BUILT_YET;
}

void CFeedRewardLayer::close()
{
    NOT_BUILT_YET;
}

bool CFeedRewardLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

// False tells the caller that the name was not bound to a member.
bool CFeedRewardLayer::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

engine::MenuHandler CFeedRewardLayer::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

void CFeedRewardLayer::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void CFeedRewardLayer::setFeedRewardConfig(const CFeedRewardConfig*, const char*)
{
    NOT_BUILT_YET;
}

void CFeedRewardLayer::rewardFlyToGiftBox()
{
    NOT_BUILT_YET;
}

void CFeedRewardLayer::onMenuItemShare(engine::Object*)
{
    NOT_BUILT_YET;
}

void CFeedRewardLayer::initTitle()
{
    NOT_BUILT_YET;
}

void CFeedRewardLayer::initDescription()
{
    NOT_BUILT_YET;
}

void CFeedRewardLayer::initConfirmLabel()
{
    NOT_BUILT_YET;
}
