#pragma once

#include "Game/Skill/Effect/SkillEffectBase.h"

/// Burst over a machine that got extra goods. It goes by itself.
class SkillOutOfNowhereEffect : public SkillEffectBase
{
public:
    /// Null without its layout.
    static SkillOutOfNowhereEffect* create();

    bool init() override;
    void onEnter() override;
    void onExit() override;
    const engine::Size& getContentSize() const override;
    void completedAnimationSequenceNamed(const char* name) override;
};
