/*
 * Covers a gift cell's creation, its icon, label and button set-up, its animations and its
 * callbacks. The factory and getIcon give null, and both init and initMenuButton give false, so
 * callers have to check these results before going on.
 */
#include "Game/GiftBoxLayers/CGiftBoxCell.h"

#include "Engine/Platform/NotBuiltYet.h"

CGiftBoxCell* CGiftBoxCell::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CGiftBoxCell::init()
{
    NOT_BUILT_YET;
    return false;
}

void CGiftBoxCell::onEnter()
{
    NOT_BUILT_YET;
}

void CGiftBoxCell::onExit()
{
    NOT_BUILT_YET;
}

// The two strings have the same type, so swapping them still compiles. Keep their order in step
// with the header.
void CGiftBoxCell::update(CGiftBoxLayerImp*, const std::string&, const std::string&)
{
    NOT_BUILT_YET;
}

// The sprite pointer is null, so code that styles the icon must test it first.
engine::Sprite* CGiftBoxCell::getIcon()
{
    NOT_BUILT_YET;
    return nullptr;
}

void CGiftBoxCell::showOutGlow(bool)
{
    NOT_BUILT_YET;
}

void CGiftBoxCell::playUsedAnimation(int)
{
    NOT_BUILT_YET;
}

void CGiftBoxCell::playFlyToBarnAnimation()
{
    NOT_BUILT_YET;
}

void CGiftBoxCell::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

// Three C strings stand side by side here, and the compiler cannot catch a wrong order.
void CGiftBoxCell::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void CGiftBoxCell::initWithGiftIdx(const std::string&)
{
    NOT_BUILT_YET;
}

void CGiftBoxCell::initGiftIcon()
{
    NOT_BUILT_YET;
}

void CGiftBoxCell::setIcon(const char*)
{
    NOT_BUILT_YET;
}

// Reports a result, unlike the neighbouring initGiftIcon and initSecondFarmMark, which return
// nothing.
bool CGiftBoxCell::initMenuButton(StoreData*)
{
    NOT_BUILT_YET;
    return false;
}

void CGiftBoxCell::setLabels()
{
    NOT_BUILT_YET;
}

void CGiftBoxCell::updateTitle(const std::string&, float)
{
    NOT_BUILT_YET;
}

void CGiftBoxCell::initSecondFarmMark()
{
    NOT_BUILT_YET;
}

void CGiftBoxCell::addAvatarSignIcon(bool, int, const char*, const engine::Point&)
{
    NOT_BUILT_YET;
}
