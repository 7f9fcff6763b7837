/*
 * Gives the mastery part of the product selector bodies that run NOT_BUILT_YET and change no
 * member. Creation yields null and init yields false, and neither calls the other. The touch and
 * layout callbacks ignore what they are handed.
 */
#include "Game/MapObject_Machine/MachineProductSelectorMastery.h"

#include "Engine/Platform/NotBuiltYet.h"

// The controller and selector pointers are not kept, so a null result leaves the caller nothing to
// release.
MachineProductSelectorMastery* MachineProductSelectorMastery::create(IMachineProductSelectorController*,
                                                                     MachineProductSelector*, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

MachineProductSelectorMastery::MachineProductSelectorMastery()
{
    NOT_BUILT_YET;
}

// Defaulted here and not in the class body, so the members' destructors are needed only where this
// definition is compiled.
MachineProductSelectorMastery::~MachineProductSelectorMastery() = default;

bool MachineProductSelectorMastery::init(IMachineProductSelectorController*, MachineProductSelector*, int)
{
    NOT_BUILT_YET;
    return false;
}

void MachineProductSelectorMastery::onEnter()
{
    NOT_BUILT_YET;
}

void MachineProductSelectorMastery::onExit()
{
    NOT_BUILT_YET;
}

bool MachineProductSelectorMastery::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void MachineProductSelectorMastery::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void MachineProductSelectorMastery::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

// False tells the layout reader, by CocosBuilder convention, that the node was not taken for the
// given name. No name is compared here.
bool MachineProductSelectorMastery::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

void MachineProductSelectorMastery::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}
