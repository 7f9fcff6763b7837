/*
 * Defines the lab building's life in the scene, its skin, its touches and the two reactions to a
 * click, one for the locked and one for the unlocked state. isTouched and isUnlocked both answer
 * false.
 */
#include "Game/Skill/LabBuilding.h"

#include "Engine/Platform/NotBuiltYet.h"

LabBuilding* LabBuilding::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool LabBuilding::init()
{
    NOT_BUILT_YET;
    return false;
}

void LabBuilding::onEnter()
{
    NOT_BUILT_YET;
}

void LabBuilding::onExit()
{
    NOT_BUILT_YET;
}

void LabBuilding::setHide(bool)
{
    NOT_BUILT_YET;
}

// False reports that no skin was loaded, so a caller should not count on one.
bool LabBuilding::loadBuildingSkin()
{
    NOT_BUILT_YET;
    return false;
}

void LabBuilding::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

bool LabBuilding::isTouched(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

bool LabBuilding::isUnlocked()
{
    NOT_BUILT_YET;
    return false;
}

void LabBuilding::onClickedIfLocked()
{
    NOT_BUILT_YET;
}

void LabBuilding::onClickedIfUnlocked()
{
    NOT_BUILT_YET;
}

void LabBuilding::playProfessionAnim(int)
{
    NOT_BUILT_YET;
}

void LabBuilding::openUI()
{
    NOT_BUILT_YET;
}
