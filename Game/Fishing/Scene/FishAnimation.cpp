#include "Game/Fishing/Scene/FishAnimation.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

FishAnimation::~FishAnimation() = default;

void FishAnimation::init(engine::Node*, float, bool)
{
    NOT_BUILT_YET;
}

void FishAnimation::setSwimParams(const engine::Point&, const engine::Point&, float)
{
    NOT_BUILT_YET;
}

engine::Point FishAnimation::getCurPos() const
{
    NOT_BUILT_YET;
    return {};
}

float FishAnimation::getRotation() const
{
    NOT_BUILT_YET;
    return 0;
}

void FishAnimation::draw(float, float)
{
    NOT_BUILT_YET;
}
