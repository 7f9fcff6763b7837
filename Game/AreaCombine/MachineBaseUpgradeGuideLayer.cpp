/*
 * Defines a touch-aware layer whose steps for camera, hand and closing are separate members that
 * don't call one another here. create gives null and init gives false, and the base passed in
 * isn't read.
 */
#include "Game/AreaCombine/MachineBaseUpgradeGuideLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

// The caller must check the result before adding it to a scene.
MachineBaseUpgradeGuideLayer* MachineBaseUpgradeGuideLayer::create(AreaBase*)
{
    NOT_BUILT_YET;
    return nullptr;
}

MachineBaseUpgradeGuideLayer::MachineBaseUpgradeGuideLayer(AreaBase*)
{
    NOT_BUILT_YET;
}

// Only the members and the engine::Layer part are torn down; there are no extra steps of its own.
MachineBaseUpgradeGuideLayer::~MachineBaseUpgradeGuideLayer() = default;

bool MachineBaseUpgradeGuideLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void MachineBaseUpgradeGuideLayer::onEnter()
{
    NOT_BUILT_YET;
}

void MachineBaseUpgradeGuideLayer::onExit()
{
    NOT_BUILT_YET;
}

// False is the answer for each touch, wherever it lands.
bool MachineBaseUpgradeGuideLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void MachineBaseUpgradeGuideLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void MachineBaseUpgradeGuideLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void MachineBaseUpgradeGuideLayer::onCameraArrived()
{
    NOT_BUILT_YET;
}

// The default of 0 stands in the class declaration, so it can't be repeated here. The void(float)
// shape is also that of a cocos2d timer callback.
void MachineBaseUpgradeGuideLayer::showHand(float)
{
    NOT_BUILT_YET;
}

void MachineBaseUpgradeGuideLayer::onHandArrived()
{
    NOT_BUILT_YET;
}

void MachineBaseUpgradeGuideLayer::closeGuide()
{
    NOT_BUILT_YET;
}
