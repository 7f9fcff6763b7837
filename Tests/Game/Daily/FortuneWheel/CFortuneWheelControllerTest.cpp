/*
 * Drives the fortune wheel's controller without its panel, on three stages of data made up in the
 * fixture. One test walks through spin, reward and purchase until the stages run out, then
 * compares the actions that were queued. The other moves time on and counts the requests for a new
 * wheel. The controller is a shared object, so the fixture clears and refills it before each test.
 */
#include "Game/Daily/FortuneWheel/CFortuneWheelController.h"

#include "Engine/Scene/Scheduler.h"
#include "Game/Common/PlayerData.h"
#include "Tests/Support/ActionQueue.h"

namespace
{
class FortuneWheelTest : public ActionQueue
{
protected:
    FortuneWheelTest()
    {
        // The destructor sets this back to true, so the change lasts no longer than the test.
        config.setPostMergeEnabled(false);
        wheel.clearFortuneWheelData();
        wheel.setHaveGotReward(false);
        wheel.setHaveBoughtSpin(true);
        for (int stage = 1; stage <= 3; ++stage)
        {
            WheelData data;
            data.addWheelItem(10 * stage, 1);
            data.addWheelItem(10 * stage + 1, 3);
            data.addWheelItem(7, 4); // There is no such tier.
            // The prize is the second item: stage 2 holds the items 20, 21 and 7 and gives 21.
            data.setRewardId(10 * stage + 1);
            // Stages 1, 2 and 3 cost 0, 5 and 10.
            data.setRCCost(5 * (stage - 1));
            wheel.addWheelData(stage, data);
        }
    }
    ~FortuneWheelTest() override { config.setPostMergeEnabled(true); }

    const engine::AutoreleasePool pool;
    CFortuneWheelController& wheel = *controllers()->getFortuneWheelController();
    PlayerData& player = *GlobalData::instance()->getPlayerData();
};
}

TEST_F(FortuneWheelTest, GoesFromSpinToRewardToTheNextSpin)
{
    constexpr int bought = 0;
    constexpr int tooExpensive = 1;
    constexpr int nothingToBuy = 2;
    int cost = -1;
    player.setMoney(7);
    EXPECT_EQ(wheel.buySpinTime(cost), nothingToBuy);
    EXPECT_EQ(cost, -1) << "the first one is free";
    wheel.wheelEndMoving();
    EXPECT_EQ(wheel.getRewardedTimes(), 0);
    wheel.fortuneWheelGotReward();
    wheel.fortuneWheelGotReward();
    EXPECT_EQ(wheel.getRewardedTimes(), 1);

    EXPECT_EQ(wheel.buySpinTime(cost), bought);
    EXPECT_EQ(wheel.buySpinTime(cost), nothingToBuy) << "a second tap doesn't pay again";
    // 7 - 5 = 2, so stage 2 was paid for once. Stage 3 costs 10, which is why the next purchase
    // fails and reports that price.
    EXPECT_EQ(player.getMoney(), 2);
    wheel.wheelEndMoving();
    wheel.fortuneWheelGotReward();
    EXPECT_EQ(wheel.buySpinTime(cost), tooExpensive);
    EXPECT_EQ(cost, 10);
    player.setMoney(10);
    EXPECT_EQ(wheel.buySpinTime(cost), bought);
    wheel.wheelEndMoving();
    wheel.fortuneWheelGotReward();
    EXPECT_EQ(wheel.buySpinTime(cost), nothingToBuy);

    queue.postActions(false);
    EXPECT_EQ(sent(), "MobileDataHandler.handle: getWheelSpin getWheelReward useSpinRc getWheelSpin getWheelReward "
                      "useSpinRc getWheelSpin getWheelReward");
}

TEST_F(FortuneWheelTest, ANewWheelIsFetchedAtTheDeadlineAndAskedForAgainOnlyAfterAWhile)
{
    const auto now = static_cast<int64_t>(QMGameStateController::getServerTime());
    wheel.setDeadline(now - 5);
    wheel.scheduleUpdate();
    runFrame(10);
    EXPECT_TRUE(web.requests.empty()) << "that wheel is gone for good";
    wheel.setDeadline(now + 20);
    wheel.scheduleUpdate();
    runFrame(10);
    EXPECT_TRUE(web.requests.empty());
    // 10 + 11 = 21 passes the deadline of 20, so the request goes out now. The ten short frames
    // after it are too early for another one, the 60 seconds after those are not.
    runFrame(11);
    EXPECT_EQ(web.requests.size(), 1u);
    for (int i = 0; i < 10; ++i)
        runFrame(1);
    EXPECT_EQ(web.requests.size(), 1u);
    runFrame(60);
    EXPECT_EQ(web.requests.size(), 2u);
    wheel.clearFortuneWheelData();
    runFrame(61);
    EXPECT_EQ(web.requests.size(), 2u) << "the next player may have no wheel";
}
