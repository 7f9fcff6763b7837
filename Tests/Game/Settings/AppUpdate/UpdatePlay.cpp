#include "Game/Farm/Scene/GameScene.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(UpdatePlay, ANewVersionBringsSlidesAndAGift)
{
    Player player(R"({"mobile_game_config": {"show_update_introduction": true, "show_version_desc_level": 5},
        "updating_gift": {"1.0": {"can_be_rewarded": true}},
        "server": {"switches": {"app_version": "1.0",
            "updating_gift": {"1.0": {"des": "Gems for you!", "reward_type": "rc", "reward_quantity": 5}}}}})");
    player.waitFor("What is new");
    player.pass(2s);
    player.look("update-first");
    player.back();
    player.pass(1s);
    player.look("update-too-early");
    for (int page = 0; page < 2; ++page)
    {
        player.drag({{900, 380}, {400, 380}});
        player.pass(2s);
    }
    player.look("update-last");
    player.tap("Close");
    player.pass(2s);

    player.ask([] { GameScene::sharedInstance()->showUpdatingRewardLayer(); });
    player.waitFor("A new version");
    player.pass(2s);
    player.look("update-gift");
    player.tap("Take");
    player.pass(2s);
    player.look("update-gift-taken");
    EXPECT_EQ(player.saved("updating_gift_reward")["version_num"], "1.0");

    player.restart();
    player.pass(3s);
    EXPECT_FALSE(player.sees("What is new"));
    EXPECT_EQ(player.getFarm()["updating_gift"]["1.0"]["is_rewarded"], "true");
    EXPECT_EQ(player.getFarm()["reward_points"], 35 + 5);
}
