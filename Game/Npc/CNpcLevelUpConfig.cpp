/*
 * Overrides the level parser with the NOT_BUILT_YET marker and a null dictionary.
 */
#include "Game/Npc/CNpcLevelUpConfig.h"

#include "Engine/Platform/NotBuiltYet.h"

engine::Dictionary* CNpcLevelUpConfig::createOneLevelConfigDict(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    return nullptr;
}
