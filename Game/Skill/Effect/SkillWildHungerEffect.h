#pragma once

#include "Game/Skill/Effect/SkillEffectBase.h"

/// Mark over an animal whose wild hunger is ready.
class SkillWildHungerEffect : public SkillEffectBase
{
public:
    /// Null without its layout.
    static SkillWildHungerEffect* create();

    bool init() override;
    void onEnter() override;
    void onExit() override;
    const engine::Size& getContentSize() const override;
    void completedAnimationSequenceNamed(const char* name) override;
};
