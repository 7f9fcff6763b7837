#pragma once

#include "Game/Progress/Skills/Effect/SkillLayoutEffect.h"

class SkillViewBase;

/// Flash over a machine that produces by a skill. At its end it tells the view and goes.
class SkillPostEffect : public SkillLayoutEffect
{
public:
    /// Null without a view or its layout.
    static SkillPostEffect* create(SkillViewBase* view);

    using SkillLayoutEffect::init;
    bool init(SkillViewBase* view);
    void onEnter() override;
    void completedAnimationSequenceNamed(const char* name) override;

private:
    engine::Weak<SkillViewBase> m_view;
};
