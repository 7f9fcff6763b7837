/*
 * Checks when a player counts as long inactive, first by asking MainTouchHandler directly and then
 * through real touches on a stage. The handler, the config and the last loading time are shared
 * with other tests, so the fixture saves and restores what it changes. Time is kept in whole
 * seconds and moves through pass().
 */
#include "Game/Session/Application/MainTouchHandler.h"

#include "Engine/Platform/Clock.h"
#include "Engine/Scene/Scene.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Session/Application/CustomAppController.h"
#include "Game/Session/GameState/Loader/QMGameLoader.h"
#include "Game/Session/WebService/CWebService.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

namespace
{
/// Takes every touch.
class Farm : public engine::Layer
{
public:
    Farm()
    {
        setTouchMode(engine::TouchMode::OneByOne);
        setTouchEnabled(true);
    }
    // The count is above zero after the increment, so the touch is claimed.
    bool ccTouchBegan(engine::Touch*, engine::Event*) override { return ++touches; }

    int touches = 0;
};

class TouchWatch : public testing::Test
{
protected:
    TouchWatch()
    {
        config.setInactionTimeLightLoad(60);
        pass(0);
        // The handler may remember a time from another test; this check makes the present its last
        // touch.
        watch.checkIfLongTimeInactive();
    }
    ~TouchWatch() override
    {
        services->setLastLoadingTime(lastLoad);
        config.setInactionTimeLightLoad(limit);
        engine::Clock::set(0);
    }

    void pass(int seconds)
    {
        now += seconds;
        engine::Clock::set(now * 1'000'000LL);
    }
    bool isInactiveAfter(int seconds)
    {
        pass(seconds);
        return watch.checkIfLongTimeInactive();
    }

    const GameServices services;
    Stage stage;
    MainTouchHandler& watch = *MainTouchHandler::instance();
    ConfigData& config = *GlobalData::instance()->getConfigData();
    // Read while the members are built, before the constructor's body changes the limit.
    const int limit = config.getInactionTimeLightLoad();
    const time_t lastLoad = services->getLastLoadingTime();
    time_t now = lastLoad + 1000;
};
}

TEST_F(TouchWatch, CountsFromTheLastTouchOrLoad)
{
    // The limit is exclusive, and each check counts as a touch itself, so the next span starts
    // from it.
    EXPECT_FALSE(isInactiveAfter(60));
    EXPECT_TRUE(isInactiveAfter(61));
    EXPECT_FALSE(isInactiveAfter(1)) << "the touch before counts";
    services->setLastLoadingTime(now + 50);
    // 100 seconds after the touch are only 50 after the load, which is below 60.
    EXPECT_FALSE(isInactiveAfter(100));

    // A jump back gives no reload and sets the new starting point, so 61 seconds from there count
    // again.
    EXPECT_FALSE(isInactiveAfter(-5000)) << "the clock was put back";
    EXPECT_TRUE(isInactiveAfter(61));
}

TEST_F(TouchWatch, TheFirstTouchAfterALongTimeReloadsTheFarmAndNothingElse)
{
    const auto farm = engine::Ref<Farm>::adopt(new Farm);
    stage.scene()->addChild(farm);
    stage.run();
    CustomAppController::sharedInstance()->registerNoTouchLongTimeLightLoad();
    stage.tap({5, 5});
    EXPECT_EQ(farm->touches, 1);

    pass(61);
    stage.tap({5, 5});
    EXPECT_EQ(farm->touches, 2) << "without a session there is no reload";
    EXPECT_FALSE(services->getGameLoader());

    CWebService::setQMSToken("session");
    services->setOnLoginLayer(true);
    pass(61);
    stage.tap({5, 5});
    services->setOnLoginLayer(false);
    EXPECT_EQ(farm->touches, 3) << "who has logged out gets no farm without a log-in";
    EXPECT_FALSE(services->getGameLoader());

    pass(61);
    stage.tap({5, 5});
    // Cleared before the checks, since a failing ASSERT would leave the session to later tests.
    CWebService::setQMSToken("");
    // The count stays at 3 because the touch that starts the reload is kept from the farm.
    EXPECT_EQ(farm->touches, 3);
    ASSERT_TRUE(services->getGameLoader());
    EXPECT_EQ(services->getGameLoader()->getType(), GameLoadTypeLight);
    services->forceEndLoad();
}
