/*
 * Runs NOT_BUILT_YET in each method but the destructor; init gives false for any dictionary.
 */
#include "Game/Skill/Cast/SkillControllerBase.h"

#include "Engine/Platform/NotBuiltYet.h"

SkillControllerBase::SkillControllerBase()
{
    NOT_BUILT_YET;
}

SkillControllerBase::~SkillControllerBase() = default;

bool SkillControllerBase::init(engine::Dictionary*)
{
    NOT_BUILT_YET;
    return false;
}

void SkillControllerBase::stop()
{
    NOT_BUILT_YET;
}
