#pragma once

#include <map>

/// One reward of a collect machine, with its rising prices.
class CollectReward
{
public:
    int getRewardId() const { return m_rewardId; }
    void setRewardId(int itemId) { m_rewardId = itemId; }
    /// How many one trade gives.
    void setTradeNum(int count) { m_tradeNum = count; }
    /// 0 for no limit.
    int getTradeTimeLimit() const { return m_tradeTimeLimit; }
    void setTradeTimeLimit(int times) { m_tradeTimeLimit = times; }
    int getTradeTime() const { return m_tradeTime; }
    void setTradeTime(int times) { m_tradeTime = times; }

    /// These two set the price up to and including that trade.
    void addRCCost(int trade, int price);
    void addCollectItemCost(int trade, int price);
    /// It isn't sold out.
    bool canTradeReward() const;
    // Prices of the next trade. 0 when there is none.
    int getRcCost() const;
    int getCollectItemCost() const;
    void addRewardToGiftBox();

private:
    int m_rewardId = 0;
    int m_tradeNum = 1;
    int m_tradeTimeLimit = 0;
    int m_tradeTime = 0;
    std::map<int, int> m_rcCosts; ///< by number of the last trade at that price
    std::map<int, int> m_itemCosts;
};
