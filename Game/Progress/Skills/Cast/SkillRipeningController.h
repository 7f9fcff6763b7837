#pragma once

#include "Game/Progress/Skills/Cast/SkillControllerBase.h"

/// Steers one cast of the ripening gas.
class SkillRipeningController : public SkillControllerBase
{
public:
    static SkillRipeningController* create(engine::Dictionary* output);

    bool init(engine::Dictionary* output) override;
};
