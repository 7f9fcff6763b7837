/*
 * Repeats its animation by replaying each sequence from the callback at its end. Leaving the scene
 * cuts that callback, so onEnter connects it again before it starts the loop anew.
 */
#include "Game/Progress/Skills/Effect/SkillWildHungerEffect.h"

#include "Game/Progress/Skills/Effect/SkillSheets.h"

SkillWildHungerEffect* SkillWildHungerEffect::create()
{
    return engine::make<SkillWildHungerEffect>();
}

bool SkillWildHungerEffect::init()
{
    loadSkillSheet("decorations_fx/decorations_fx.plist");
    return Node::init() && load("skillResources/wildhunger.ccbi", {0.5f, 0.5f});
}

void SkillWildHungerEffect::onEnter()
{
    SkillLayoutEffect::onEnter();
    // An animal may leave the map and come back.
    m_animationManager->setDelegate(this);
    playAnim("idle");
}

void SkillWildHungerEffect::completedAnimationSequenceNamed(const char* name)
{
    playAnim(name);
}
