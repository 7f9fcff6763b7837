#pragma once

#include "Game/Progress/Skills/Cast/SkillControllerBase.h"

#include <vector>

class MakerUI;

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
    /// No other bees visit them until this swarm has.
    std::vector<AreaBase*> reserveCrops(int count) const;
    void save(const AreaBase& hive, const std::vector<AreaBase*>& crops) const;

    std::vector<engine::Ref<MakerUI>> m_stoppedHives;
};
