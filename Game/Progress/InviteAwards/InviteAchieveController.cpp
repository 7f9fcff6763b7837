/*
 * Pays out invite rewards and the one-time coins for naming an inviter, and owns the context that
 * the parser and the cells work on. The constructor subscribes to the events, so a search result
 * reaches the controller without any panel.
 */
#include "Game/Progress/InviteAwards/InviteAchieveController.h"

#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Progress/Stories/Reward/RewardsData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"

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
    // Doesn't check whether the reward is due: the caller does that and moves the rewards phase on
    // beforehand.
    saveFarmAction("get_invitefriend_reward", {{"id", std::to_string(id)}});
    reward->addRewards();
    m_context.rewardClaimed();
}

void InviteAchieveController::onInviterConfirmed(bool found)
{
    if (!found || m_context.getIsInvited())
        return;
    // Set before paying, so a repeated result stops at the check above.
    m_context.setIsInvited(true);
    GlobalData::instance()->addGold(m_context.getConfirmCoins());
}
