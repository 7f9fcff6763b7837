#include "Game/FarmScene/GameScene.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Task/UI/CTaskTableLayer.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

TEST(StoryPlay, ShowsTheRunningStoriesAsAListAndAsAColumn)
{
    using namespace std::chrono_literals;
    Player player;
    player.pass(2s);
    player.tap(HUDTag::task);
    player.waitFor("Corn for the hens");
    player.look("story-list");
    player.back();

    // Only scripts unfold the column.
    const int cells = player.ask(
        []
        {
            CTaskTableLayer* const column = GameScene::sharedInstance()->getHUDLayer2()->getTaskTableLayer();
            column->setVisiblity(VisibilityExpand);
            return column->getCellCount();
        });
    EXPECT_EQ(cells, 3);
    player.pass(1s);
    player.look("story-column");
}
