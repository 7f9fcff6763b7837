#pragma once

#include "Game/Progress/Skills/Cast/SkillControllerBase.h"

/// Marks the animals or machines that a batch skill can work on.
class SkillBatchController : public SkillControllerBase
{
public:
    /// Null when there is no target.
    static SkillBatchController* create(engine::Dictionary* output, SkillId id);

    using SkillControllerBase::init;
    void onSkillViewEvent(SkillViewBase* view, SkillViewEvent event) override;
    virtual bool init(engine::Dictionary* output, SkillId id);

protected:
    /// These two give the object a view when it qualifies.
    bool initWithAnimals(AreaBase* animal);
    bool initWithGears(AreaBase* machine);
};
