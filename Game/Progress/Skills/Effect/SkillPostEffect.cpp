/*
 * Plays one sequence when it enters the scene and, at its end, has the view stop the effect by its
 * tag before it removes itself.
 */
#include "Game/Progress/Skills/Effect/SkillPostEffect.h"

#include "Game/Progress/Skills/Cast/SkillViewBase.h"
#include "Game/Progress/Skills/Effect/SkillSheets.h"

SkillPostEffect* SkillPostEffect::create(SkillViewBase* view)
{
    return engine::make<SkillPostEffect>(view);
}

bool SkillPostEffect::init(SkillViewBase* view)
{
    m_view = view;
    if (!view || !Node::init())
        return false;
    loadSkillSheet("skillResources/Job_RapidPrototype_fx.plist");
    return load("skillResources/Job_RapidPrototype_fx.ccbi", {0.5f, 0.6f});
}

void SkillPostEffect::onEnter()
{
    SkillLayoutEffect::onEnter();
    playAnim("produce");
}

void SkillPostEffect::completedAnimationSequenceNamed(const char*)
{
    // The view may let go of the effect in stopEffect, and remove still has to run on it.
    const engine::Ref<SkillPostEffect> self(this);
    if (m_view)
        m_view->stopEffect(SkillEffectTagPostEffect);
    remove();
}
