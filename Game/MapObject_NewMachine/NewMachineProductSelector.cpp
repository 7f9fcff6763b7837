/*
 * Defines a product selector made through a static create, with steps that report success as a
 * bool.
 */
#include "Game/MapObject_NewMachine/NewMachineProductSelector.h"

#include "Engine/Platform/NotBuiltYet.h"

NewMachineProductSelector* NewMachineProductSelector::create(IMachineProductSelectorController*)
{
    NOT_BUILT_YET;
    // Callers must test for null before showing the selector or adding it to a parent.
    return nullptr;
}

void NewMachineProductSelector::checkAndShowTutorial()
{
    NOT_BUILT_YET;
}

bool NewMachineProductSelector::addMachineName()
{
    NOT_BUILT_YET;
    return false;
}

bool NewMachineProductSelector::addMachineMastery()
{
    NOT_BUILT_YET;
    return false;
}

bool NewMachineProductSelector::initMenuItems()
{
    NOT_BUILT_YET;
    return false;
}

// Returns nothing, unlike addMachineMastery, so a caller cannot learn whether anything was added.
void NewMachineProductSelector::addMachineMasteryOfLockInfo()
{
    NOT_BUILT_YET;
}
