/*
 * Defines a panel created from an item id, with its own answers to closing and to the back button.
 * create gives null, and init and respondToBackBtn give false.
 */
#include "Game/AreaCombine/MachinePlugInTipsLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

MachinePlugInTipsLayer* MachinePlugInTipsLayer::create(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

MachinePlugInTipsLayer::MachinePlugInTipsLayer(int)
{
    NOT_BUILT_YET;
}

MachinePlugInTipsLayer::~MachinePlugInTipsLayer() = default;

bool MachinePlugInTipsLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void MachinePlugInTipsLayer::onEnter()
{
    NOT_BUILT_YET;
}

// Doesn't forward to the CPanel version.
void MachinePlugInTipsLayer::close()
{
    NOT_BUILT_YET;
}

bool MachinePlugInTipsLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}
