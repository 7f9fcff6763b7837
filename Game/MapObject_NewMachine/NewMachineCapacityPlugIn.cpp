/*
 * Gives the capacity plug-in bodies that run NOT_BUILT_YET and change no member. The area record
 * goes straight to the NewMachinePlugIn constructor. Input and output updates each come in two
 * overloads, one taking an id and one taking nothing, and neither passes on to the other.
 */
#include "Game/MapObject_NewMachine/NewMachineCapacityPlugIn.h"

#include "Engine/Platform/NotBuiltYet.h"

NewMachineCapacityPlugIn::NewMachineCapacityPlugIn(AreaData* record) : NewMachinePlugIn(record)
{
    NOT_BUILT_YET;
}

NewMachineCapacityPlugIn::~NewMachineCapacityPlugIn() = default;

// The id is not compared with a machine, so a matching id and a foreign one have the same effect.
void NewMachineCapacityPlugIn::updateInput(int)
{
    NOT_BUILT_YET;
}

void NewMachineCapacityPlugIn::updateOutput(int)
{
    NOT_BUILT_YET;
}

void NewMachineCapacityPlugIn::onEnter()
{
    NOT_BUILT_YET;
}

void NewMachineCapacityPlugIn::onExit()
{
    NOT_BUILT_YET;
}

// Keeps neither the machine nor the flag, so attaching twice or detaching first makes no
// difference here.
void NewMachineCapacityPlugIn::updatePlugInWithMachine(NewMachine*, bool)
{
    NOT_BUILT_YET;
}

void NewMachineCapacityPlugIn::objectAttached(AreaBase*)
{
    NOT_BUILT_YET;
}

void NewMachineCapacityPlugIn::objectDetached()
{
    NOT_BUILT_YET;
}

bool NewMachineCapacityPlugIn::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

// The name is not matched, so the four click handlers at the end are not reachable through the
// value returned.
engine::MenuHandler NewMachineCapacityPlugIn::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

void NewMachineCapacityPlugIn::updateInput()
{
    NOT_BUILT_YET;
}

void NewMachineCapacityPlugIn::updateOutput()
{
    NOT_BUILT_YET;
}

// Records no enabled state, so a later call cannot tell what the last one asked for.
void NewMachineCapacityPlugIn::enableAllMenu(bool)
{
    NOT_BUILT_YET;
}

void NewMachineCapacityPlugIn::onMapStateChanged(int)
{
    NOT_BUILT_YET;
}

void NewMachineCapacityPlugIn::menuItemSelectedCallback(void*)
{
    NOT_BUILT_YET;
}

// The handler gets only the sender and no input number, which is why each input has a handler of
// its own.
void NewMachineCapacityPlugIn::onInput0Clicked(engine::Object*)
{
    NOT_BUILT_YET;
}

void NewMachineCapacityPlugIn::onInput1Clicked(engine::Object*)
{
    NOT_BUILT_YET;
}

void NewMachineCapacityPlugIn::onInput2Clicked(engine::Object*)
{
    NOT_BUILT_YET;
}

void NewMachineCapacityPlugIn::onOutputClicked(engine::Object*)
{
    NOT_BUILT_YET;
}
