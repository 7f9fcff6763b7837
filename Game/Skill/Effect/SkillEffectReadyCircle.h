#pragma once

#include "Game/Skill/Effect/SkillEffectBase.h"

/// Pulsing rings around a target that waits for a tap.
class SkillEffectReadyCircle : public SkillEffectBase
{
public:
    /// Null without a target.
    static SkillEffectReadyCircle* create(engine::Node* target);

    bool init() override;
    void setCircleScale(float scale);

protected:
    void runCircleAction(engine::Node* ring);
    void runNextCircle(float);
};
