/*
 * Defines the swarm's creation, its entry into the scene and the two reports about its bees.
 * create gives null whatever the list of crops holds.
 */
#include "Game/Skill/Effect/SkillEffectBeeFly.h"

#include "Engine/Platform/NotBuiltYet.h"

SkillEffectBeeFly* SkillEffectBeeFly::create(AreaBase*, int, const std::vector<AreaBase*>&)
{
    NOT_BUILT_YET;
    return nullptr;
}

void SkillEffectBeeFly::onEnter()
{
    NOT_BUILT_YET;
}

void SkillEffectBeeFly::onPollinatePlant(SkillBeeSprite*)
{
    NOT_BUILT_YET;
}

void SkillEffectBeeFly::beeRunFinish()
{
    NOT_BUILT_YET;
}
