/*
 * Handles the creation, sizing and scene callbacks of a MachineOutputEffect. Creation yields null
 * and loading yields false, while the other calls run NOT_BUILT_YET and return.
 */
#include "Game/Animation/MachineOutputEffect.h"

#include "Engine/Platform/NotBuiltYet.h"

MachineOutputEffect* MachineOutputEffect::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

MachineOutputEffect::MachineOutputEffect()
{
    NOT_BUILT_YET;
}

MachineOutputEffect::~MachineOutputEffect() = default;

// The file name is not read, so false doesn't mean that a file is absent.
bool MachineOutputEffect::initWithFile(const char*)
{
    NOT_BUILT_YET;
    return false;
}

void MachineOutputEffect::addjustScale(const engine::Size&)
{
    NOT_BUILT_YET;
}

// Independent of addjustScale, which doesn't pass through here.
void MachineOutputEffect::setScaleX(float)
{
    NOT_BUILT_YET;
}

void MachineOutputEffect::setVisible(bool)
{
    NOT_BUILT_YET;
}

void MachineOutputEffect::onEnter()
{
    NOT_BUILT_YET;
}

void MachineOutputEffect::onExit()
{
    NOT_BUILT_YET;
}

void MachineOutputEffect::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}
