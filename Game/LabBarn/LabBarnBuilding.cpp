/*
 * Defines LabBarnBuilding's map-building overrides and panel movement, whose bodies run the
 * NOT_BUILT_YET marker. The yes-or-no methods answer false, and skillClasses is neither read nor
 * filled.
 */
#include "Game/LabBarn/LabBarnBuilding.h"

#include "Engine/Platform/NotBuiltYet.h"

// Returns null without calling init(), so a caller must test it before placing the building on the
// map.
LabBarnBuilding* LabBarnBuilding::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool LabBarnBuilding::init()
{
    NOT_BUILT_YET;
    return false;
}

void LabBarnBuilding::onEnter()
{
    NOT_BUILT_YET;
}

void LabBarnBuilding::onExit()
{
    NOT_BUILT_YET;
}

void LabBarnBuilding::setHide(bool)
{
    NOT_BUILT_YET;
}

bool LabBarnBuilding::loadBuildingSkin()
{
    NOT_BUILT_YET;
    return false;
}

bool LabBarnBuilding::isTouched(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

// The answer is false, so code that picks a click handler by it takes onClickedIfLocked().
bool LabBarnBuilding::isUnlocked()
{
    NOT_BUILT_YET;
    return false;
}

void LabBarnBuilding::onClickedIfLocked()
{
    NOT_BUILT_YET;
}

void LabBarnBuilding::onClickedIfUnlocked()
{
    NOT_BUILT_YET;
}

void LabBarnBuilding::openUI()
{
    NOT_BUILT_YET;
}

void LabBarnBuilding::updateAppearance()
{
    NOT_BUILT_YET;
}

void LabBarnBuilding::setLabBarnPanelOpacity(int)
{
    NOT_BUILT_YET;
}

void LabBarnBuilding::checkMapBuildingPosition()
{
    NOT_BUILT_YET;
}

void LabBarnBuilding::setPanelFly(bool, const char*)
{
    NOT_BUILT_YET;
}

void LabBarnBuilding::panelFlyBack()
{
    NOT_BUILT_YET;
}
