/*
 * Gives the product selector's tip bodies that run NOT_BUILT_YET and keep none of their arguments.
 * create returns null without calling init, and init returns false. The icon methods do not pass
 * work to each other, so neither has to come first.
 */
#include "Game/MapObject_Machine/MachineProductSelectorTip.h"

#include "Engine/Platform/NotBuiltYet.h"

MachineProductSelectorTip* MachineProductSelectorTip::create(int, const std::vector<int>&, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

MachineProductSelectorTip::MachineProductSelectorTip()
{
    NOT_BUILT_YET;
}

MachineProductSelectorTip::~MachineProductSelectorTip() = default;

// The vector comes by const reference and is not copied here, so the caller's list need only live
// for the length of the call.
bool MachineProductSelectorTip::init(int, const std::vector<int>&, int)
{
    NOT_BUILT_YET;
    return false;
}

// An ordinary method, not the destructor: calling it does not end the object's life, and the float
// is not read.
void MachineProductSelectorTip::destroy(float)
{
    NOT_BUILT_YET;
}

void MachineProductSelectorTip::setIconImage(int, const char*)
{
    NOT_BUILT_YET;
}

void MachineProductSelectorTip::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void MachineProductSelectorTip::onEnter()
{
    NOT_BUILT_YET;
}

void MachineProductSelectorTip::onExit()
{
    NOT_BUILT_YET;
}

// The answer does not depend on where the touch lies, and the moved and ended bodies below expect
// no state from it.
bool MachineProductSelectorTip::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void MachineProductSelectorTip::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void MachineProductSelectorTip::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

bool MachineProductSelectorTip::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

void MachineProductSelectorTip::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}
