/*
 * Defines KitchenData's power and utensil methods, where the two queries answer 0 and false
 * whatever the arguments.
 */
#include "Game/Kitchen/KitchenData.h"

#include "Engine/Platform/NotBuiltYet.h"

void KitchenData::setPower(int, bool)
{
    NOT_BUILT_YET;
}

int KitchenData::getUtensil(int) const
{
    NOT_BUILT_YET;
    return 0;
}

bool KitchenData::hasUtensil(int, int) const
{
    NOT_BUILT_YET;
    return false;
}

void KitchenData::clear()
{
    NOT_BUILT_YET;
}
