/*
 * Supplies the bodies of the reward panel for video ads: scene callbacks, layout binding, buttons,
 * countdown and effects. The steps are not chained, so the OK button does not start a video and
 * the countdown does not close the panel. The resolvers give empty handlers, and init, the back
 * button and the first-time check give false.
 */
#include "Game/Ads/VideoAdRewardLayer.h"
#include "Engine/Platform/NotBuiltYet.h"

// The type is not kept, so later methods cannot tell from this constructor which variant was asked
// for.
VideoAdRewardLayer::VideoAdRewardLayer(VideoAdRewardLayerType)
{
    NOT_BUILT_YET;
}

VideoAdRewardLayer::~VideoAdRewardLayer() = default;

bool VideoAdRewardLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void VideoAdRewardLayer::onEnter()
{
    NOT_BUILT_YET;
}

void VideoAdRewardLayer::onExit()
{
    NOT_BUILT_YET;
}

void VideoAdRewardLayer::close()
{
    NOT_BUILT_YET;
}

bool VideoAdRewardLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

engine::MenuHandler VideoAdRewardLayer::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

// Counterpart of the menu item resolver with its own handler type. Both get the name as a string,
// and neither falls back on the other.
engine::ControlHandler VideoAdRewardLayer::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

void VideoAdRewardLayer::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

void VideoAdRewardLayer::menuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}

// False is also what a player with earlier rewards would get, so by itself it does not prove that
// there were any.
bool VideoAdRewardLayer::isFirstTimeGotAdRewards()
{
    NOT_BUILT_YET;
    return false;
}

void VideoAdRewardLayer::onMenuItemOk()
{
    NOT_BUILT_YET;
}

void VideoAdRewardLayer::onAdVedioReady()
{
    NOT_BUILT_YET;
}

// The float is ignored, so no time is added up from one call to the next.
void VideoAdRewardLayer::updateCountDown(float)
{
    NOT_BUILT_YET;
}

void VideoAdRewardLayer::schedulePlayerVideo(float)
{
    NOT_BUILT_YET;
}

// The text is a const reference, valid here only during the call if the caller passed a temporary.
void VideoAdRewardLayer::addLabel(engine::Node*, const std::string&)
{
    NOT_BUILT_YET;
}

void VideoAdRewardLayer::addFx()
{
    NOT_BUILT_YET;
}

void VideoAdRewardLayer::RCAnimation()
{
    NOT_BUILT_YET;
}

void VideoAdRewardLayer::showTokenGuide()
{
    NOT_BUILT_YET;
}
