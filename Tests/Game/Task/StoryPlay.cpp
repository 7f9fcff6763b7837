#include "Game/FarmScene/GameScene.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Task/UI/CTaskTableLayer.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
constexpr int cellIcon = 10086;
}

TEST(StoryPlay, ShowsTheRunningStoriesAsAListAndAsAColumn)
{
    Player player;
    player.pass(2s);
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

    player.tap(cellIcon);
    player.waitFor("Fertilizer lets plants grow faster.");
    player.pass(1s);
    player.look("story-introduction");
    player.tap("OK");
    player.waitFor("Fertilize plots");
    player.tap("OK");
    player.pass(1s);

    player.tap(HUDTag::task);
    player.waitFor("Corn for the hens");
    player.look("story-list");
}

TEST(StoryPlay, TellsWhatToDo)
{
    Player player(R"({"story_data": {"102": {"1": 3}, "101": null}})");
    player.pass(2s);
    player.tap(HUDTag::task);
    player.tap("Breakfast");
    player.waitFor("Bake bread");
    player.pass(1s);
    player.look("story-details");
    player.tap("OK");
}
