#pragma once

#include "Game/Skill/Effect/SkillEffectBase.h"

class SkillViewBase;

/// Flash over a machine that produces by a skill. At its end it tells the view and goes.
class SkillPostEffect : public SkillEffectBase
{
public:
    /// Null without a view or its layout.
    static SkillPostEffect* create(SkillViewBase* view);

    bool init() override;
    void onEnter() override;
    void onExit() override;
    const engine::Size& getContentSize() const override;
    void completedAnimationSequenceNamed(const char* name) override;
};
