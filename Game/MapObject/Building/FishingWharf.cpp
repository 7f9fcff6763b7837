/*
 * Defines the wharf, its two static access functions, and its touch and unlock handling. Both
 * access functions return null, and the questions about skin, touch and unlocking are answered
 * with false after NOT_BUILT_YET.
 */
#include "Game/MapObject/Building/FishingWharf.h"

#include "Engine/Platform/NotBuiltYet.h"

FishingWharf* FishingWharf::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

FishingWharf* FishingWharf::sharedInstance()
{
    NOT_BUILT_YET;
    // Nothing is created or cached here, so each caller has to test the pointer before using it.
    return nullptr;
}

bool FishingWharf::init()
{
    NOT_BUILT_YET;
    return false;
}

void FishingWharf::tryEnterFishing(int)
{
    NOT_BUILT_YET;
}

void FishingWharf::resetWharfImage()
{
    NOT_BUILT_YET;
}

void FishingWharf::onEnter()
{
    NOT_BUILT_YET;
}

void FishingWharf::onExit()
{
    NOT_BUILT_YET;
}

bool FishingWharf::loadBuildingSkin()
{
    NOT_BUILT_YET;
    return false;
}

bool FishingWharf::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void FishingWharf::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void FishingWharf::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

bool FishingWharf::isTouched(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

bool FishingWharf::isUnlocked()
{
    NOT_BUILT_YET;
    // The wharf reports itself as locked, so a caller that asks first doesn't go on to
    // onClickedIfUnlocked.
    return false;
}

void FishingWharf::onClickedIfUnlocked()
{
    NOT_BUILT_YET;
}
