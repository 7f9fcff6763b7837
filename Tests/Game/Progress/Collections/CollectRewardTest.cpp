/*
 * Checks two small helpers of the trading window without the game: the price of a reward by trades
 * made, and a number that rolls to its target.
 */
#include "Game/Progress/Collections/CollectReward.h"
#include "Game/Progress/Collections/RollingNumber.h"

#include <gtest/gtest.h>

TEST(CollectReward, ThePriceFollowsTheTradesUntilNoneIsLeft)
{
    CollectReward reward;
    // Each price holds up to its trade, and the last one goes on. The trade number 0 and the price
    // 0 are ignored; otherwise the sixth trade would be free.
    for (const auto& [trade, price] : {std::pair(1, 10), {3, 20}, {5, 40}, {0, 7}, {9, 0}})
        reward.addRCCost(trade, price);
    const int expected[] = {10, 20, 20, 40, 40, 40};
    for (int trades = 0; trades < 6; ++trades)
    {
        reward.setTradeTime(trades);
        EXPECT_EQ(reward.getRcCost(), expected[trades]) << trades;
    }
    EXPECT_EQ(reward.getCollectItemCost(), 0);
    // Five trades made meet the limit of 5.
    reward.setTradeTimeLimit(5);
    EXPECT_FALSE(reward.canTradeReward());
    EXPECT_EQ(reward.getRcCost(), 0);
}

TEST(RollingNumber, TakesWholeStepsAndStopsAtItsTarget)
{
    const struct
    {
        // A step is a tenth of the way, rounded up: 25 gives steps of 3, so 97 first and 9 frames.
        int from, to, afterOneFrame, frames;
    } cases[] = {{100, 75, 97, 9}, {75, 100, 78, 9}, {5, 4, 4, 1}, {0, 1000, 100, 10}, {7, 7, 7, 0}};
    for (const auto& [from, to, afterOneFrame, frames] : cases)
    {
        RollingNumber number(from);
        number.rollTo(to);
        int count = 0;
        // The bound ends the loop even if the number never arrives.
        for (; number.isRolling() && count < 20; ++count)
        {
            number.advance();
            if (count == 0)
                EXPECT_EQ(number.getShown(), afterOneFrame) << from;
        }
        EXPECT_EQ(count, frames) << from;
        EXPECT_EQ(number.getShown(), to);
    }
}
