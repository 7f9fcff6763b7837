/*
 * Detaches an effect from its animation manager on destruction, ends it by leaving the parent
 * node, and skips sequences the manager lacks.
 */
#include "Game/Progress/Skills/Effect/SkillEffectBase.h"

SkillEffectBase::~SkillEffectBase()
{
    if (m_animationManager)
        m_animationManager->setDelegate(nullptr);
}

void SkillEffectBase::remove()
{
    removeFromParent();
}

void SkillEffectBase::stop()
{
    removeFromParent();
}

void SkillEffectBase::playAnim(const char* name)
{
    if (m_animationManager && m_animationManager->hasSequence(name))
        m_animationManager->runAnimationsForSequenceNamed(name);
}
