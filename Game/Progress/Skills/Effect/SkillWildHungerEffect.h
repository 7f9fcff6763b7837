#pragma once

#include "Game/Progress/Skills/Effect/SkillLayoutEffect.h"

/// Mark over an animal whose wild hunger is ready.
class SkillWildHungerEffect : public SkillLayoutEffect
{
public:
    /// Null without its layout.
    static SkillWildHungerEffect* create();

    bool init() override;
    void onEnter() override;
    void completedAnimationSequenceNamed(const char* name) override;
};
