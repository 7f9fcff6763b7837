#include "Game/HUD/HUDLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

void HUDLayer::layoutLeftBottomBtn()
{
    NOT_BUILT_YET;
}

void HUDLayer::isShowHUDLayout(bool)
{
    NOT_BUILT_YET;
}

void HUDLayer::isTouchHUDLayout(bool)
{
    NOT_BUILT_YET;
}
