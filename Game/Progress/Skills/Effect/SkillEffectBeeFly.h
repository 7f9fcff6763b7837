#pragma once

#include "Game/Progress/Skills/Effect/SkillEffectBase.h"

#include <vector>

class AreaBase;
class MakerUI;
class Plant;
class SkillBeeSprite;

/// Swarm that flies from a beehive to its crops and back.
class SkillEffectBeeFly : public SkillEffectBase
{
public:
    /// Bees may share a crop. Null without crops.
    static SkillEffectBeeFly* create(MakerUI* hive, int beeCount, const std::vector<AreaBase*>& crops);

    SkillEffectBeeFly();
    ~SkillEffectBeeFly() override;

    using SkillEffectBase::init;
    bool init(MakerUI* hive, int beeCount, const std::vector<AreaBase*>& crops);

    void onEnter() override;
    void onExit() override;

    void onPollinatePlant(SkillBeeSprite* bee);
    void beeRunFinish();

private:
    struct Flight
    {
        engine::Ref<SkillBeeSprite> bee;
        engine::Ref<Plant> crop;
    };
    void pollinate(Plant& crop);

    engine::Ref<MakerUI> m_hive;
    std::vector<Flight> m_flights;
    int m_home = 0;     ///< bees that are back
    unsigned m_hum = 0; ///< the sound
};
