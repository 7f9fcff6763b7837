#include "Game/GiftBoxLayers/CGiftService.h"

#include "Engine/Platform/NotBuiltYet.h"

bool CGiftService::isMysticalGift(int)
{
    NOT_BUILT_YET;
    return false;
}

void CGiftService::onMysticalGiftOpened()
{
    NOT_BUILT_YET;
}

void CGiftService::mergeMysticalGifts()
{
    NOT_BUILT_YET;
}
