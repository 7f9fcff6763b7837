#include "Game/Fishing/CFishingController.h"

#include "Engine/Platform/NotBuiltYet.h"

void CFishingController::requestTradeBait(int, int)
{
    NOT_BUILT_YET;
}

void CFishingController::addFavoriteFishBait(int)
{
    NOT_BUILT_YET;
}

void CFishingController::removeFavoriteFishBait(int)
{
    NOT_BUILT_YET;
}

bool CFishingController::isFavoriteFishBait(int)
{
    NOT_BUILT_YET;
    return false;
}

bool CFishingController::hasFavoriteFishBait()
{
    NOT_BUILT_YET;
    return false;
}

void CFishingController::saveFavorite()
{
    NOT_BUILT_YET;
}
