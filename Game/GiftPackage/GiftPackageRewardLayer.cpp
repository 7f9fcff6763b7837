/*
 * The reward layer runs the NOT_BUILT_YET macro in its methods and adds nothing to the nodes that
 * it is given. Where a result is due it is null, false or an empty handler.
 */
#include "Game/GiftPackage/GiftPackageRewardLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

GiftPackageRewardLayer::GiftPackageRewardLayer()
{
    NOT_BUILT_YET;
}

// Leaves the clean-up to the members and the base classes.
GiftPackageRewardLayer::~GiftPackageRewardLayer() = default;

// The result is null and must be tested before use.
GiftPackageRewardLayer* GiftPackageRewardLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool GiftPackageRewardLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

engine::MenuHandler GiftPackageRewardLayer::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

engine::ControlHandler GiftPackageRewardLayer::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

bool GiftPackageRewardLayer::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

void GiftPackageRewardLayer::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void GiftPackageRewardLayer::onEnter()
{
    NOT_BUILT_YET;
}

void GiftPackageRewardLayer::onExit()
{
    NOT_BUILT_YET;
}

void GiftPackageRewardLayer::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void GiftPackageRewardLayer::initReward()
{
    NOT_BUILT_YET;
}

void GiftPackageRewardLayer::addRewardBGSprite(engine::Node*)
{
    NOT_BUILT_YET;
}

void GiftPackageRewardLayer::addPlusSprite(engine::Node*)
{
    NOT_BUILT_YET;
}

void GiftPackageRewardLayer::addRewardIcon()
{
    NOT_BUILT_YET;
}

// Ignores the count, the node and the text alike, so the node keeps the children it had.
void GiftPackageRewardLayer::addReward(int, engine::Node*, const std::string&)
{
    NOT_BUILT_YET;
}

void GiftPackageRewardLayer::addRewardCount(engine::Node*, int)
{
    NOT_BUILT_YET;
}

void GiftPackageRewardLayer::setupRewardItem(const char*, engine::Node*)
{
    NOT_BUILT_YET;
}

void GiftPackageRewardLayer::addTitle()
{
    NOT_BUILT_YET;
}

void GiftPackageRewardLayer::addDesc()
{
    NOT_BUILT_YET;
}

void GiftPackageRewardLayer::onOKBtnClicked(engine::Object*)
{
    NOT_BUILT_YET;
}

void GiftPackageRewardLayer::itemsAction(engine::Node*)
{
    NOT_BUILT_YET;
}
