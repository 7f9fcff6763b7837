/*
 * Defines the popup for a machine's output levels, built in two steps with an init that answers
 * false. Its callbacks differ in their argument: a sequence name, an object or a float.
 */
#include "Game/MapObject_NewMachine/NewMachineOutputLevelPopup.h"

#include "Engine/Platform/NotBuiltYet.h"

NewMachineOutputLevelPopup::NewMachineOutputLevelPopup(INewMachineController*)
{
    NOT_BUILT_YET;
}

// Defaulted, so it does not call hide.
NewMachineOutputLevelPopup::~NewMachineOutputLevelPopup() = default;

bool NewMachineOutputLevelPopup::init()
{
    NOT_BUILT_YET;
    return false;
}

void NewMachineOutputLevelPopup::show()
{
    NOT_BUILT_YET;
}

void NewMachineOutputLevelPopup::hide()
{
    NOT_BUILT_YET;
}

void NewMachineOutputLevelPopup::refreshStars()
{
    NOT_BUILT_YET;
}

void NewMachineOutputLevelPopup::playOutputExpGotEffect(engine::Node*)
{
    NOT_BUILT_YET;
}

void NewMachineOutputLevelPopup::setProgress(engine::Sprite*, float)
{
    NOT_BUILT_YET;
}

void NewMachineOutputLevelPopup::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void NewMachineOutputLevelPopup::onEffectComplete(engine::Object*)
{
    NOT_BUILT_YET;
}

// Takes a float with no default visible here, which fits a timed callback.
void NewMachineOutputLevelPopup::onAutoClose(float)
{
    NOT_BUILT_YET;
}

void NewMachineOutputLevelPopup::onPlaySaoDongActions(engine::Object*)
{
    NOT_BUILT_YET;
}
