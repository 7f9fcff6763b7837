/*
 * Defines a menu with enter, exit, close and touch handlers and a StoreLayer as its delegate.
 * create gives null, and init and ccTouchBegan give false.
 */
#include "Game/Barn/BarnStartMenu.h"

#include "Engine/Platform/NotBuiltYet.h"

BarnStartMenu* BarnStartMenu::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool BarnStartMenu::init()
{
    NOT_BUILT_YET;
    return false;
}

void BarnStartMenu::onEnter()
{
    NOT_BUILT_YET;
}

void BarnStartMenu::onExit()
{
    NOT_BUILT_YET;
}

// The delegate comes in as a plain pointer, so passing it transfers no ownership by itself.
void BarnStartMenu::setDelegate(StoreLayer*)
{
    NOT_BUILT_YET;
}

void BarnStartMenu::close()
{
    NOT_BUILT_YET;
}

bool BarnStartMenu::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void BarnStartMenu::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void BarnStartMenu::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}
