/*
 * Plays a story from its introduction to its reward, starting both tests from the same given
 * progress. The first test reads the texts on the way from the column to the details, the second
 * finishes the story and checks the request that is saved for it.
 */
#include "Game/HUD/HUDTag.h"
#include "Game/Task/CTaskService.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
constexpr int cellIcon = 10086; ///< of the topmost story in the column
}

TEST(StoryPlay, IntroducesAStoryAndTellsWhatToDo)
{
    Player player(R"({"story_data": {"102": {"1": 3, "2": 1}}})");
    player.pass(2s);
    player.tap(HUDTag::task);
    player.pass(1s);
    player.look("story-column");
    player.tap(cellIcon);
    player.waitFor("Fertilizer lets plants grow faster.");
    player.pass(1s);
    player.look("story-introduction");
    player.tap("OK");
    player.waitFor("Fertilize plots");
    player.pass(1s);
    player.look("story-details");
    player.tap("OK");
}

TEST(StoryPlay, PaysForAFinishedStoryOnce)
{
    Player player(R"({"story_data": {"102": {"1": 3, "2": 1}}})");
    player.pass(2s);
    // The event goes straight to the service instead of coming from taps on the farm; with it the
    // story is complete.
    player.ask([] { CTaskService::instance()->signalTaskEvent("collect_product", "2110", 1, ""); });
    player.waitFor("Eggs and warm bread: the village is up.");
    player.pass(1s);
    player.look("story-done");
    player.tap("OK");
    player.back();
    player.pass(1s);
    player.look("story-reward");
    EXPECT_EQ(player.saved("finish_task")["id"], 102);
    player.waitFor("12,600");
}
