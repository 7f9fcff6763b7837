#include "Game/HUD/HUDLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

void HUDLayer::RCBalloonTouched(engine::Node*)
{
    NOT_BUILT_YET;
}

void HUDLayer::giftBoxAction(engine::Node*)
{
    NOT_BUILT_YET;
}

void HUDLayer::onGiftBoxPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

void HUDLayer::starActionForBalloon(engine::Node*)
{
    NOT_BUILT_YET;
}

void HUDLayer::starFadeOut(engine::Node*)
{
    NOT_BUILT_YET;
}

void HUDLayer::starRemoved(engine::Node*)
{
    NOT_BUILT_YET;
}
