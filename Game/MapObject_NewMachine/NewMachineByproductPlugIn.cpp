/*
 * Gives the by-product plug-in bodies that run NOT_BUILT_YET and alter no plug-in state. The
 * constructor passes the area record to NewMachinePlugIn, which is the only data that moves on
 * from here. Updates, collection and clicks are separate bodies with no calls between them.
 */
#include "Game/MapObject_NewMachine/NewMachineByproductPlugIn.h"

#include "Engine/Platform/NotBuiltYet.h"

NewMachineByproductPlugIn::NewMachineByproductPlugIn(AreaData* record) : NewMachinePlugIn(record)
{
    NOT_BUILT_YET;
}

NewMachineByproductPlugIn::~NewMachineByproductPlugIn() = default;

void NewMachineByproductPlugIn::updateOutput(int)
{
    NOT_BUILT_YET;
}

void NewMachineByproductPlugIn::onEnter()
{
    NOT_BUILT_YET;
}

void NewMachineByproductPlugIn::onExit()
{
    NOT_BUILT_YET;
}

// The machine pointer is not kept for either value of the flag, so later updates cannot rely on
// it.
void NewMachineByproductPlugIn::updatePlugInWithMachine(NewMachine*, bool)
{
    NOT_BUILT_YET;
}

void NewMachineByproductPlugIn::objectAttached(AreaBase*)
{
    NOT_BUILT_YET;
}

void NewMachineByproductPlugIn::objectDetached()
{
    NOT_BUILT_YET;
}

bool NewMachineByproductPlugIn::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

// Returns a default-made handler without reading the name, so onOutputClicked is not handed out
// from here.
engine::MenuHandler NewMachineByproductPlugIn::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

// The overload is chosen by the argument alone: updateOutput(5) runs the public version above,
// updateOutput() this private one. Neither calls the other.
void NewMachineByproductPlugIn::updateOutput()
{
    NOT_BUILT_YET;
}

void NewMachineByproductPlugIn::collectProduct()
{
    NOT_BUILT_YET;
}

void NewMachineByproductPlugIn::onMapStateChanged(int)
{
    NOT_BUILT_YET;
}

void NewMachineByproductPlugIn::menuItemSelectedCallback(void*)
{
    NOT_BUILT_YET;
}

void NewMachineByproductPlugIn::onOutputClicked(engine::Object*)
{
    NOT_BUILT_YET;
}
