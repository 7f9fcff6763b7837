#pragma once

#include "Game/Skill/Cast/SkillControllerBase.h"

#include <vector>

/// Marks the beehives and sends a swarm out from one. The hives' own bees stay home meanwhile.
class SkillBeeController : public SkillControllerBase
{
public:
    static SkillBeeController* create(engine::Dictionary* output);

    SkillBeeController();
    ~SkillBeeController() override;
    bool init(engine::Dictionary* output) override;
    void onSkillViewEvent(SkillViewBase* view, SkillViewEvent event) override;

private:
    std::vector<engine::Ref<AreaBase>> m_stoppedHives;
    std::vector<engine::Ref<AreaBase>> m_reservedCrops;
};
