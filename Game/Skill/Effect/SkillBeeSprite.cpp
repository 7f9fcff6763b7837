/*
 * Defines one bee's creation and its movements. create gives null, so the swarm must test each bee
 * before it calls run on it.
 */
#include "Game/Skill/Effect/SkillBeeSprite.h"

#include "Engine/Platform/NotBuiltYet.h"

// The home point comes by reference and is not kept after the call.
SkillBeeSprite* SkillBeeSprite::create(const engine::Point&, engine::CallFunction*, SkillEffectBeeFly*)
{
    NOT_BUILT_YET;
    return nullptr;
}

void SkillBeeSprite::refresh()
{
    NOT_BUILT_YET;
}

void SkillBeeSprite::run(const engine::Point&)
{
    NOT_BUILT_YET;
}

void SkillBeeSprite::runBack()
{
    NOT_BUILT_YET;
}

void SkillBeeSprite::scaleOut()
{
    NOT_BUILT_YET;
}
