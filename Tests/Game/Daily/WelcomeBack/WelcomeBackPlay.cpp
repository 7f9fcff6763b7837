#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(WelcomeBackPlay, WhoWasAwayForLongIsWelcomedOnce)
{
    const auto countCoins = [] { return GlobalData::instance()->getPlayerData()->getGold(); };
    Player player;
    player.pass(24h * 31);
    player.restart();
    player.waitFor("Welcome back!");
    player.pass(1s);
    player.look("welcome-back");
    const int coins = player.ask(countCoins);
    const Json nails = player.getFarm()["gifts"]["3201"];
    player.tap("Take");
    player.back();
    player.pass(500ms);
    player.look("welcome-back-taking");
    player.pass(3s);
    player.saved("welcomebackReward");
    EXPECT_EQ(player.ask(countCoins), coins + 500);
    EXPECT_EQ(player.getFarm()["gifts"]["3201"], nails.number() + 2);

    player.restart();
    player.pass(3s);
    player.look("welcome-back-over");
    EXPECT_FALSE(player.sees("Welcome back!"));
}
