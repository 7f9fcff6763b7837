/*
 * Takes a place and a rotation without storing them, so getX() to getRotZ() of the base class keep
 * returning the 0 their members start with.
 */
#include "Game/Fx/Ambient/ButterflyBase.h"

#include "Engine/Platform/NotBuiltYet.h"

void ButterflyBase::setPosition(float, float, float)
{
    NOT_BUILT_YET;
}

void ButterflyBase::setRotation(float, float, float)
{
    NOT_BUILT_YET;
}
