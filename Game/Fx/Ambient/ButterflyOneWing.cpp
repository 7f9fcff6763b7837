/*
 * Leaves m_options empty whatever text setOption() gets. newInstance() gives null, and init()
 * answers false where the base class answers true.
 */
#include "Game/Fx/Ambient/ButterflyOneWing.h"

#include "Engine/Platform/NotBuiltYet.h"

ButterflyBase* ButterflyOneWing::newInstance()
{
    NOT_BUILT_YET;
    return nullptr;
}

void ButterflyOneWing::setOption(const char*)
{
    NOT_BUILT_YET;
}

bool ButterflyOneWing::init()
{
    NOT_BUILT_YET;
    return false;
}

void ButterflyOneWing::draw()
{
    NOT_BUILT_YET;
}

void ButterflyOneWing::update()
{
    NOT_BUILT_YET;
}
