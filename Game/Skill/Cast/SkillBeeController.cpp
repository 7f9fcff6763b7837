/*
 * Runs NOT_BUILT_YET in each method but the destructor; create gives null and init false.
 */
#include "Game/Skill/Cast/SkillBeeController.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Skill/Cast/SkillViewBase.h"

SkillBeeController* SkillBeeController::create(engine::Dictionary*)
{
    NOT_BUILT_YET;
    return nullptr;
}

SkillBeeController::SkillBeeController()
{
    NOT_BUILT_YET;
}

// The two vectors of Ref release their hives and crops by themselves.
SkillBeeController::~SkillBeeController() = default;

bool SkillBeeController::init(engine::Dictionary*)
{
    NOT_BUILT_YET;
    return false;
}

void SkillBeeController::onSkillViewEvent(SkillViewBase*, SkillViewEvent)
{
    NOT_BUILT_YET;
}
