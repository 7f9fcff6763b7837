#pragma once

#include "Game/Progress/Skills/Cast/SkillControllerBase.h"

/// Steers one cast of the tree zapper.
class SkillFireController : public SkillControllerBase
{
public:
    static SkillFireController* create(engine::Dictionary* output);

    bool init(engine::Dictionary* output) override;
};
