/*
 * Plays its idle sequence twice and then removes itself; the end of the first round starts the
 * second.
 */
#include "Game/Progress/Skills/Effect/SkillOutOfNowhereEffect.h"

#include "Game/Progress/Skills/Effect/SkillSheets.h"

SkillOutOfNowhereEffect* SkillOutOfNowhereEffect::create()
{
    return engine::make<SkillOutOfNowhereEffect>();
}

bool SkillOutOfNowhereEffect::init()
{
    loadSkillSheet("decorations_fx/decorations_fx.plist");
    return Node::init() && load("skillResources/outofnothing.ccbi", {0.5f, 0.5f});
}

void SkillOutOfNowhereEffect::onEnter()
{
    SkillLayoutEffect::onEnter();
    playAnim("idle");
    ++m_rounds;
}

void SkillOutOfNowhereEffect::completedAnimationSequenceNamed(const char*)
{
    // Counts the rounds begun: 1 when the first ends, 2 when the second does.
    if (m_rounds > 1)
        return remove();
    playAnim("idle");
    ++m_rounds;
}
