/*
 * Defines RareSeedBuilding's life cycle, click and help-bubble methods, whose bodies run the
 * NOT_BUILT_YET marker. Results are null or false, and the bubble methods do not call each other.
 */
#include "Game/LabBarn/RareSeedBuilding.h"

#include "Engine/Platform/NotBuiltYet.h"

// Returns null and skips init(), so the pointer needs a test before use.
RareSeedBuilding* RareSeedBuilding::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

RareSeedBuilding::RareSeedBuilding()
{
    NOT_BUILT_YET;
}

RareSeedBuilding::~RareSeedBuilding() = default;

bool RareSeedBuilding::init()
{
    NOT_BUILT_YET;
    return false;
}

void RareSeedBuilding::onEnter()
{
    NOT_BUILT_YET;
}

void RareSeedBuilding::onExit()
{
    NOT_BUILT_YET;
}

void RareSeedBuilding::setHide(bool)
{
    NOT_BUILT_YET;
}

bool RareSeedBuilding::loadBuildingSkin()
{
    NOT_BUILT_YET;
    return false;
}

// Answers false, which leads code that chooses a click handler by it to onClickedIfLocked().
bool RareSeedBuilding::isUnlocked()
{
    NOT_BUILT_YET;
    return false;
}

void RareSeedBuilding::onClickedIfLocked()
{
    NOT_BUILT_YET;
}

void RareSeedBuilding::onClickedIfUnlocked()
{
    NOT_BUILT_YET;
}

void RareSeedBuilding::openUI()
{
    NOT_BUILT_YET;
}

void RareSeedBuilding::updateRareSeedBuilding()
{
    NOT_BUILT_YET;
}

void RareSeedBuilding::checkCanBeHelped()
{
    NOT_BUILT_YET;
}

void RareSeedBuilding::showBubble()
{
    NOT_BUILT_YET;
}

void RareSeedBuilding::removeBubble()
{
    NOT_BUILT_YET;
}

void RareSeedBuilding::onClickHelp(engine::Object*)
{
    NOT_BUILT_YET;
}

void RareSeedBuilding::buddyHelped(int, int)
{
    NOT_BUILT_YET;
}
