/*
 * Keeps two price tables for a reward, one in premium currency and one in collected items, and
 * picks the price of the next trade from the trades made so far. addRewardToGiftBox hands out the
 * goods and counts the trade, which moves both prices on.
 */
#include "Game/Progress/Collections/CollectReward.h"

#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/Shop/PayMethod.h"

namespace
{
void addCost(std::map<int, int>& costs, int trade, int price)
{
    if (trade > 0 && price > 0)
        costs[trade] = price;
}

/// Beyond the table the last price goes on.
int findCost(const std::map<int, int>& costs, int tradesSoFar)
{
    if (costs.empty())
        return 0;
    // With prices 10 up to trade 3 and 20 up to trade 6, 2 trades so far give 10 and 3 give 20.
    const auto next = costs.upper_bound(tradesSoFar);
    return next == costs.end() ? costs.rbegin()->second : next->second;
}
}

void CollectReward::addRCCost(int trade, int price)
{
    addCost(m_rcCosts, trade, price);
}

void CollectReward::addCollectItemCost(int trade, int price)
{
    addCost(m_itemCosts, trade, price);
}

bool CollectReward::canTradeReward() const
{
    return !m_tradeTimeLimit || m_tradeTime < m_tradeTimeLimit;
}

int CollectReward::getRcCost() const
{
    return canTradeReward() ? getGemsToPay(findCost(m_rcCosts, m_tradeTime)) : 0;
}

int CollectReward::getCollectItemCost() const
{
    return canTradeReward() ? findCost(m_itemCosts, m_tradeTime) : 0;
}

void CollectReward::addRewardToGiftBox()
{
    CGiftService::instance()->addGift(m_rewardId, m_tradeNum, false, "machine_collect_reward");
    ++m_tradeTime;
}
