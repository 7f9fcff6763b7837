#include "Game/Fishing/CFishCoinHelper.h"

#include "Engine/Platform/NotBuiltYet.h"

int CFishCoinHelper::getFishCoin()
{
    NOT_BUILT_YET;
    return 0;
}

void CFishCoinHelper::signalFishCoinChanged()
{
    NOT_BUILT_YET;
}
