#pragma once

#include "Game/Progress/Skills/Effect/SkillLayoutEffect.h"

/// Burst over a machine that got extra goods. It goes by itself.
class SkillOutOfNowhereEffect : public SkillLayoutEffect
{
public:
    /// Null without its layout.
    static SkillOutOfNowhereEffect* create();

    bool init() override;
    void onEnter() override;
    void completedAnimationSequenceNamed(const char* name) override;

private:
    int m_rounds = 0;
};
