/*
 * Defines the creation, actions and tap handlers of Circus, none of which reads its arguments.
 */
#include "Game/MapObject/Building/Circus.h"

#include "Engine/Platform/NotBuiltYet.h"

Circus* Circus::create(AreaData*)
{
    NOT_BUILT_YET;
    // The record is neither read nor kept, so it stays with the caller, who has to expect null.
    return nullptr;
}

void Circus::startAction()
{
    NOT_BUILT_YET;
}

void Circus::stopAction()
{
    NOT_BUILT_YET;
}

void Circus::onEnter()
{
    NOT_BUILT_YET;
}

void Circus::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void Circus::onTappedInNeighbor()
{
    NOT_BUILT_YET;
}

void Circus::onTappedInHome()
{
    NOT_BUILT_YET;
}
