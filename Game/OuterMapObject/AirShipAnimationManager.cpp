/*
 * Defines the manager of the airship animations, whose create() answers null and init() false.
 */
#include "Game/OuterMapObject/AirShipAnimationManager.h"

#include "Engine/Platform/NotBuiltYet.h"

AirShipAnimationManager* AirShipAnimationManager::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool AirShipAnimationManager::init()
{
    NOT_BUILT_YET;
    return false;
}

void AirShipAnimationManager::setActivity(bool)
{
    NOT_BUILT_YET;
}

void AirShipAnimationManager::flyAwayOneShip()
{
    NOT_BUILT_YET;
}
