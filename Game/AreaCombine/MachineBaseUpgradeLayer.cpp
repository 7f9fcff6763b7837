/*
 * Defines the layer for a base's new level, with camera arrival, level display, finish and closing
 * as separate members. No step starts the next one here, and create and init give null and false.
 */
#include "Game/AreaCombine/MachineBaseUpgradeLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

// Takes an Ornament, where the guide layer's create takes an AreaBase.
MachineBaseUpgradeLayer* MachineBaseUpgradeLayer::create(Ornament*)
{
    NOT_BUILT_YET;
    return nullptr;
}

MachineBaseUpgradeLayer::MachineBaseUpgradeLayer(Ornament*)
{
    NOT_BUILT_YET;
}

MachineBaseUpgradeLayer::~MachineBaseUpgradeLayer() = default;

bool MachineBaseUpgradeLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void MachineBaseUpgradeLayer::onEnter()
{
    NOT_BUILT_YET;
}

bool MachineBaseUpgradeLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void MachineBaseUpgradeLayer::onCameraArrived()
{
    NOT_BUILT_YET;
}

void MachineBaseUpgradeLayer::showNewLevel()
{
    NOT_BUILT_YET;
}

void MachineBaseUpgradeLayer::finish()
{
    NOT_BUILT_YET;
}

// The header supplies 0 for the float, so closeLayer() works as a direct call too.
void MachineBaseUpgradeLayer::closeLayer(float)
{
    NOT_BUILT_YET;
}
