/*
 * Takes the start, stop and perform calls of an AnimationObject, each of which runs NOT_BUILT_YET
 * and returns. No method calls another: startAnimation does not lead to any of the perform
 * methods, which run only when called themselves.
 */
#include "Game/Animation/AnimationObject.h"

#include "Engine/Platform/NotBuiltYet.h"

AnimationObject::AnimationObject()
{
    NOT_BUILT_YET;
}

AnimationObject::~AnimationObject() = default;

void AnimationObject::startAnimation()
{
    NOT_BUILT_YET;
}

void AnimationObject::stopAnimation()
{
    NOT_BUILT_YET;
}

void AnimationObject::performMoveAnimation()
{
    NOT_BUILT_YET;
}

void AnimationObject::performPositionAnimation()
{
    NOT_BUILT_YET;
}

void AnimationObject::performVisibilityAnimation()
{
    NOT_BUILT_YET;
}

void AnimationObject::performStopAnimation()
{
    NOT_BUILT_YET;
}
