/*
 * Pairs a create that gives null with an init that gives false, so a caller must check the pointer
 * before it uses the controller.
 */
#include "Game/Skill/Cast/SkillPowderController.h"

#include "Engine/Platform/NotBuiltYet.h"

SkillPowderController* SkillPowderController::create(engine::Dictionary*)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool SkillPowderController::init(engine::Dictionary*)
{
    NOT_BUILT_YET;
    return false;
}
