/*
 * Looks up rewards, carries out trades and answers whether the last reward and a machine upgrade
 * are available. A trade checks the reward and its price first, then takes the payment, and only
 * then puts the reward into the gift box. A refused trade therefore leaves the collected count as
 * it was.
 */
#include "Game/Progress/Collections/CollectMachineData.h"

#include "Game/Common/GlobalData.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Building/CollectMachine.h"

#include <algorithm>

CollectReward* CollectMachineData::getReward(int index)
{
    return index >= 0 && index < static_cast<int>(m_rewards.size()) ? &m_rewards[static_cast<size_t>(index)] : nullptr;
}

bool CollectMachineData::tradeReward(int rewardId, int cost, bool premium)
{
    const auto reward =
        std::find_if(m_rewards.begin(), m_rewards.end(),
                     [rewardId](const CollectReward& other) { return other.getRewardId() == rewardId; });
    // The caller's price must equal the reward's current one, so a trade at an outdated price is
    // refused before anything is paid.
    if (reward == m_rewards.end() || !reward->canTradeReward() ||
        cost != (premium ? reward->getRcCost() : reward->getCollectItemCost()))
        return false;
    if (premium)
    {
        if (!GlobalData::instance()->deductMoney(cost, true))
            return false;
    }
    else if (m_collectionCount < cost)
        return false;
    else
        m_collectionCount -= cost;
    reward->addRewardToGiftBox();
    return true;
}

bool CollectMachineData::lastRewardActivated() const
{
    // An empty list has to be answered first, since end() - 1 needs at least one element.
    return m_rewards.empty() || std::all_of(m_rewards.begin(), m_rewards.end() - 1,
                                            [](const CollectReward& reward) { return reward.getTradeTime() > 0; });
}

bool CollectMachineData::canMachineUpgrade() const
{
    const auto* const machine = dynamic_cast<CollectMachine*>(CGameMapHelper::getArea(m_machineId));
    return machine && machine->getUpgradeLevel() <= machine->m_areaData->getMaxUpgradeLevel();
}
