/*
 * Defines the mark over an animal: creation, entry and exit, size and the end of its animation.
 * create gives null, which callers must test.
 */
#include "Game/Skill/Effect/SkillWildHungerEffect.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

SkillWildHungerEffect* SkillWildHungerEffect::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool SkillWildHungerEffect::init()
{
    NOT_BUILT_YET;
    return false;
}

void SkillWildHungerEffect::onEnter()
{
    NOT_BUILT_YET;
}

void SkillWildHungerEffect::onExit()
{
    NOT_BUILT_YET;
}

const engine::Size& SkillWildHungerEffect::getContentSize() const
{
    NOT_BUILT_YET;
    // Must stay static, since callers receive a reference and not a copy. All marks share this one
    // object.
    static engine::Size none;
    return none;
}

void SkillWildHungerEffect::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}
