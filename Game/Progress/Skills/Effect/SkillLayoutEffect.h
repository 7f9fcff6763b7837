#pragma once

#include "Game/Progress/Skills/Effect/SkillEffectBase.h"

/// Base of the effects that show a layout. They are as large as it.
class SkillLayoutEffect : public SkillEffectBase
{
public:
    void onExit() override;

protected:
    /// False without the layout.
    bool load(const char* file, const engine::Point& anchor);
};
