/*
 * Moves the clock by hand to see when the touch handler calls the player inactive. The time counts
 * from the later of the last touch and the last load, and asking also records a touch. Handler and
 * config are shared objects, so the test puts its changes back at the end.
 */
#include "Game/Application/MainTouchHandler.h"

#include "Engine/Platform/Clock.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Tests/Support/GameServices.h"

#include <gtest/gtest.h>

TEST(MainTouchHandler, CountsFromTheLastTouchOrLoad)
{
    const GameServices services;
    MainTouchHandler* const handler = MainTouchHandler::instance();
    ConfigData* const config = GlobalData::instance()->getConfigData();
    const int limit = config->getInactionTimeLightLoad();
    const time_t lastLoading = services->getLastLoadingTime();
    config->setInactionTimeLightLoad(60);
    time_t now = lastLoading + 1000;
    const auto touchAfter = [&](int seconds)
    {
        now += seconds;
        // The seconds become the clock's millionths of a second.
        engine::Clock::set(now * 1'000'000LL);
        return handler->checkIfLongTimeInactive();
    };

    touchAfter(0);
    // With a limit of 60, exactly 60 seconds are still allowed and 61 are not.
    EXPECT_FALSE(touchAfter(60));
    EXPECT_TRUE(touchAfter(61));
    EXPECT_FALSE(touchAfter(1)) << "the touch before counts";
    // The load comes 50 seconds after the last touch, so a touch at 100 is only 50 seconds late.
    services->setLastLoadingTime(now + 50);
    EXPECT_FALSE(touchAfter(100));

    // Without a session there is no reload, and the touch goes on to the others.
    now += 100;
    engine::Clock::set(now * 1'000'000LL);
    EXPECT_FALSE(handler->ccTouchBegan(nullptr, nullptr));
    EXPECT_TRUE(handler->ccTouchBegan(nullptr, nullptr));

    services->setLastLoadingTime(lastLoading);
    config->setInactionTimeLightLoad(limit);
    engine::Clock::set(0);
}
