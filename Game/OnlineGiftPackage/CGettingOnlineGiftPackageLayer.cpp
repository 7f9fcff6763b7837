/*
 * Defines the methods of the panel for claiming an online gift. The bodies go through
 * NOT_BUILT_YET, and those with a result then hand back the empty value of its type: null, false
 * or an empty menu handler. No argument is read and no field is written, so the order in which
 * these methods are called carries no state from one to the next. Callers deal with the outcome
 * through the return value alone.
 */
#include "Game/OnlineGiftPackage/CGettingOnlineGiftPackageLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

// Returns null without constructing a panel, so no ownership passes to the caller, and the result
// has to be tested before it is used.
CGettingOnlineGiftPackageLayer* CGettingOnlineGiftPackageLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

CGettingOnlineGiftPackageLayer::CGettingOnlineGiftPackageLayer()
{
    NOT_BUILT_YET;
}

// Defaulted here and not in the class body, so the member and base destructors are instantiated in
// this file, which needs their full types.
CGettingOnlineGiftPackageLayer::~CGettingOnlineGiftPackageLayer() = default;

bool CGettingOnlineGiftPackageLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void CGettingOnlineGiftPackageLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CGettingOnlineGiftPackageLayer::onExit()
{
    NOT_BUILT_YET;
}

void CGettingOnlineGiftPackageLayer::close()
{
    NOT_BUILT_YET;
}

// The strings are path, name and group, in that order. All three have the same type, so a call
// with two of them swapped still compiles.
void CGettingOnlineGiftPackageLayer::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

bool CGettingOnlineGiftPackageLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

void CGettingOnlineGiftPackageLayer::setCountingDown(const char*)
{
    NOT_BUILT_YET;
}

void CGettingOnlineGiftPackageLayer::runGetRewardAction()
{
    NOT_BUILT_YET;
}

void CGettingOnlineGiftPackageLayer::refreshLayer(float)
{
    NOT_BUILT_YET;
}

bool CGettingOnlineGiftPackageLayer::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

// The braces build a value-initialised handler. The name isn't compared with anything, so each
// name gets the same answer.
engine::MenuHandler CGettingOnlineGiftPackageLayer::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

void CGettingOnlineGiftPackageLayer::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

// Null is a regular answer according to the header, so callers must check it before they touch the
// gift box.
COnlineGiftPackageLayer* CGettingOnlineGiftPackageLayer::getOnlineGiftPackageLayer()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CGettingOnlineGiftPackageLayer::initUI()
{
    NOT_BUILT_YET;
    return false;
}

bool CGettingOnlineGiftPackageLayer::loadPanel()
{
    NOT_BUILT_YET;
    return false;
}

void CGettingOnlineGiftPackageLayer::initLabels()
{
    NOT_BUILT_YET;
}

bool CGettingOnlineGiftPackageLayer::initReward()
{
    NOT_BUILT_YET;
    return false;
}

void CGettingOnlineGiftPackageLayer::initMenu()
{
    NOT_BUILT_YET;
}

void CGettingOnlineGiftPackageLayer::initGiftName(engine::Node*, const OnlineReward&)
{
    NOT_BUILT_YET;
}

void CGettingOnlineGiftPackageLayer::initGiftCount(engine::Node*, const OnlineReward&)
{
    NOT_BUILT_YET;
}

void CGettingOnlineGiftPackageLayer::addRewardIcon(engine::Node*, const OnlineReward&)
{
    NOT_BUILT_YET;
}

// The reward comes first and the node second, the reverse of initGiftName, initGiftCount and
// addRewardIcon.
void CGettingOnlineGiftPackageLayer::rewardAction(const OnlineReward&, engine::Node*)
{
    NOT_BUILT_YET;
}

// The answer is the same for each reward: false, whatever the reward holds.
bool CGettingOnlineGiftPackageLayer::isBarnGift(const OnlineReward&)
{
    NOT_BUILT_YET;
    return false;
}

void CGettingOnlineGiftPackageLayer::addGiftData(const OnlineReward&)
{
    NOT_BUILT_YET;
}

void CGettingOnlineGiftPackageLayer::onMenuClose(engine::Object*)
{
    NOT_BUILT_YET;
}

void CGettingOnlineGiftPackageLayer::onMenuGetReward(engine::Object*)
{
    NOT_BUILT_YET;
}
