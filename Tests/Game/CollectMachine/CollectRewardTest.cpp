/*
 * Checks how the price of a reward rises with the number of trades made.
 */
#include "Game/CollectMachine/CollectReward.h"

#include <gtest/gtest.h>

TEST(CollectReward, ThePriceFollowsTheTradesUntilNoneIsLeft)
{
    CollectReward reward;
    // The price is that of the first step not below the next trade: after 3 trades the fourth
    // costs 40. Beyond the last step its price stays, and the step with price 0 is ignored.
    for (const auto& [trade, price] : {std::pair(1, 10), {3, 20}, {5, 40}, {0, 7}, {9, 0}})
        reward.addRCCost(trade, price);
    const int expected[] = {10, 20, 20, 40, 40, 40};
    for (int trades = 0; trades < 6; ++trades)
    {
        reward.setTradeTime(trades);
        EXPECT_EQ(reward.getRcCost(), expected[trades]) << trades;
    }
    EXPECT_EQ(reward.getCollectItemCost(), 0);
    reward.setTradeTimeLimit(5);
    EXPECT_FALSE(reward.canTradeReward());
    EXPECT_EQ(reward.getRcCost(), 0);
}
