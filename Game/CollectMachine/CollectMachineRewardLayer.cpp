/*
 * Answers the calls on the reward panel: create gives null, and init, the back button and touch
 * starts give false. Callers must test create's result before adding it to a scene.
 */
#include "Game/CollectMachine/CollectMachineRewardLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

CollectMachineRewardLayer* CollectMachineRewardLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

CollectMachineRewardLayer::~CollectMachineRewardLayer() = default;

bool CollectMachineRewardLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void CollectMachineRewardLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CollectMachineRewardLayer::onExit()
{
    NOT_BUILT_YET;
}

bool CollectMachineRewardLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

bool CollectMachineRewardLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

// Neither moves nor keeps the sprite.
void CollectMachineRewardLayer::setSprite(engine::Sprite*, const engine::Point&)
{
    NOT_BUILT_YET;
}
