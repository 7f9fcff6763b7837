/*
 * Takes gifts for time spent in the game, from the box on the HUD to the farm that is saved. Each
 * test starts from a farm with its own gift status, finds the box after hiding and showing it, and
 * opens it with a tap. One gift is ready at once and brings goods; the other has to be waited for
 * and leads on to the next step.
 */
#include "Game/Daily/OnlineGifts/COnlineGiftPackageLayer.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDLayer.h"
#include "Tests/Play/Agreement.h"
#include "Tests/Play/Hands.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
/// Hides the box and shows it again, as a lesson does. Answers where it is then.
engine::Point passLesson()
{
    HUDLayer* const hud = hudOnScreen();
    hud->setOnlineGiftVisible(false);
    hud->setOnlineGiftVisible(true);
    // If the box can't be found, the answer is an empty point, and the tap that follows misses the
    // box.
    return Hands::find(*hud->getOnlineGiftLayer()->getPanel()).value_or(engine::Point());
}
}

TEST(OnlineGiftPlay, GoodsComeIntoTheBarn)
{
    // The step needs 60 seconds and 60 have been counted, so the gift can be taken right away.
    Player player(R"({"onlinegiftpackage": {"data": [], "status": {"stepid": 9, "seconds": 60},
                       "config": {"9": {"interval_time": 60, "rewards": {"2004": 2, "3201": 3}}}}})");
    player.pass(2s);
    const engine::Point box = player.ask([] { return passLesson(); });
    player.tap(box.x, box.y);
    player.tap("Take");
    player.saved("get_onlinegiftpackage_reward");
    EXPECT_EQ(findDisagreement(player), "");
}

TEST(OnlineGiftPlay, StayingIsRewardedStepByStep)
{
    Player player(R"({"onlinegiftpackage": {"data": [], "status": {"stepid": 1, "seconds": 30}}})");
    player.pass(2s);
    const int tickets = static_cast<int>(player.getFarm()["trade_currency"].number());
    // The status starts at 30 seconds, so the first tap meets a gift that isn't ready yet.
    const engine::Point box = player.ask([] { return passLesson(); });
    player.tap(box.x, box.y);
    player.waitFor("Stay a little longer!");
    player.pass(1s);
    player.look("online-gift-waits");
    player.pass(40s); // the panel goes and comes again with the gift
    player.waitFor("Take");
    player.pass(1s);
    player.look("online-gift-ready");
    player.tap("Take");
    player.waitFor("+50");
    EXPECT_EQ(player.saved("get_onlinegiftpackage_reward")["step_num"], 1);
    player.waitFor("Stay a little longer!");
    player.back();
    player.pass(2s);

    EXPECT_EQ(findDisagreement(player), "");
    // The restart shows that coins, ticket and the new step were saved and not just displayed.
    player.restart();
    const Json farm = player.getFarm();
    EXPECT_EQ(farm["coins"], 12480 + 50);
    EXPECT_EQ(farm["trade_currency"], tickets + 1);
    EXPECT_EQ(farm["onlinegiftpackage"]["status"]["stepid"], 2);
}
