/*
 * Gives null from create and false from init, and takes view events without acting on them.
 * Callers must check the created pointer before they use it.
 */
#include "Game/Skill/Cast/SkillProduceController.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Skill/Cast/SkillViewBase.h"

SkillProduceController* SkillProduceController::create(engine::Dictionary*)
{
    NOT_BUILT_YET;
    return nullptr;
}

// The output dictionary is not read, so its content has no effect on the result.
bool SkillProduceController::init(engine::Dictionary*)
{
    NOT_BUILT_YET;
    return false;
}

void SkillProduceController::onSkillViewEvent(SkillViewBase*, SkillViewEvent)
{
    NOT_BUILT_YET;
}
