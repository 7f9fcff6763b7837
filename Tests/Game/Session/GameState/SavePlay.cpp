/*
 * Plays a harvest against a server that fails, through the taps and drags of a player, and counts
 * the corn in storage to see what was kept. Each test makes a save fail, waits for the Try again
 * button, changes how the server behaves and taps it.
 */
#include "Host/GameServer.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
constexpr int corn = 4;

/// Slides over the plot, as players harvest.
void harvest(Player& player, int plot)
{
    player.tapObject(plot);
    player.pass(1s);
    const engine::Point place = player.getPlace(plot);
    player.drag({place, place});
}

int64_t countCorn(Player& player)
{
    return player.getFarm()["storage"]["2004"].number();
}
}

TEST(SavePlay, AHarvestIsSavedThoughTheServerAnswersWithNothing)
{
    Player player;
    player.expectInLog("ErrorCode: 1030000");
    const int64_t before = countCorn(player);
    player.getServer().answer("/mobilegateway.php", {.status = 200, .body = "null"});
    harvest(player, findObjects(player.getFarm(), corn).front());
    player.waitFor("Try again");
    player.look("save-failed");

    // With times at 0 the null answer set above no longer applies.
    player.getServer().answer("/mobilegateway.php", {.times = 0});
    player.tap("Try again");
    player.saved("collect_product");
    EXPECT_EQ(countCorn(player), before + 1);
}

TEST(SavePlay, ThePlayerWaitsWhileAFailedSaveIsTriedAgain)
{
    Player player;
    player.expectInLog("ErrorCode: 10216");
    const int64_t before = countCorn(player);
    const std::vector<int> plots = findObjects(player.getFarm(), corn);
    player.setServer(Player::Server::Away);
    harvest(player, plots[0]);
    player.waitFor("Try again");

    player.setServer(Player::Server::Slow);
    player.tap("Try again");
    player.pass(1s);
    // Play is locked while the retry is open, so this drag harvests nothing and the count stays at
    // one more. The same plot is still there for the harvest below.
    harvest(player, plots[1]);
    player.pass(10s);
    EXPECT_EQ(countCorn(player), before + 1) << "the server could still refuse what came before";

    player.setServer(Player::Server::Well);
    harvest(player, plots[1]);
    player.saved("collect_product");
    player.pass(10s);
    EXPECT_GT(countCorn(player), before + 1);
}
