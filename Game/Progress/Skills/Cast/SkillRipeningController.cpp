/*
 * Starts the ripening cast with a single view over the whole screen, which has no target and finds
 * its own plants.
 */
#include "Game/Progress/Skills/Cast/SkillRipeningController.h"

#include "Game/Progress/Skills/Cast/SkillRipeningView.h"

SkillRipeningController* SkillRipeningController::create(engine::Dictionary* output)
{
    return engine::make<SkillRipeningController>(output);
}

bool SkillRipeningController::init(engine::Dictionary* output)
{
    SkillControllerBase::init(output);
    m_skillId = SkillIdRipeningGas;
    addScreenView(SkillRipeningView::create(nullptr, this));
    return true;
}
