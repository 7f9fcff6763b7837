/*
 * Runs NOT_BUILT_YET in each body of the shop tip but the defaulted destructor. create() then
 * gives null, the yes-or-no steps false and the two size queries a value-initialised Size.
 */
#include "Game/Store/MyTapTip.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

// Test the result for null before using it, for example before addBgWidth() or
// refreshArrowDirection().
MyTapTip* MyTapTip::create(const char*, const char*, engine::Object*)
{
    NOT_BUILT_YET;
    return nullptr;
}

MyTapTip::MyTapTip(const char*, const char*, engine::Object*)
{
    NOT_BUILT_YET;
}

MyTapTip::~MyTapTip() = default;

bool MyTapTip::init()
{
    NOT_BUILT_YET;
    return false;
}

void MyTapTip::onEnter()
{
    NOT_BUILT_YET;
}

void MyTapTip::onExit()
{
    NOT_BUILT_YET;
}

bool MyTapTip::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

// Virtual like addTipsMessage(), so a derived tip can bring its own size and text.
// addTipsBackground() isn't virtual and stays the same for all of them.
engine::Size MyTapTip::calculateBgSize()
{
    NOT_BUILT_YET;
    return {};
}

bool MyTapTip::addTipsMessage()
{
    NOT_BUILT_YET;
    return false;
}

bool MyTapTip::addTipsBackground()
{
    NOT_BUILT_YET;
    return false;
}

engine::Size MyTapTip::getBGSize() const
{
    NOT_BUILT_YET;
    return {};
}

void MyTapTip::addSprite(engine::Sprite*, const engine::Point&)
{
    NOT_BUILT_YET;
}

void MyTapTip::addBgWidth(float)
{
    NOT_BUILT_YET;
}

void MyTapTip::addBgHeight(float)
{
    NOT_BUILT_YET;
}

void MyTapTip::setMessageFont(const CFontManager::fontConfig&)
{
    NOT_BUILT_YET;
}

void MyTapTip::refreshArrowDirection(int)
{
    NOT_BUILT_YET;
}

// The time is unnamed and unread. The header gives it a default of 0, so the method can be called
// with or without one.
void MyTapTip::removeTapTipsLayer(float)
{
    NOT_BUILT_YET;
}
