/*
 * Drives the server time with a hand-set clock and checks that it advances with the clock between
 * replies, doesn't step back on an earlier reply, and refuses a jump that reaches the allowed
 * difference. After forgetServerTime it may return to an earlier time.
 */
#include "Engine/Platform/Clock.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/Session/GameState/ServerTime.h"

#include <gtest/gtest.h>

#include <cmath>

TEST(ServerTime, FollowsTheServerAndRunsBackwardsOnlyWhenForgotten)
{
    const auto getTime = &QMGameStateController::getServerTime;
    const auto sync = &QMGameStateController::syncServerTime;
    const double start = std::ceil(getTime()) + 10;
    const int64_t clock = engine::Clock::seconds();
    const auto setClock = [&](int seconds) { engine::Clock::set((clock + seconds) * 1'000'000); };
    setClock(0);
    EXPECT_TRUE(sync(start + 100));
    EXPECT_EQ(getTime(), start + 100);
    EXPECT_EQ(QMGameStateController::getLoginServerTime(), start + 100);
    EXPECT_TRUE(sync(0)) << "a reply without a time";
    EXPECT_TRUE(sync(1e300)) << "nonsense";
    EXPECT_EQ(getTime(), start + 100);

    // The reply is 5 seconds behind, so the time stands at 100 after start: at clock 4 the server
    // would be at 99, and at 7 it is at 102 and moves on.
    EXPECT_TRUE(sync(start + 95));
    setClock(4);
    EXPECT_EQ(getTime(), start + 100) << "it waits for the clock";
    setClock(7);
    EXPECT_EQ(getTime(), start + 102);

    ConfigData* const config = GlobalData::instance()->getConfigData();
    config->setServerTimeMaxDiff(600);
    EXPECT_FALSE(sync(start + 102 + 600));
    EXPECT_EQ(getTime(), start + 102);
    EXPECT_TRUE(sync(start + 102 + 599));
    forgetServerTime();
    EXPECT_TRUE(sync(start));
    EXPECT_EQ(getTime(), start) << "after a load it may be another one";
    config->setServerTimeMaxDiff(0);

    engine::Clock::set(0);
    sync(getTime() + 1000);
}
