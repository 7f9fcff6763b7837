#include "Game/Offers/Balloon/RCBalloonController.h"

#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scheduler.h"
#include "Game/Common/GlobalData.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Houses/Kitchen/KitchenData.h"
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
    const int64_t wait = std::max<int64_t>(1, m_context.getStartTime() - getServerSeconds());
    scheduler().schedule({this, &RCBalloonController::showRCBalloon}, static_cast<float>(wait));
}

void RCBalloonController::showRCBalloon(float)
{
    if (getServerSeconds() < m_context.getStartTime())
        return startRCBalloonCountDown();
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
    GlobalData* const session = GlobalData::instance();
    const int count = m_context.getRewardNum();
    // Two panels may stand open for one present.
    if (count < 1 || m_context.getHasGotReward())
        return;
    switch (m_context.getRewardType())
    {
    case RCBalloonRewardRC:
        session->addMoney(count);
        break;
    case RCBalloonRewardCoins:
        session->addGold(count);
        break;
    case RCBalloonRewardOP:
        session->addOP(count);
        break;
    case RCBalloonRewardGas:
        session->addGas(count);
        break;
    case RCBalloonRewardPower:
        if (KitchenData* const kitchen = session->getKitchenData())
            kitchen->addPower(count);
        break;
    case RCBalloonRewardItem:
        CGiftService::instance()->addGift(m_context.getRewardId(), count, false, "rc_balloon_reward");
        break;
    case RCBalloonRewardNone: // a new kind: the server has given it
        break;
    }
    m_context.setHasGotReward(true);
}
