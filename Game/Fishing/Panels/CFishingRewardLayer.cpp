#include "Game/Fishing/Panels/CFishingRewardLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

CFishingRewardLayer* CFishingRewardLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

CFishingRewardLayer::CFishingRewardLayer()
{
    NOT_BUILT_YET;
}

CFishingRewardLayer::~CFishingRewardLayer() = default;

void CFishingRewardLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CFishingRewardLayer::onExit()
{
    NOT_BUILT_YET;
}

void CFishingRewardLayer::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void CFishingRewardLayer::onMenuItemClose(engine::Object*)
{
    NOT_BUILT_YET;
}

bool CFishingRewardLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

void CFishingRewardLayer::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void CFishingRewardLayer::addCatchInfo()
{
    NOT_BUILT_YET;
}

void CFishingRewardLayer::addWeightStars()
{
    NOT_BUILT_YET;
}

void CFishingRewardLayer::addFishImage(const char*)
{
    NOT_BUILT_YET;
}

void CFishingRewardLayer::addSpecialReward()
{
    NOT_BUILT_YET;
}

void CFishingRewardLayer::addRotatingStar()
{
    NOT_BUILT_YET;
}

void CFishingRewardLayer::addNewSign()
{
    NOT_BUILT_YET;
}

void CFishingRewardLayer::stampRecords()
{
    NOT_BUILT_YET;
}

void CFishingRewardLayer::stamp(engine::Node*, float, float, float)
{
    NOT_BUILT_YET;
}

void CFishingRewardLayer::flyFish(float)
{
    NOT_BUILT_YET;
}

void CFishingRewardLayer::flySpecialReward()
{
    NOT_BUILT_YET;
}
