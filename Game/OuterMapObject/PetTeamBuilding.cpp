/*
 * Defines the members of PetTeamBuilding, whose bodies are the NOT_BUILT_YET macro, with null,
 * false or an empty string after it where a result is due.
 */
#include "Game/OuterMapObject/PetTeamBuilding.h"

#include "Engine/Platform/NotBuiltYet.h"

PetTeamBuilding* PetTeamBuilding::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

PetTeamBuilding* PetTeamBuilding::sharedInstance()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Node* PetTeamBuilding::sharedBuildingNode()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool PetTeamBuilding::init()
{
    NOT_BUILT_YET;
    return false;
}

void PetTeamBuilding::openUI()
{
    NOT_BUILT_YET;
}

void PetTeamBuilding::unlockFeature()
{
    NOT_BUILT_YET;
}

bool PetTeamBuilding::showGuideLayerIfNeed()
{
    NOT_BUILT_YET;
    return false;
}

void PetTeamBuilding::setBalloonColor(const engine::Color3B&)
{
    NOT_BUILT_YET;
}

std::string PetTeamBuilding::getBuildingName()
{
    NOT_BUILT_YET;
    return {};
}

bool PetTeamBuilding::loadBuildingSkin()
{
    NOT_BUILT_YET;
    return false;
}

bool PetTeamBuilding::isTouched(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

bool PetTeamBuilding::isUnlocked()
{
    NOT_BUILT_YET;
    return false;
}

void PetTeamBuilding::onClickedIfLocked()
{
    NOT_BUILT_YET;
}

void PetTeamBuilding::onClickedIfUnlocked()
{
    NOT_BUILT_YET;
}

void PetTeamBuilding::setHide(bool)
{
    NOT_BUILT_YET;
}
