#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Scene/Node.h"
#include "Game/Progress/Skills/Effect/SkillEffectDelegate.h"

/// Base of the effects that a skill plays over its target.
class SkillEffectBase : public engine::Node, public engine::AnimationDelegate
{
public:
    ~SkillEffectBase() override;

    virtual void remove();
    void completedAnimationSequenceNamed(const char*) override {}
    virtual void stop();

    /// Does nothing without such a sequence.
    void playAnim(const char* name);
    SkillEffectDelegate* getDelegate() const { return m_delegate; }
    /// Null before the delegate goes.
    void setDelegate(SkillEffectDelegate* delegate) { m_delegate = delegate; }

protected:
    engine::Ref<engine::AnimationManager> m_animationManager;
    engine::Ref<engine::Node> m_container;
    SkillEffectDelegate* m_delegate = nullptr;
};
