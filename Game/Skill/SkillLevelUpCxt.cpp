/*
 * Defines the context of a skill's level-up: parsing, the items it takes and the material
 * obtained. The count is zero and the dictionary is null, so callers must test the latter before
 * they read from it.
 */
#include "Game/Skill/SkillLevelUpCxt.h"

#include "Engine/Platform/NotBuiltYet.h"

SkillLevelUpCxt::SkillLevelUpCxt()
{
    NOT_BUILT_YET;
}

void SkillLevelUpCxt::parse(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void SkillLevelUpCxt::parseLevelupData(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

int SkillLevelUpCxt::itemConsumedInLevelUp(int)
{
    NOT_BUILT_YET;
    return 0;
}

engine::Dictionary* SkillLevelUpCxt::getObtainedMaterial()
{
    NOT_BUILT_YET;
    return nullptr;
}

void SkillLevelUpCxt::updateAreaBaseForLevelup()
{
    NOT_BUILT_YET;
}
