/*
 * Answers calls to AnimationManager without keeping anything between them: apart from the
 * defaulted destructor, each body runs NOT_BUILT_YET and leaves the object's members alone. The
 * addAnimationObject overloads share their first three parameters, and the number and types of the
 * rest choose between them. No method here calls another, so none depends on an earlier call.
 */
#include "Game/Animation/AnimationManager.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Animation/AnimationObject.h"

AnimationManager::AnimationManager(int)
{
    NOT_BUILT_YET;
}

// Defaulted here and not in the class, so the members are destroyed in code compiled where
// AnimationObject is a complete type.
AnimationManager::~AnimationManager() = default;

// A pointer passed as the fifth argument also lands here, because the language prefers its
// built-in conversion to bool over building a Point.
void AnimationManager::addAnimationObject(int, bool, kAnimationType, engine::Sprite*, bool, float)
{
    NOT_BUILT_YET;
}

void AnimationManager::addAnimationObject(int, bool, kAnimationType, int, float)
{
    NOT_BUILT_YET;
}

// Has as many parameters as the first overload; the fifth, a Point in place of a bool, decides
// between them.
void AnimationManager::addAnimationObject(int, bool, kAnimationType, engine::Sprite*, const engine::Point&, float)
{
    NOT_BUILT_YET;
}

void AnimationManager::addAnimationObject(int, bool, kAnimationType, engine::Sprite*, const engine::Point&, float,
                                          float)
{
    NOT_BUILT_YET;
}

void AnimationManager::addAnimationObject(int, bool, kAnimationType, engine::Sprite*, engine::Array*, float, float,
                                          float, int, bool, int, const std::string&)
{
    NOT_BUILT_YET;
}

void AnimationManager::startAnimation()
{
    NOT_BUILT_YET;
}

void AnimationManager::restartAnimation()
{
    NOT_BUILT_YET;
}

void AnimationManager::stopAnimation()
{
    NOT_BUILT_YET;
}

void AnimationManager::stopAnimationWithId(int)
{
    NOT_BUILT_YET;
}

void AnimationManager::startRandomAniamtions()
{
    NOT_BUILT_YET;
}

void AnimationManager::trimAnimation(int)
{
    NOT_BUILT_YET;
}

// The answer is 0 whatever was added or started, so 0 is no sign that an animation has ended.
int AnimationManager::remainingProcessingTime() const
{
    NOT_BUILT_YET;
    return 0;
}

int AnimationManager::remainingProcessingTimeInPercentage() const
{
    NOT_BUILT_YET;
    return 0;
}

void AnimationManager::fastForwardAnimation()
{
    NOT_BUILT_YET;
}

void AnimationManager::animationSchedule(float)
{
    NOT_BUILT_YET;
}

void AnimationManager::playRandomAnimation(float)
{
    NOT_BUILT_YET;
}
