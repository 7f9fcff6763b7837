#include "Game/Fishing/Scene/FishingSeaEffectLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

FishingSeaEffectLayer* FishingSeaEffectLayer::create(const std::string&, float, float, float)
{
    NOT_BUILT_YET;
    return nullptr;
}

FishingSeaEffectLayer* FishingSeaEffectLayer::create(engine::SpriteFrame*, float, float, float)
{
    NOT_BUILT_YET;
    return nullptr;
}

FishingSeaEffectLayer* FishingSeaEffectLayer::create(engine::Texture*, float, float, float)
{
    NOT_BUILT_YET;
    return nullptr;
}

FishingSeaEffectLayer::FishingSeaEffectLayer()
{
    NOT_BUILT_YET;
}

FishingSeaEffectLayer::~FishingSeaEffectLayer() = default;

bool FishingSeaEffectLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void FishingSeaEffectLayer::draw()
{
    NOT_BUILT_YET;
}

void FishingSeaEffectLayer::runAnimation(float, float, float)
{
    NOT_BUILT_YET;
}
