#include "Host/GameServer.h"
#include "Tests/Play/Player.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

TEST(LoadPlay, FilesThatHaveComeAreNotFetchedAgain)
{
    Player player;
    for (const bool areThere : {false, true})
    {
        std::vector<std::string> addresses;
        for (const GameServer::Request& request : player.getServer().takeRequests())
            addresses.push_back(request.url);
        // On the farm, others come in the background.
        for (const std::string file : {"rv/", "conf_data/", "lua_scripts/", "assets/trees/48_"})
            EXPECT_EQ(testing::Value(addresses, testing::Contains(testing::StartsWith("/static/" + file))), !areThere)
                << file;
        if (!areThere)
            player.restart();
    }
}

TEST(LoadPlay, AFaultAfterTheLogInCostsOneButton)
{
    constexpr int playButton = 4;
    Player player("", Player::Start::AtOnce);
    player.expectInLog("ErrorCode: 1021618");
    player.expectInLog("onStepCompleted with step = 6, error code = 1021618");
    player.waitFor(playButton);
    player.setServer(Player::Server::Cut);
    player.tap(playButton);
    player.waitFor("Try again");
    player.setServer(Player::Server::Well);
    player.tap("Try again");
    player.waitForFarm();
}
