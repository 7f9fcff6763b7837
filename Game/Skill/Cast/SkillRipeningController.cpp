#include "Game/Skill/Cast/SkillRipeningController.h"

#include "Engine/Platform/NotBuiltYet.h"

SkillRipeningController* SkillRipeningController::create(engine::Dictionary*)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool SkillRipeningController::init(engine::Dictionary*)
{
    NOT_BUILT_YET;
    return false;
}
