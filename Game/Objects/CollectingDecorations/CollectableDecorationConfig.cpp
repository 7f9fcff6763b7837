/*
 * Sorts the rewards of one kind of decoration into three lists, for helping, for usual and for
 * special collections, and answers simple questions about the first usual one.
 */
#include "Game/Objects/CollectingDecorations/CollectableDecorationConfig.h"

#include <algorithm>
#include <iterator>

namespace
{
// These kinds are accepted without an item id and keep their key as text.
constexpr int currencies[] = {COLLECT_REWARD_DATA_COINS, COLLECT_REWARD_DATA_RC, COLLECT_REWARD_DATA_OP,
                              COLLECT_REWARD_DATA_POWER, COLLECT_REWARD_DATA_GAS};
}

int CollectableDecorationConfig::getCollectRewardId() const
{
    return m_collectRewards.empty() ? 0 : m_collectRewards.front().itemId;
}

const char* CollectableDecorationConfig::getCollectRewardType() const
{
    return m_collectRewards.empty() ? nullptr : m_collectRewards.front().text.c_str();
}

int CollectableDecorationConfig::getCollectRewardNum() const
{
    return m_collectRewards.empty() ? 0 : m_collectRewards.front().amount;
}

bool CollectableDecorationConfig::addCollectOrHelpReward(const char* key, int amount, bool isCollect, int specialTimes)
{
    CollectRewardData reward;
    reward.parse(key, amount);
    if (std::find(std::begin(currencies), std::end(currencies), reward.kind) != std::end(currencies))
        reward.text = key;
    else if (reward.itemId == 0 || reward.kind == COLLECT_REWARD_DATA_NOTHING)
        return false;
    // Helping ignores specialTimes. For collecting, 3 leads to the special list, 0 or -1 to the
    // usual one. The number itself isn't stored here; that takes setSpRewardTimes.
    std::vector<CollectRewardData>& rewards = !isCollect         ? m_helpRewards
                                              : specialTimes > 0 ? m_specialRewards
                                                                 : m_collectRewards;
    rewards.push_back(reward);
    return true;
}
