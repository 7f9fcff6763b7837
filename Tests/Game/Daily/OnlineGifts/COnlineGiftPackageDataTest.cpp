/*
 * Checks which step the chain of online gifts offers next, where 0 means that there is none.
 */
#include "Game/Daily/OnlineGifts/COnlineGiftPackageData.h"

#include <gtest/gtest.h>

TEST(OnlineGifts, FollowOneAnother)
{
    COnlineGiftPackageData chain;
    EXPECT_EQ(chain.getNextGiftPackageId(), 0);
    // Added out of order, yet step 2 is offered below although 3 has begun.
    for (const int id : {3, 1, 2})
    {
        COnlineGiftPackageConfig step;
        step.setId(id);
        chain.addOnlineGiftPackageConfig(step);
    }
    chain.setHasGotReward(1, true);
    EXPECT_FALSE(chain.init(1, 10)) << "it was claimed";
    EXPECT_FALSE(chain.init(4, 10));
    EXPECT_TRUE(chain.init(3, 10));
    EXPECT_EQ(chain.getTimeElapsed(), 10);
    EXPECT_EQ(chain.getNextGiftPackageId(), 2);

    chain.setHasGotReward(2, true);
    chain.setHasGotReward(3, true);
    EXPECT_TRUE(chain.hasGotLastReward());
    EXPECT_EQ(chain.getNextGiftPackageId(), 0);
    // All three are claimed, but a repeated last step is offered again and can be started.
    chain.setLastRepeated(true);
    EXPECT_EQ(chain.getNextGiftPackageId(), 3);
    EXPECT_TRUE(chain.init(3, 0));
}
