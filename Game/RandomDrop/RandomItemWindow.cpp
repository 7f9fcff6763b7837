/*
 * Defines the window that presents a random item by name and picture.
 */
#include "Game/RandomDrop/RandomItemWindow.h"

#include "Engine/Platform/NotBuiltYet.h"

// The name comes by reference and the sprite by pointer; neither is stored here.
RandomItemWindow::RandomItemWindow(const std::string&, engine::Sprite*)
{
    NOT_BUILT_YET;
}

void RandomItemWindow::onEnter()
{
    NOT_BUILT_YET;
}

void RandomItemWindow::onExit()
{
    NOT_BUILT_YET;
}

bool RandomItemWindow::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    // Touches are not claimed, following the cocos2d meaning of false.
    return false;
}

void RandomItemWindow::setItemNum(int)
{
    NOT_BUILT_YET;
}

void RandomItemWindow::menuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}
