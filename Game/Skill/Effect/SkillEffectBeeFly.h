#pragma once

#include "Game/Skill/Effect/SkillEffectBase.h"

#include <vector>

class AreaBase;
class SkillBeeSprite;

/// Swarm that flies from a beehive to its crops and back.
class SkillEffectBeeFly : public SkillEffectBase
{
public:
    /// Bees may share a crop. Null without crops.
    static SkillEffectBeeFly* create(AreaBase* hive, int beeCount, const std::vector<AreaBase*>& crops);

    void onEnter() override;

    void onPollinatePlant(SkillBeeSprite* bee);
    void beeRunFinish();
};
