/*
 * Gathers the mission table's touch, menu, animation and reward callbacks, with NOT_BUILT_YET run
 * in every body but the destructor's. Creation gives null, init() gives false, the sprite makers
 * give null and the reward count is 0. RemainTime.h is needed in full because updateRemainTimeUI()
 * takes that type by value.
 */
#include "Game/Task/Mission/CTLMissionTableLayer.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Task/RemainTime.h"

// Null is the result, so check it before adding the layer to a scene.
CTLMissionTableLayer* CTLMissionTableLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

CTLMissionTableLayer::CTLMissionTableLayer()
{
    NOT_BUILT_YET;
}

CTLMissionTableLayer::~CTLMissionTableLayer() = default;

bool CTLMissionTableLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void CTLMissionTableLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CTLMissionTableLayer::onExit()
{
    NOT_BUILT_YET;
}

// False is the result for every touch, and neither the touch nor the event is read.
bool CTLMissionTableLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CTLMissionTableLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CTLMissionTableLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CTLMissionTableLayer::onMenuItemClose(engine::Object*)
{
    NOT_BUILT_YET;
}

void CTLMissionTableLayer::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void CTLMissionTableLayer::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

// The handler is made from empty braces and does not depend on the selector name, so a caller
// cannot tell a known name from an unknown one.
engine::MenuHandler CTLMissionTableLayer::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

void CTLMissionTableLayer::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

// Takes its own copy of the time, so the caller may change or drop the original after the call.
void CTLMissionTableLayer::updateRemainTimeUI(RemainTime)
{
    NOT_BUILT_YET;
}

void CTLMissionTableLayer::releaseTLMissionPlist()
{
    NOT_BUILT_YET;
}

// The sprite is null, as in createTLMissionDecorate(), so test both before adding them as
// children.
engine::Sprite* CTLMissionTableLayer::createTLMissionNPC()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Sprite* CTLMissionTableLayer::createTLMissionDecorate()
{
    NOT_BUILT_YET;
    return nullptr;
}

// The count is 0, so a loop over the rewards that is bounded by it does not run.
int CTLMissionTableLayer::getRewardsCount() const
{
    NOT_BUILT_YET;
    return 0;
}

void CTLMissionTableLayer::onSubTaskMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

void CTLMissionTableLayer::onPreSkipSubTask(engine::Object*)
{
    NOT_BUILT_YET;
}

// Takes no sender, unlike onPreSkipSubTask(), so the menu item that started the skip cannot be
// learned from its arguments.
void CTLMissionTableLayer::onSkipSubTask()
{
    NOT_BUILT_YET;
}

void CTLMissionTableLayer::onRewardMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

void CTLMissionTableLayer::updateSubTask(int)
{
    NOT_BUILT_YET;
}

void CTLMissionTableLayer::setCollectComplate(int)
{
    NOT_BUILT_YET;
}

void CTLMissionTableLayer::setupRewards()
{
    NOT_BUILT_YET;
}

void CTLMissionTableLayer::showRewardMenu()
{
    NOT_BUILT_YET;
}

void CTLMissionTableLayer::popTips(engine::Touch*)
{
    NOT_BUILT_YET;
}
