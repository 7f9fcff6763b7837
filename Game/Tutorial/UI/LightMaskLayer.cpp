/*
 * Each member runs only the NOT_BUILT_YET marker; create() then returns nullptr and init() false.
 */
#include "Game/Tutorial/UI/LightMaskLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

LightMaskLayer* LightMaskLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool LightMaskLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

// Six arguments land here and seven in the overload below. Numbers and bools convert into each
// other, so leaving one out of a seven-argument call still compiles and picks this one.
void LightMaskLayer::setup(float, float, float, bool, unsigned char, bool)
{
    NOT_BUILT_YET;
}

void LightMaskLayer::setup(float, float, float, float, bool, unsigned char, bool)
{
    NOT_BUILT_YET;
}

void LightMaskLayer::moveHole(float, float, float, float)
{
    NOT_BUILT_YET;
}

void LightMaskLayer::moveRect(float, float, float, float, float)
{
    NOT_BUILT_YET;
}

void LightMaskLayer::onEnter()
{
    NOT_BUILT_YET;
}

void LightMaskLayer::onExit()
{
    NOT_BUILT_YET;
}
