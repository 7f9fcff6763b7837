#include "Game/Fishing/Scene/CFishingLayer.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

CFishingLayer* CFishingLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

CFishingLayer::CFishingLayer()
{
    NOT_BUILT_YET;
}

CFishingLayer::~CFishingLayer() = default;

bool CFishingLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void CFishingLayer::draw()
{
    NOT_BUILT_YET;
}

engine::Point CFishingLayer::getRodPos()
{
    NOT_BUILT_YET;
    return {};
}

void CFishingLayer::startCatchingFish()
{
    NOT_BUILT_YET;
}

void CFishingLayer::scaleToEnterCatch()
{
    NOT_BUILT_YET;
}

void CFishingLayer::scaleToExitCatch()
{
    NOT_BUILT_YET;
}

void CFishingLayer::stopFishingAnimation()
{
    NOT_BUILT_YET;
}
