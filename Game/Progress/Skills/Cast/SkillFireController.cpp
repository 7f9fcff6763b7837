/*
 * Starts a tree zapper cast, storing the output data before the view is made, because the view may
 * read it while being set up.
 */
#include "Game/Progress/Skills/Cast/SkillFireController.h"

#include "Game/Progress/Skills/Cast/SkillFire.h"

SkillFireController* SkillFireController::create(engine::Dictionary* output)
{
    return engine::make<SkillFireController>(output);
}

bool SkillFireController::init(engine::Dictionary* output)
{
    SkillControllerBase::init(output);
    m_skillId = SkillIdTreeZapper;
    addScreenView(SkillFire::create(this));
    return true;
}
