/*
 * Plays the loading of the game against a server that is cut, slow or answers with errors, and
 * checks that the player still reaches the farm. Each play changes the server's behaviour at a
 * chosen moment, lets the fault show, mends it and goes on from there.
 */
#include "Host/GameServer.h"
#include "Tests/Play/Player.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
constexpr int playButton = 4; ///< of the log-in
}

TEST(LoadPlay, FilesThatHaveComeAreNotFetchedAgain)
{
    Player player;
    // The first round looks at a fresh start, the second at the start after the restart. Files
    // that had to be fetched in the first must not be asked for in the second.
    for (const bool areThere : {false, true})
    {
        std::vector<std::string> addresses;
        for (const GameServer::Request& request : player.getServer().takeRequests())
            addresses.push_back(request.url);
        // On the farm, others come in the background.
        const auto haveComeFrom = [&](const std::string& file)
        { return testing::Value(addresses, testing::Contains(testing::StartsWith("/static/" + file))); };
        for (const char* const file : {"rv/", "conf_data/", "assets/seeds/4_"})
            EXPECT_EQ(haveComeFrom(file), !areThere) << file;
        for (const char* const file : {"lua_scripts/", "assets/trees/48_"})
            EXPECT_FALSE(haveComeFrom(file)) << file << " ships with the game";
        if (!areThere)
            player.restart();
    }
}

TEST(LoadPlay, AFaultAfterTheLogInCostsOneButton)
{
    Player player("", Player::Start::AtOnce);
    player.expectInLog("ErrorCode: 1021618");
    player.expectInLog("onStepCompleted with step = 6, error code = 1021618");
    player.waitFor(playButton);
    // Cut only once the log-in button is there, so the fault strikes after the log-in and not
    // before it.
    player.setServer(Player::Server::Cut);
    player.tap(playButton);
    player.waitFor("Try again");
    player.setServer(Player::Server::Well);
    player.tap("Try again");
    player.waitForFarm();
}

TEST(LoadPlay, GoesOnAfterADialogThatNobodyAnswered)
{
    Player player("", Player::Start::AtOnce);
    player.expectInLog("ErrorCode: 1001003");
    player.expectInLog("error code = 1001003");
    player.getServer().answerEach(
        [](const GameServer::Request& request) -> std::optional<GameServer::Answer>
        {
            if (request.url.starts_with("/static/conf_data"))
                return GameServer::Answer{.status = 500};
            // No answer of its own: requests for other files are left to the server.
            return {};
        });
    player.pass(30s);
    EXPECT_THAT(player.takeCalls(), testing::Contains(testing::HasSubstr("showMessageBox(")));
    player.getServer().answerEach({});
    // The activity goes while the dialog is still open, so nobody can answer it, and the load has
    // to go on in the next one.
    player.ask([] { Hands::get().loseActivity(); });
    player.tap(playButton);
    player.waitForFarm();
}

TEST(LoadPlay, WhatWasOnItsWayComesInTheNextActivity)
{
    Player player("", Player::Start::AtOnce);
    player.setServer(Player::Server::Slow);
    player.pass(2s);
    // Eight activities end after three seconds each while answers are still on their way.
    for (int activity = 0; activity < 8; ++activity)
    {
        player.pass(3s);
        player.ask([] { Hands::get().loseActivity(); });
    }
    player.setServer(Player::Server::Well);
    player.tap(playButton);
    player.waitForFarm();
    // Losing an activity is not a fault of the connection, so no message box may have come up.
    EXPECT_THAT(player.takeCalls(), testing::Not(testing::Contains(testing::HasSubstr("showMessageBox("))));
}
