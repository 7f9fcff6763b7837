/*
 * Waits for a balloon's start and shows it; separate calls request its reward and pay it.
 * ShowRCBalloonIfNeed() checks the context and starts a timer, whose end brings the floating
 * layer. Payment marks the present as got, which also makes later checks refuse the balloon.
 */
#include "Game/Offers/Balloon/RCBalloonController.h"

#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scheduler.h"
#include "Game/Common/RewardKind.h"
#include "Game/Offers/Ads/AdFloatingLayer.h"
#include "Game/Offers/Balloon/RequestRCBalloonReward.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/Session/GameState/ServerSeconds.h"

#include <algorithm>

namespace
{
engine::Scheduler& scheduler()
{
    return *engine::Director::instance()->getScheduler();
}
}

void RCBalloonController::ShowRCBalloonIfNeed(float)
{
    scheduler().unschedule({this, &RCBalloonController::ShowRCBalloonIfNeed});
    if (checkNeedShowRCBalloon())
        startRCBalloonCountDown();
}

bool RCBalloonController::checkNeedShowRCBalloon()
{
    return m_context.checkNeedShowRCBalloon();
}

void RCBalloonController::startRCBalloonCountDown()
{
    // A start already past gives a negative difference, and the wait is still 1 second.
    const int64_t wait = std::max<int64_t>(1, m_context.getStartTime() - getServerSeconds());
    scheduler().schedule({this, &RCBalloonController::showRCBalloon}, static_cast<float>(wait));
}

void RCBalloonController::showRCBalloon(float)
{
    // The timer may end before the server's clock gets there; with 3 seconds missing it is set
    // again for 3.
    if (getServerSeconds() < m_context.getStartTime())
        return startRCBalloonCountDown();
    // The timer repeats until it is taken off, and would bring the balloon again.
    endRCBalloonCountDown();
    AdFloatingLayer::addAdFloatingLayer(true);
    QMGameStateController::instance()->addBIEvent("video_balloon_appear", nullptr);
}

void RCBalloonController::endRCBalloonCountDown()
{
    scheduler().unschedule({this, &RCBalloonController::showRCBalloon});
}

void RCBalloonController::requestRCBalloonReward()
{
    QMGameStateController::instance()->syncWebService(new RequestRCBalloonReward);
}

bool RCBalloonController::rewardIsReady()
{
    return m_context.getRewardType() != RCBalloonRewardNone;
}

void RCBalloonController::RCBalloonAddReward()
{
    // With no count yet the present isn't marked as got, so a later call can still pay it.
    const int count = m_context.getRewardNum();
    // Two panels may stand open for one present.
    if (count < 1 || m_context.getHasGotReward())
        return;
    if (m_context.getRewardType() != RCBalloonRewardNone) // else a new kind: the server has given it
        payReward(m_context.getRewardTypeStr()->text(), count, "rc_balloon_reward");
    m_context.setHasGotReward(true);
}
