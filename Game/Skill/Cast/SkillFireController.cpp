#include "Game/Skill/Cast/SkillFireController.h"

#include "Engine/Platform/NotBuiltYet.h"

SkillFireController* SkillFireController::create(engine::Dictionary*)
{
    NOT_BUILT_YET;
    return nullptr;
}

SkillFireController::~SkillFireController() = default;

bool SkillFireController::init(engine::Dictionary*)
{
    NOT_BUILT_YET;
    return false;
}
