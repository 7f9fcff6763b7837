/*
 * Gives the machine demonstration and its layout loader bodies that run NOT_BUILT_YET. The
 * factories return null, init and the member assignment return false, and the click handlers
 * ignore their sender. No handler is linked to a menu name here, since the resolver returns an
 * empty value for whatever it is asked.
 */
#include "Game/MapObject_NewMachine/MachineDemo.h"

#include "Engine/Platform/NotBuiltYet.h"

MachineDemo* MachineDemo::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

MachineDemo::MachineDemo()
{
    NOT_BUILT_YET;
}

MachineDemo::~MachineDemo() = default;

bool MachineDemo::init()
{
    NOT_BUILT_YET;
    return false;
}

void MachineDemo::onEnter()
{
    NOT_BUILT_YET;
}

void MachineDemo::onExit()
{
    NOT_BUILT_YET;
}

// The name is not compared with anything, so the five click handlers below are not handed out from
// here.
engine::MenuHandler MachineDemo::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

bool MachineDemo::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

void MachineDemo::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void MachineDemo::onOptionClicked(engine::Object*)
{
    NOT_BUILT_YET;
}

void MachineDemo::onInputDynamicClicked(engine::Object*)
{
    NOT_BUILT_YET;
}

void MachineDemo::onInput1Clicked(engine::Object*)
{
    NOT_BUILT_YET;
}

void MachineDemo::onInput2Clicked(engine::Object*)
{
    NOT_BUILT_YET;
}

void MachineDemo::onOutputClicked(engine::Object*)
{
    NOT_BUILT_YET;
}

MachineDemoLoader* MachineDemoLoader::loader()
{
    NOT_BUILT_YET;
    return nullptr;
}

// Does not call MachineDemo::create. It returns null by itself, so a change to create alone does
// not alter what the loader makes.
engine::Node* MachineDemoLoader::createNode()
{
    NOT_BUILT_YET;
    return nullptr;
}
