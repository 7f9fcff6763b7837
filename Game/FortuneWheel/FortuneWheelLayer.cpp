/*
 * Holds the setup, menu, item and guide methods of the wheel's panel, each with the NOT_BUILT_YET
 * marker as its body. Those with a result then return false. The touch and rotation methods of the
 * same class are in FortuneWheelLayerSpinning.cpp.
 */
#include "Game/FortuneWheel/FortuneWheelLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

FortuneWheelLayer::FortuneWheelLayer()
{
    NOT_BUILT_YET;
}

FortuneWheelLayer::~FortuneWheelLayer() = default;

// The result is false on every call, so code that creates the panel must be ready for a failed
// init().
bool FortuneWheelLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void FortuneWheelLayer::onEnter()
{
    NOT_BUILT_YET;
}

void FortuneWheelLayer::onExit()
{
    NOT_BUILT_YET;
}

void FortuneWheelLayer::onMenuItemClose(engine::Object*)
{
    NOT_BUILT_YET;
}

// Returns false whatever state the panel is in.
bool FortuneWheelLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

void FortuneWheelLayer::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

// Its false is separate from that of init(), which doesn't call it.
bool FortuneWheelLayer::initParam()
{
    NOT_BUILT_YET;
    return false;
}

void FortuneWheelLayer::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

void FortuneWheelLayer::checkState()
{
    NOT_BUILT_YET;
}

void FortuneWheelLayer::addItemsToWheel()
{
    NOT_BUILT_YET;
}

// The item's id comes first and the position second, as the header declares them.
void FortuneWheelLayer::addItem(int, int)
{
    NOT_BUILT_YET;
}

void FortuneWheelLayer::setItemWithPath(const char*, int)
{
    NOT_BUILT_YET;
}

void FortuneWheelLayer::itemAction(engine::Node*, int)
{
    NOT_BUILT_YET;
}

void FortuneWheelLayer::addMask()
{
    NOT_BUILT_YET;
}

void FortuneWheelLayer::addRewardToWheel()
{
    NOT_BUILT_YET;
}

void FortuneWheelLayer::setRewardItem(const char*, int)
{
    NOT_BUILT_YET;
}

void FortuneWheelLayer::rewardSpritePressed(engine::Object*)
{
    NOT_BUILT_YET;
}

void FortuneWheelLayer::buySpinTime()
{
    NOT_BUILT_YET;
}

void FortuneWheelLayer::rcFlyingAnimation()
{
    NOT_BUILT_YET;
}

void FortuneWheelLayer::showClickRewardGuide(engine::Node*)
{
    NOT_BUILT_YET;
}

void FortuneWheelLayer::initGuildHand()
{
    NOT_BUILT_YET;
}

void FortuneWheelLayer::runGuideAction()
{
    NOT_BUILT_YET;
}
