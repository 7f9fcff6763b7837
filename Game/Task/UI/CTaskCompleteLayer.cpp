/*
 * Defines the completion panel's methods: making and filling it, opening and closing, layout
 * callbacks, touches and the reward view. The bodies hold the NOT_BUILT_YET marker, and those with
 * a result end in null, false or an empty handler.
 */
#include "Game/Task/UI/CTaskCompleteLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

// Null is the only result, so test it before calling setTask or setShowInQueue.
CTaskCompleteLayer* CTaskCompleteLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

CTaskCompleteLayer::CTaskCompleteLayer()
{
    NOT_BUILT_YET;
}

CTaskCompleteLayer::~CTaskCompleteLayer() = default;

bool CTaskCompleteLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void CTaskCompleteLayer::setTask(int, const char*)
{
    NOT_BUILT_YET;
}

void CTaskCompleteLayer::setShowInQueue(bool)
{
    NOT_BUILT_YET;
}

void CTaskCompleteLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CTaskCompleteLayer::onExit()
{
    NOT_BUILT_YET;
}

void CTaskCompleteLayer::onMenuItemClose(engine::Object*)
{
    NOT_BUILT_YET;
}

// The single float gives it the shape of a scheduled callback in cocos2d-x, where the argument is
// the elapsed time.
void CTaskCompleteLayer::willClose(float)
{
    NOT_BUILT_YET;
}

void CTaskCompleteLayer::close()
{
    NOT_BUILT_YET;
}

// False is the only answer to the back button.
bool CTaskCompleteLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

void CTaskCompleteLayer::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

engine::MenuHandler CTaskCompleteLayer::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

// False for each name tells the layout reader that the node wasn't taken.
bool CTaskCompleteLayer::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

void CTaskCompleteLayer::scrollViewDidScroll(engine::ScrollView*)
{
    NOT_BUILT_YET;
}

// With false the touch stays unclaimed, so by the cocos2d-x convention ccTouchEnded isn't called
// for it.
bool CTaskCompleteLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CTaskCompleteLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

// The sender parameter matches the menu handler type, so keep the signature if the resolver is to
// name it.
void CTaskCompleteLayer::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

void CTaskCompleteLayer::initNpc(TaskData*)
{
    NOT_BUILT_YET;
}

void CTaskCompleteLayer::initRewardView(TaskData*)
{
    NOT_BUILT_YET;
}

void CTaskCompleteLayer::updateArrows()
{
    NOT_BUILT_YET;
}

void CTaskCompleteLayer::playRewardAnimation()
{
    NOT_BUILT_YET;
}
