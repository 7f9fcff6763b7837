#include "Game/Fishing/Items/CFishingRod.h"

#include "Engine/Platform/NotBuiltYet.h"

int CFishingRod::getCostKind() const
{
    NOT_BUILT_YET;
    return 0;
}

int CFishingRod::getCostNum() const
{
    NOT_BUILT_YET;
    return 0;
}

bool CFishingRod::isBetter(CFishingRod*) const
{
    NOT_BUILT_YET;
    return false;
}
