/*
 * Shows the layer for connecting an account and checks that, where the network is missing, a tap
 * on Connect ends in a message that can be closed.
 */
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Players/SocialNetwork/CSNSManager.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(ConnectPlay, WithoutTheNetworkTheFarmGoesOn)
{
    Player player;
    player.pass(1s);
    player.ask(
        []
        {
            GameScene::sharedInstance()->showConnectSNSLayer(kSNSPlatformWeixin, "");
            return true;
        });
    player.pass(1s);
    player.look("connect-account");
    player.tap("Connect");
    player.waitFor("This network isn't available here.");
    player.tap("OK");
    player.pass(1s);
    // OK closes just the message; the layer under it needs this step.
    player.back();
    player.pass(1s);
    EXPECT_FALSE(player.sees("Connect"));
}
