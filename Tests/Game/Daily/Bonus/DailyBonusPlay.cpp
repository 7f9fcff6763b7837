/*
 * Plays the daily bonus as a player meets it in the calendar: an ordinary day, a package that
 * needs the server, a refusal and a broken streak. Loading the farm begins a new day, so a test
 * prepares the day before the one it wants and then opens the calendar, which claims the reward by
 * itself. The results are read from the player's coins and from the saved farm.
 */
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Daily/Bonus/DailyBonusLayer.h"
#include "Game/Daily/Calendar/CalendarSignInLayer.h"
#include "Game/HUD/HUDTag.h"
#include "Host/GameServer.h"
#include "Tests/Play/Agreement.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/Purse.h"
#include "Tests/Play/TapNode.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
void openCalendar(Player& player)
{
    player.pass(2s);
    player.tap(HUDTag::menu);
    player.tap("Calendar");
}
}

TEST(DailyBonusPlay, EachDayInARowBringsItsReward)
{
    // A new day begins with the first load: the third in a row, which brings coins.
    Player player;
    // Read before the calendar opens, because opening it already pays the day's coins.
    const int coins = player.ask(getCoins);
    openCalendar(player);
    player.pass(3s);
    player.saved("getDailyBonusReward");
    EXPECT_EQ(player.ask(getCoins), coins + 100);
    // A tap on a day that has been paid must leave the coins as they are.
    player.tap("Today");
    player.pass(3s);
    player.look("daily-bonus-taken");
    EXPECT_EQ(player.ask(getCoins), coins + 100);

    player.restart();
    openCalendar(player);
    player.tap("Today");
    player.pass(3s);
    EXPECT_EQ(player.ask(getCoins), coins + 100) << "once a day, whatever the player does";
    EXPECT_EQ(findDisagreement(player), "");

    // While the window closes, its question mark still answers.
    constexpr int close = 2;
    // The place is found while the window still stands. The later tap goes to plain coordinates,
    // so it needs no search in a window that is closing.
    const engine::Point questionMark = findPlace(player,
                                                 []
                                                 {
                                                     constexpr int help = 9;
                                                     return findTagged(findVisible<DailyBonusLayer>(), help);
                                                 });
    tapIn<CalendarSignInLayer>(player, close);
    // Just long enough for the closing to begin while the window is still there to be touched.
    player.pass(33ms);
    player.tap(questionMark.x, questionMark.y);
    player.pass(1s);
    player.tap(640, 650); // the answer goes
    player.pass(1s);
    // The shop can only open if neither the window nor the answer is left to catch the touch.
    player.tap(HUDTag::shop);
    player.waitFor("Supplies");
}

TEST(DailyBonusPlay, TheFifthDaysPackageWaitsForTheServer)
{
    // The saved streak of 4 becomes 5 with the load, and the fifth day brings a package.
    Player player(R"({"daily_gift": {"continuous_day": 4}})");
    // Taken before the claim, as the check below expects exactly three more of 3203.
    const Json gifts = player.getFarm()["gifts"];
    player.expectInLog("ErrorCode: 1021652");
    // The server has to be away before the calendar opens, because opening it sends the claim. It
    // must be back before "Try again" is tapped.
    player.setServer(Player::Server::Away);
    openCalendar(player);
    player.waitFor("Try again");
    player.setServer(Player::Server::Well);
    player.tap("Try again");
    player.pass(3s);
    player.look("daily-package");
    EXPECT_EQ(player.getFarm()["gifts"]["3203"], gifts["3203"].number() + 3);
    player.tap("Take");
    player.pass(4s);
}

TEST(DailyBonusPlay, APackageThatTheServerRefusesCanBeClaimedAgain)
{
    Player player(R"({"daily_gift": {"continuous_day": 4}})");
    player.ask([] { GlobalData::instance()->getConfigData()->setPostMergeEnabled(false); });
    // The refusal is set up before the calendar opens and so meets the claim that opening makes.
    player.getServer().answer("/mobile.php", {.body = R"({"error": "come back later"})"});
    openCalendar(player);
    player.pass(5s);
    // Setting the count to 0 withdraws the refusal, so the next claim gets the server's usual
    // answer.
    player.getServer().answer("/mobile.php", {.times = 0});
    player.tap("Today");
    player.waitFor("Take");
    player.tap("Take");
    player.pass(4s);
    EXPECT_EQ(player.getFarm()["daily_gift"]["is_rewarded"], "true");
}

TEST(DailyBonusPlay, ABrokenStreakIsRestoredForGems)
{
    Player player(R"({"daily_gift": {"continuous_day": 7, "max_continuous_day": 7}})");
    // The first load has made the streak 8. Two days instead of one leave a day out, which breaks
    // it. Restoring it counts today as well, hence 9 at the end.
    player.pass(48h);
    player.restart();
    openCalendar(player);
    player.waitFor("8-day streak? Price in gems: 1");
    player.pass(1s);
    player.look("daily-bonus-broken");
    player.tap("Yes");
    player.pass(3s);
    player.saved("renewDailyBonus");
    player.saved("getDailyBonusReward");
    EXPECT_EQ(player.getFarm()["daily_gift"]["continuous_day"], 9);
}
