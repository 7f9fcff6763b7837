/*
 * Opens the level preview twice in a running game: first to take the waiting reward of level 8,
 * then to see what level 9 brings.
 */
#include "Game/Farm/Scene/GameScene.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(LevelPreviewPlay, TellsWhatALevelBringsAndPaysOnce)
{
    Player player(R"({"level": 8, "level_reward": [8], "server": {"rewarded_level": 8}})");
    player.pass(2s);
    player.ask([] { GameScene::sharedInstance()->showLevelPreviewLayer(); });
    player.waitFor("For level 8");
    player.pass(2s);
    player.look("level-reward");
    player.tap("Take");
    player.pass(3s);
    EXPECT_EQ(player.saved("getLevelReward")["level"], 8);
    player.pass(2s);

    // What comes next
    player.ask([] { GameScene::sharedInstance()->showLevelPreviewLayer(); });
    player.waitFor("From level 9");
    player.pass(2s);
    player.look("level-feature");
    player.tap("How nice!");
    player.pass(2s);
    // Read after both panels, so a reward paid again at the second opening would show as a larger
    // count.
    EXPECT_EQ(player.getFarm()["gifts"]["3201"], 4 + 3);
}
