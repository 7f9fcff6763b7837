/*
 * Defines the reward panel's creation, its touch and layout callbacks, and the steps for its
 * pictures and text. The callbacks answer in the negative: false, an empty handler or null. No
 * step calls the next one, and m_menuSprite is not read here.
 */
#include "Game/RCBalloon/RCBalloonRewardLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

RCBalloonRewardLayer::RCBalloonRewardLayer()
{
    NOT_BUILT_YET;
}

RCBalloonRewardLayer::~RCBalloonRewardLayer() = default;

RCBalloonRewardLayer* RCBalloonRewardLayer::create()
{
    NOT_BUILT_YET;
    // Callers must test for null before they use the panel or pass it a menu sprite.
    return nullptr;
}

bool RCBalloonRewardLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void RCBalloonRewardLayer::onEnter()
{
    NOT_BUILT_YET;
}

void RCBalloonRewardLayer::onExit()
{
    NOT_BUILT_YET;
}

bool RCBalloonRewardLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    // By the cocos2d convention for this callback, false leaves the touch unclaimed, so its later
    // move and end events do not come to this panel.
    return false;
}

void RCBalloonRewardLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

bool RCBalloonRewardLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

engine::MenuHandler RCBalloonRewardLayer::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    // A value-initialised handler is returned for any name, so no menu item is tied to a method of
    // the panel.
    return {};
}

engine::ControlHandler RCBalloonRewardLayer::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

bool RCBalloonRewardLayer::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    // False tells the layout reader that the panel did not take the node under this name.
    return false;
}

void RCBalloonRewardLayer::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void RCBalloonRewardLayer::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void RCBalloonRewardLayer::checkRewardSprite(float)
{
    NOT_BUILT_YET;
}

void RCBalloonRewardLayer::addSunSprite()
{
    NOT_BUILT_YET;
}

void RCBalloonRewardLayer::addXPImageIfNeed(float)
{
    NOT_BUILT_YET;
}

void RCBalloonRewardLayer::addRewardSprite()
{
    NOT_BUILT_YET;
}

void RCBalloonRewardLayer::parseRewardType()
{
    NOT_BUILT_YET;
}

// The path is not kept, so its buffer need only last for the call.
void RCBalloonRewardLayer::setUpRewardImage(const char*)
{
    NOT_BUILT_YET;
}

void RCBalloonRewardLayer::addReward()
{
    NOT_BUILT_YET;
}

void RCBalloonRewardLayer::addDesc()
{
    NOT_BUILT_YET;
}

// The label is neither retained nor changed here.
void RCBalloonRewardLayer::descLabelAction(engine::Node*)
{
    NOT_BUILT_YET;
}

void RCBalloonRewardLayer::RCorItemAction()
{
    NOT_BUILT_YET;
}

void RCBalloonRewardLayer::XPImageAction()
{
    NOT_BUILT_YET;
}

void RCBalloonRewardLayer::flyExplosion()
{
    NOT_BUILT_YET;
}

void RCBalloonRewardLayer::beforeClose()
{
    NOT_BUILT_YET;
}
