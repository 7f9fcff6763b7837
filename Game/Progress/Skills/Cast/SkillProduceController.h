#pragma once

#include "Game/Progress/Skills/Cast/SkillControllerBase.h"

/// Marks the producers that can produce at once and casts on one.
class SkillProduceController : public SkillControllerBase
{
public:
    static SkillProduceController* create(engine::Dictionary* output);

    bool init(engine::Dictionary* output) override;
    void onSkillViewEvent(SkillViewBase* view, SkillViewEvent event) override;
};
