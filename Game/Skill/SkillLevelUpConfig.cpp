/*
 * Overrides how one level's entry is made from its data, and gives null for it.
 */
#include "Game/Skill/SkillLevelUpConfig.h"

#include "Engine/Platform/NotBuiltYet.h"

engine::Dictionary* SkillLevelUpConfig::createOneLevelConfigDict(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    return nullptr;
}
