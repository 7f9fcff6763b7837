/*
 * Gives the required count of a material; the body is the NOT_BUILT_YET marker and a fixed 0 that
 * doesn't depend on the argument.
 */
#include "Game/MapObject/UpgradeMaterials.h"

#include "Engine/Platform/NotBuiltYet.h"

int UpgradeMaterials::getRequiredMaterialCount(int) const
{
    NOT_BUILT_YET;
    return 0;
}
