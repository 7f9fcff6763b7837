#include "Game/Ads/AdCenter.h"

#include "Engine/Platform/NotBuiltYet.h"

void AdCenter::cancelAllAd()
{
    NOT_BUILT_YET;
}
