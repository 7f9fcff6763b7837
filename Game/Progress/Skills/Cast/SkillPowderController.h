#pragma once

#include "Game/Progress/Skills/Cast/SkillControllerBase.h"

/// Starts the frugal powder at the plot nearest to the screen centre.
class SkillPowderController : public SkillControllerBase
{
public:
    static SkillPowderController* create(engine::Dictionary* output);

    bool init(engine::Dictionary* output) override;
};
