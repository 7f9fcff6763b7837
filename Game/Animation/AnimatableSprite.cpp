/*
 * Covers a sprite built from an array, a number and a callback. Creation gives null without using
 * the constructor that takes the same three arguments, and starting or playing the animation does
 * not invoke the callback.
 */
#include "Game/Animation/AnimatableSprite.h"

#include "Engine/Platform/NotBuiltYet.h"

AnimatableSprite* AnimatableSprite::create(engine::Array*, float, engine::CallFunction*)
{
    NOT_BUILT_YET;
    return nullptr;
}

AnimatableSprite::AnimatableSprite(engine::Array*, float, engine::CallFunction*)
{
    NOT_BUILT_YET;
}

AnimatableSprite::~AnimatableSprite() = default;

// Does not lead to playAnimation, so calling the one does not imply the other.
void AnimatableSprite::startAnimation()
{
    NOT_BUILT_YET;
}

void AnimatableSprite::playAnimation(float)
{
    NOT_BUILT_YET;
}
