/*
 * Defines KitchenCookingLayer's touch handlers and press methods, which run the NOT_BUILT_YET
 * marker and, where a result is due, give a fixed one. The answers agree with each other: no touch
 * is taken, none lies in a sprite, and there is no touched sprite.
 */
#include "Game/Kitchen/KitchenCookingLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

bool KitchenCookingLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void KitchenCookingLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

bool KitchenCookingLayer::touchInSpriteAreaAndAction(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

// Neither pointer is dereferenced, so the answer is false for a null sprite as well.
bool KitchenCookingLayer::isTouchInSprite(engine::Touch*, engine::Sprite*)
{
    NOT_BUILT_YET;
    return false;
}

// Null means that no sprite is touched, so a caller has to test it before use.
engine::Sprite* KitchenCookingLayer::getTouchedSprite()
{
    NOT_BUILT_YET;
    return nullptr;
}

void KitchenCookingLayer::enlargeSpriteFromTouch()
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::restoreSpriteFromTouch()
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::showTouchedIconName()
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::touchAwayAndAction(engine::Touch*)
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::scheduleDecreaseScrollDistance(float)
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::setup(engine::MenuItem*, const char*, float, float, bool)
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::selected(void*)
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::unselected(void*)
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::remove(engine::Node*, KitchenCookingLayer::PressRecord*)
{
    NOT_BUILT_YET;
}

void KitchenCookingLayer::clear()
{
    NOT_BUILT_YET;
}
