/*
 * Defines the layer for the online gift box: set-up at a point, countdown and status changes,
 * touches and animation callbacks. The bodies other than the destructor go through NOT_BUILT_YET,
 * and those with a result then return null or false.
 */
#include "Game/OnlineGiftPackage/COnlineGiftPackageLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

// init() and loadCCB() take a point as well, by const reference, so the caller's point is not
// changed.
COnlineGiftPackageLayer* COnlineGiftPackageLayer::create(const engine::Point&)
{
    NOT_BUILT_YET;
    return nullptr;
}

COnlineGiftPackageLayer::~COnlineGiftPackageLayer() = default;

bool COnlineGiftPackageLayer::init(const engine::Point&)
{
    NOT_BUILT_YET;
    return false;
}

void COnlineGiftPackageLayer::onEnter()
{
    NOT_BUILT_YET;
}

void COnlineGiftPackageLayer::onExit()
{
    NOT_BUILT_YET;
}

void COnlineGiftPackageLayer::setCountingDown(const char*)
{
    NOT_BUILT_YET;
}

void COnlineGiftPackageLayer::setGetRewardStatus()
{
    NOT_BUILT_YET;
}

void COnlineGiftPackageLayer::close()
{
    NOT_BUILT_YET;
}

void COnlineGiftPackageLayer::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

// By the CocosBuilder convention that this name follows, false means the variable was not taken.
bool COnlineGiftPackageLayer::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

// By the cocos2d-x convention for these touch methods, false declines the touch, so its moved and
// ended events are not sent here.
bool COnlineGiftPackageLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void COnlineGiftPackageLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void COnlineGiftPackageLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void COnlineGiftPackageLayer::setBoxStatus(const char*)
{
    NOT_BUILT_YET;
}

void COnlineGiftPackageLayer::showGettingOnlineGiftpackageLayer()
{
    NOT_BUILT_YET;
}

bool COnlineGiftPackageLayer::loadCCB(const engine::Point&)
{
    NOT_BUILT_YET;
    return false;
}
