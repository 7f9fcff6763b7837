#include "Game/Fishing/Scene/CFishingCatchFishLayer.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

CFishingCatchFishLayer* CFishingCatchFishLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

CFishingCatchFishLayer::CFishingCatchFishLayer()
{
    NOT_BUILT_YET;
}

CFishingCatchFishLayer::~CFishingCatchFishLayer() = default;

bool CFishingCatchFishLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void CFishingCatchFishLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CFishingCatchFishLayer::onExit()
{
    NOT_BUILT_YET;
}

void CFishingCatchFishLayer::draw()
{
    NOT_BUILT_YET;
}

bool CFishingCatchFishLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CFishingCatchFishLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CFishingCatchFishLayer::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void CFishingCatchFishLayer::updateFishJumpStatusForGuide(int)
{
    NOT_BUILT_YET;
}

engine::Point CFishingCatchFishLayer::getSliderPos()
{
    NOT_BUILT_YET;
    return {};
}

engine::Point CFishingCatchFishLayer::getFishPos()
{
    NOT_BUILT_YET;
    return {};
}

void CFishingCatchFishLayer::guideGoNext()
{
    NOT_BUILT_YET;
}
