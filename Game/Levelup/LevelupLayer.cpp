/*
 * Panel methods that run the NOT_BUILT_YET marker and give back null, false or an empty handler.
 * No state passes from one to another: neither init() nor afterShow() leaves anything behind that
 * close() or the back button methods look at.
 */
#include "Game/Levelup/LevelupLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

LevelupLayer* LevelupLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool LevelupLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void LevelupLayer::onEnter()
{
    NOT_BUILT_YET;
}

void LevelupLayer::onExit()
{
    NOT_BUILT_YET;
}

void LevelupLayer::afterShow()
{
    NOT_BUILT_YET;
}

void LevelupLayer::close()
{
    NOT_BUILT_YET;
}

bool LevelupLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

// False here and in respondToBackBtn(), whether or not afterShow() has run.
bool LevelupLayer::canRespondToBackBtnNow()
{
    NOT_BUILT_YET;
    return false;
}

// By the cocos2d touch convention, false leaves the touch unclaimed, and its moved and ended
// callbacks don't follow.
bool LevelupLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void LevelupLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void LevelupLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void LevelupLayer::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

// An empty handler binds the layout's menu item to nothing, whatever selector name is asked for.
engine::MenuHandler LevelupLayer::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

engine::ControlHandler LevelupLayer::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

// False says that the named node was not taken as a member.
bool LevelupLayer::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

void LevelupLayer::menuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}
