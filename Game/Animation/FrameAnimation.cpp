/*
 * Accepts start, stop and timer calls for a FrameAnimation, each running NOT_BUILT_YET.
 * startAnimation doesn't call startSchedule, so starting leads to no animationSchedule call from
 * here.
 */
#include "Game/Animation/FrameAnimation.h"

#include "Engine/Platform/NotBuiltYet.h"

FrameAnimation::FrameAnimation(AnimationObject*)
{
    NOT_BUILT_YET;
}

FrameAnimation::~FrameAnimation() = default;

void FrameAnimation::startAnimation()
{
    NOT_BUILT_YET;
}

void FrameAnimation::stopAnimation()
{
    NOT_BUILT_YET;
}

void FrameAnimation::animationSchedule(float)
{
    NOT_BUILT_YET;
}

void FrameAnimation::startSchedule(float)
{
    NOT_BUILT_YET;
}
