/*
 * Apart from the defaulted destructor, each member runs only the NOT_BUILT_YET marker; create()
 * and runAction() then return nullptr, and init() returns false.
 */
#include "Game/Tutorial/UI/LightSpotEx.h"

#include "Engine/Platform/NotBuiltYet.h"

LightSpotEx* LightSpotEx::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

LightSpotEx::~LightSpotEx() = default;

bool LightSpotEx::init()
{
    NOT_BUILT_YET;
    return false;
}

void LightSpotEx::setup(float, float, float)
{
    NOT_BUILT_YET;
}

void LightSpotEx::moveTo(float, float, float)
{
    NOT_BUILT_YET;
}

void LightSpotEx::scaleTo(float, float)
{
    NOT_BUILT_YET;
}

void LightSpotEx::setOpacity(unsigned char)
{
    NOT_BUILT_YET;
}

void LightSpotEx::setProperty(const char*, const float&)
{
    NOT_BUILT_YET;
}

// The result would come back through the reference, which this body does not write, so the
// caller's variable keeps the value it had before the call.
void LightSpotEx::getProperty(const char*, float&) const
{
    NOT_BUILT_YET;
}

engine::Action* LightSpotEx::runAction(engine::Action*)
{
    NOT_BUILT_YET;
    return nullptr;
}

void LightSpotEx::onEnter()
{
    NOT_BUILT_YET;
}

void LightSpotEx::onExit()
{
    NOT_BUILT_YET;
}

void LightSpotEx::draw()
{
    NOT_BUILT_YET;
}
