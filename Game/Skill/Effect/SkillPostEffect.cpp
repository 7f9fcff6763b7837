/*
 * Defines the flash effect that is made for a skill view. create gives null, so a caller must test
 * the result before it adds the flash.
 */
#include "Game/Skill/Effect/SkillPostEffect.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

SkillPostEffect* SkillPostEffect::create(SkillViewBase*)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool SkillPostEffect::init()
{
    NOT_BUILT_YET;
    return false;
}

void SkillPostEffect::onEnter()
{
    NOT_BUILT_YET;
}

void SkillPostEffect::onExit()
{
    NOT_BUILT_YET;
}

const engine::Size& SkillPostEffect::getContentSize() const
{
    NOT_BUILT_YET;
    // Static because a reference to it leaves the function. It is built on the first call and the
    // same object serves later ones.
    static engine::Size none;
    return none;
}

void SkillPostEffect::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}
