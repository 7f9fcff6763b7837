/*
 * Runs NOT_BUILT_YET in each method, whichever way in is taken: create gives null, and init,
 * initWithAnimals and initWithGears all give false without a look at their arguments.
 */
#include "Game/Skill/Cast/SkillBatchController.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Skill/Cast/SkillViewBase.h"
#include "Game/Skill/SkillManager.h"

SkillBatchController* SkillBatchController::create(engine::Dictionary*, SkillId)
{
    NOT_BUILT_YET;
    return nullptr;
}

void SkillBatchController::onSkillViewEvent(SkillViewBase*, SkillViewEvent)
{
    NOT_BUILT_YET;
}

bool SkillBatchController::init(engine::Dictionary*, SkillId)
{
    NOT_BUILT_YET;
    return false;
}

bool SkillBatchController::initWithAnimals(AreaBase*)
{
    NOT_BUILT_YET;
    return false;
}

bool SkillBatchController::initWithGears(AreaBase*)
{
    NOT_BUILT_YET;
    return false;
}
