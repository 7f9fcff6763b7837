/*
 * Answers two material lookups of a cookbook, with 0 and with null.
 */
#include "Game/Kitchen/Cookbook.h"

#include "Engine/Platform/NotBuiltYet.h"

int Cookbook::getMaterial(int) const
{
    NOT_BUILT_YET;
    return 0;
}

const CookMaterial* Cookbook::getMaterialByIndex(int) const
{
    NOT_BUILT_YET;
    return nullptr;
}
