/*
 * Receives the creation, selection and animation calls of an animated menu item, each ending at
 * NOT_BUILT_YET. Both create overloads return null, and the selected and unselected callbacks do
 * not call selectAnimation or unselectAnimation.
 */
#include "Game/Animation/CAnimatedMenuItem.h"

#include "Engine/Platform/NotBuiltYet.h"

// Takes one node more than the other overload. The number of arguments decides, so a null third
// node still picks this one and doesn't fall back to the other.
CAnimatedMenuItem* CAnimatedMenuItem::create(engine::Node*, engine::Node*, engine::Node*, const engine::MenuHandler&)
{
    NOT_BUILT_YET;
    return nullptr;
}

CAnimatedMenuItem* CAnimatedMenuItem::create(engine::Node*, engine::Node*, const engine::MenuHandler&)
{
    NOT_BUILT_YET;
    return nullptr;
}

void CAnimatedMenuItem::selectAnimation()
{
    NOT_BUILT_YET;
}

void CAnimatedMenuItem::unselectAnimation()
{
    NOT_BUILT_YET;
}

void CAnimatedMenuItem::startAnimation()
{
    NOT_BUILT_YET;
}

// Independent of setEnabled: neither calls the other.
void CAnimatedMenuItem::enableAnimated(bool)
{
    NOT_BUILT_YET;
}

void CAnimatedMenuItem::setOriginalScale(float)
{
    NOT_BUILT_YET;
}

void CAnimatedMenuItem::selected()
{
    NOT_BUILT_YET;
}

void CAnimatedMenuItem::unselected()
{
    NOT_BUILT_YET;
}

void CAnimatedMenuItem::setEnabled(bool)
{
    NOT_BUILT_YET;
}

void CAnimatedMenuItem::onEnter()
{
    NOT_BUILT_YET;
}
