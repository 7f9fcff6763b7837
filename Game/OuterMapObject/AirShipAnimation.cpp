/*
 * Defines the animation of a single airship: leaving, coming back, landing and resting. The bodies
 * other than the destructor go through NOT_BUILT_YET, and those with a result then return null or
 * false.
 */
#include "Game/OuterMapObject/AirShipAnimation.h"

#include "Engine/Platform/NotBuiltYet.h"

AirShipAnimation* AirShipAnimation::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

AirShipAnimation::~AirShipAnimation() = default;

bool AirShipAnimation::init()
{
    NOT_BUILT_YET;
    return false;
}

// Takes a plain pointer, which by itself does not keep the manager alive.
void AirShipAnimation::setDelegate(AirShipAnimationManager*)
{
    NOT_BUILT_YET;
}

void AirShipAnimation::flyAway()
{
    NOT_BUILT_YET;
}

void AirShipAnimation::setActivityVisible(bool)
{
    NOT_BUILT_YET;
}

void AirShipAnimation::reset()
{
    NOT_BUILT_YET;
}

// Const, so asking for the state can't change the ship's ordinary members.
bool AirShipAnimation::isOnSite() const
{
    NOT_BUILT_YET;
    return false;
}

bool AirShipAnimation::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

void AirShipAnimation::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void AirShipAnimation::moveOn()
{
    NOT_BUILT_YET;
}

void AirShipAnimation::comeBack()
{
    NOT_BUILT_YET;
}

void AirShipAnimation::land()
{
    NOT_BUILT_YET;
}

void AirShipAnimation::rest()
{
    NOT_BUILT_YET;
}
