/*
 * Defines CFeedRewardController, the members for both the sender's and the receiver's side of a
 * feed reward. The bodies hold the NOT_BUILT_YET marker and no method here calls another. Results
 * are neutral: false for the checks and the request, null for the receiver's config, and empty
 * strings for the link and the texts.
 */
#include "Game/FeedReward/CFeedRewardController.h"

#include "Engine/Platform/NotBuiltYet.h"

CFeedRewardController::CFeedRewardController()
{
    NOT_BUILT_YET;
}

CFeedRewardController::~CFeedRewardController() = default;

void CFeedRewardController::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

void CFeedRewardController::clearFeedRewardConfigs()
{
    NOT_BUILT_YET;
}

bool CFeedRewardController::isFeedRewardNeeded(const char*, const char*) const
{
    NOT_BUILT_YET;
    return false;
}

void CFeedRewardController::closeShareDialog()
{
    NOT_BUILT_YET;
}

void CFeedRewardController::resetCurrentConfig()
{
    NOT_BUILT_YET;
}

std::string CFeedRewardController::generateFeedLink() const
{
    NOT_BUILT_YET;
    return {};
}

void CFeedRewardController::sendTrackingEvent()
{
    NOT_BUILT_YET;
}

void CFeedRewardController::share()
{
    NOT_BUILT_YET;
}

void CFeedRewardController::onShared(bool)
{
    NOT_BUILT_YET;
}

void CFeedRewardController::rewardSender()
{
    NOT_BUILT_YET;
}

// The delegate is not used, so after a false result the caller should expect no answer through it.
bool CFeedRewardController::sendGetReceiverRewardRequest(Zentik::IWebRequestDelegate*)
{
    NOT_BUILT_YET;
    return false;
}

void CFeedRewardController::gotReceiverFeedReward(const std::string&, kFeedRewardRecieverRewardStatus)
{
    NOT_BUILT_YET;
}

// Null is the result for any key, so test the pointer before reading a reward from it.
const CFeedRewardConfig* CFeedRewardController::getReceiverReward(const std::string&) const
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CFeedRewardController::showReceiverRewardIfNeed()
{
    NOT_BUILT_YET;
    return false;
}

void CFeedRewardController::showReceiverFailedAlert(const std::string&)
{
    NOT_BUILT_YET;
}

// Returned by value, like the other texts below: the caller owns its string, and no text shows as
// an empty string, not as null.
std::string CFeedRewardController::getSenderTitleText() const
{
    NOT_BUILT_YET;
    return {};
}

std::string CFeedRewardController::getSenderDescriptionText() const
{
    NOT_BUILT_YET;
    return {};
}

std::string CFeedRewardController::getSenderConfirmButtonText() const
{
    NOT_BUILT_YET;
    return {};
}

std::string CFeedRewardController::getReceiverTitleText() const
{
    NOT_BUILT_YET;
    return {};
}

std::string CFeedRewardController::getReceiverDescriptionText() const
{
    NOT_BUILT_YET;
    return {};
}

std::string CFeedRewardController::getReceiverConfirmButtonText() const
{
    NOT_BUILT_YET;
    return {};
}

std::string CFeedRewardController::getReceiverFailedSelfText() const
{
    NOT_BUILT_YET;
    return {};
}

std::string CFeedRewardController::getReceiverFailedRanOutText() const
{
    NOT_BUILT_YET;
    return {};
}

std::string CFeedRewardController::getReceiverFailedRepeatText() const
{
    NOT_BUILT_YET;
    return {};
}
