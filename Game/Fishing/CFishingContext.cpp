#include "Game/Fishing/CFishingContext.h"

#include "Engine/Platform/NotBuiltYet.h"

int CFishingContext::getMaxFishingChance() const
{
    NOT_BUILT_YET;
    return 0;
}

void CFishingContext::setCurrFishingChance(int)
{
    NOT_BUILT_YET;
}

bool CFishingContext::isNetFishing() const
{
    NOT_BUILT_YET;
    return false;
}
