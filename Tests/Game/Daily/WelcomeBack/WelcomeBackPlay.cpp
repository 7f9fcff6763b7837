/*
 * Follows a player who returns after a month: a present first, then the offer of a story, which
 * can be started or dropped. Both tests end with a restart, after which nothing that was settled
 * may be offered again.
 */
#include "Tests/Play/Agreement.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/Purse.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(WelcomeBackPlay, WhoWasAwayForLongIsWelcomedOnce)
{
    Player player;
    player.leave(24h * 31);
    player.restart();
    player.waitFor("Welcome back!");
    player.pass(1s);
    player.look("welcome-back");
    // Read before the present is taken, so that exactly 500 coins and 2 nails can be expected on
    // top.
    const int coins = player.ask(getCoins);
    const Json nails = player.getFarm()["gifts"]["3201"];
    player.tap("Take");
    player.back();
    player.pass(3s);
    player.saved("welcomebackReward");
    EXPECT_EQ(player.ask(getCoins), coins + 500);
    EXPECT_EQ(player.getFarm()["gifts"]["3201"], nails.number() + 2);

    player.waitFor("A fresh start");
    player.pass(1s);
    player.look("welcome-back-story");
    player.tap("Start");
    player.saved("appendComebackStory");
    player.pass(2s);
    EXPECT_EQ(findDisagreement(player), "");

    player.restart();
    player.pass(3s);
    EXPECT_FALSE(player.sees("Welcome back!"));
    EXPECT_FALSE(player.sees("A fresh start"));
}

TEST(WelcomeBackPlay, AnOfferedStoryCanBeRefused)
{
    // The offer is put into the farm itself, which spares this test the long absence and the
    // present.
    Player player(R"({"come_back": {"story": 161}})");
    player.waitFor("A fresh start");
    player.tap("Drop");
    player.waitFor("Give this task up?");
    player.pass(1s);
    player.tap("OK");
    player.saved("dropComebackStory");
    player.restart();
    player.pass(3s);
    EXPECT_FALSE(player.sees("A fresh start"));
    EXPECT_EQ(findDisagreement(player), "");
}
