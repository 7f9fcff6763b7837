#include "Game/Progress/InviteAwards/InviteAchieveController.h"

#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Progress/Stories/Reward/RewardsData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"

InviteAchieveController::InviteAchieveController()
{
    CQMEventCenter* const events = getApp()->getEventCenter();
    events->sigLevelChanged.connect(this, &InviteAchieveController::levelChanged);
    // The panel may have gone by the time of the answer.
    events->sigInviterSearchResult.connect(this, &InviteAchieveController::onInviterConfirmed);
}

InviteAchieveController::~InviteAchieveController() = default;

void InviteAchieveController::getReward(int id, RewardsData* reward)
{
    if (!reward)
        return;
    QMGameStateController::instance()->saveAction(nullptr, "genericAction", "get_invitefriend_reward",
                                                  actionParameters({{"id", std::to_string(id)}}), 0, 1, true);
    int item = 0;
    int count = 0;
    if (reward->getItemsId(item, count) > 0)
        CGiftService::instance()->addGift(item, count, false, "invite_achievement_reward");

    GlobalData* const session = GlobalData::instance();
    if (const int coins = reward->getCoins(); coins > 0)
        session->addGold(coins);
    if (const int op = reward->getOP(); op > 0)
        session->addOP(op);
    if (const int gas = reward->getGas(); gas > 0)
        session->addGas(gas);
    if (const int experience = reward->getExperience(); experience > 0)
        session->addExperience(experience);
    if (const int gems = reward->getRC(); gems > 0)
        session->addMoney(gems);
    if (const int power = reward->getPower(); power > 0)
        session->addKitchenPower(power, 0, true);
    m_context.rewardClaimed();
}

void InviteAchieveController::onInviterConfirmed(bool found)
{
    if (!found || m_context.getIsInvited())
        return;
    m_context.setIsInvited(true);
    GlobalData::instance()->addGold(m_context.getConfirmCoins());
}
