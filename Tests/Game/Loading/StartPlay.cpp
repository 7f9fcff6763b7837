/*
 * Checks two ways the game can start: with a panel that the back key closes, and without a server,
 * where the player may try again.
 */
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

TEST(StartPlay, ShowsAPanelThatThePlayerCloses)
{
    Player player;
    player.waitFor("Poppy");
    player.look("start-panel");
    player.back();
    player.pass(std::chrono::seconds(1));
    EXPECT_FALSE(player.sees("Poppy"));
}

TEST(StartPlay, AsksThePlayerWhenTheServerIsAway)
{
    Player player;
    player.expectInLog("ErrorCode: 1021652");
    player.expectInLog("onStepCompleted with step = 22, error code = 1021652");
    player.expectInLog("Could not find lua script"); // the game ends before they have come
    player.setServer(Player::Server::Away);
    player.waitFor("Try again");
    player.look("start-without-server");
    // The server has to be back before the tap, or the new try would fail like the first.
    player.setServer(Player::Server::Well);
    player.tap("Try again");
    player.pass(std::chrono::seconds(1));
    EXPECT_FALSE(player.sees("Try again"));
}
