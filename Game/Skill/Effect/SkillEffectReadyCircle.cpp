/*
 * Defines the rings around a target: creation, scale and the actions of the single ring. create
 * gives null for any target, so callers must test the result before they set a scale.
 */
#include "Game/Skill/Effect/SkillEffectReadyCircle.h"

#include "Engine/Platform/NotBuiltYet.h"

SkillEffectReadyCircle* SkillEffectReadyCircle::create(engine::Node*)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool SkillEffectReadyCircle::init()
{
    NOT_BUILT_YET;
    return false;
}

void SkillEffectReadyCircle::setCircleScale(float)
{
    NOT_BUILT_YET;
}

void SkillEffectReadyCircle::runCircleAction(engine::Node*)
{
    NOT_BUILT_YET;
}

void SkillEffectReadyCircle::runNextCircle(float)
{
    NOT_BUILT_YET;
}
