/*
 * Holds the method bodies of the popup for choosing a machine's product. Apart from the defaulted
 * destructor, each is the NOT_BUILT_YET marker, and ccTouchBegan() also returns false. The
 * handlers for moved and ended touches are not here but inline in the header.
 */
#include "Game/MapObject_Machine/MachineMultiSelectorPopup.h"

#include "Engine/Platform/NotBuiltYet.h"

// The input is not stored, so the popup has no way back to it after construction.
MachineMultiSelectorPopup::MachineMultiSelectorPopup(MachineInput*)
{
    NOT_BUILT_YET;
}

MachineMultiSelectorPopup::~MachineMultiSelectorPopup() = default;

// The version for a button, with a sender; close() below is the override from the base and takes
// none. Neither calls the other.
void MachineMultiSelectorPopup::closePopUp(engine::Object*)
{
    NOT_BUILT_YET;
}

void MachineMultiSelectorPopup::inputSelected(engine::Object*)
{
    NOT_BUILT_YET;
}

void MachineMultiSelectorPopup::close()
{
    NOT_BUILT_YET;
}

void MachineMultiSelectorPopup::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void MachineMultiSelectorPopup::onEnter()
{
    NOT_BUILT_YET;
}

void MachineMultiSelectorPopup::onExit()
{
    NOT_BUILT_YET;
}

bool MachineMultiSelectorPopup::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    // A fixed answer that doesn't look at the touch.
    return false;
}

void MachineMultiSelectorPopup::scrollViewDidScroll(engine::ScrollView*)
{
    NOT_BUILT_YET;
}

void MachineMultiSelectorPopup::scrollViewDidEndMoving(engine::ScrollView*)
{
    NOT_BUILT_YET;
}

void MachineMultiSelectorPopup::scrollViewDidEndDecelerating(engine::ScrollView*)
{
    NOT_BUILT_YET;
}

void MachineMultiSelectorPopup::createView()
{
    NOT_BUILT_YET;
}

void MachineMultiSelectorPopup::redrawInputs()
{
    NOT_BUILT_YET;
}

void MachineMultiSelectorPopup::updateSelectedAttributes()
{
    NOT_BUILT_YET;
}
