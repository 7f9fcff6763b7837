#pragma once

#include "Game/Progress/Skills/Effect/SkillEffectBase.h"

/// Pulsing rings around a target that waits for a tap.
class SkillEffectReadyCircle : public SkillEffectBase
{
public:
    /// Null without a target.
    static SkillEffectReadyCircle* create(engine::Node* target);

    using SkillEffectBase::init;
    bool init(engine::Node* target);
    /// Of the rings, not of the effect.
    void setCircleScale(float scale);

private:
    static void runCircleAction(engine::Node* ring);
    void runNextCircle(float);

    int m_pulsing = 0;
};
