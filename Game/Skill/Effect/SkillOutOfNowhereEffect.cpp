/*
 * Defines the burst effect's creation, its entry and exit, its size and its reaction to the end of
 * an animation. create gives null.
 */
#include "Game/Skill/Effect/SkillOutOfNowhereEffect.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

SkillOutOfNowhereEffect* SkillOutOfNowhereEffect::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool SkillOutOfNowhereEffect::init()
{
    NOT_BUILT_YET;
    return false;
}

void SkillOutOfNowhereEffect::onEnter()
{
    NOT_BUILT_YET;
}

void SkillOutOfNowhereEffect::onExit()
{
    NOT_BUILT_YET;
}

const engine::Size& SkillOutOfNowhereEffect::getContentSize() const
{
    NOT_BUILT_YET;
    // The function returns a reference, so the size must outlive the call; a plain local would
    // leave the caller with a dangling one. The object is shared by all instances of the effect.
    static engine::Size none;
    return none;
}

void SkillOutOfNowhereEffect::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}
