/*
 * Defines the steps that the skill effects inherit: removing, stopping and playing an animation by
 * name.
 */
#include "Game/Skill/Effect/SkillEffectBase.h"

#include "Engine/Platform/NotBuiltYet.h"

SkillEffectBase::~SkillEffectBase() = default;

void SkillEffectBase::remove()
{
    NOT_BUILT_YET;
}

void SkillEffectBase::stop()
{
    NOT_BUILT_YET;
}

void SkillEffectBase::playAnim(const char*)
{
    NOT_BUILT_YET;
}
