/*
 * Lifts the player to a new level by adding experience, then follows the windows that appear one
 * after another. Their order matters, since each has to be closed before the next is awaited.
 */
#include "Game/Common/GlobalData.h"
#include "Game/Task/CTaskService.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(LevelupPlay, ShowsWhatANewLevelUnlocksAndPaysForIt)
{
    Player player;
    player.pass(2s);
    player.ask([] { GlobalData::instance()->addExperience(200); });
    player.tap("OK"); // a story that asked for the level
    player.waitFor("New level!");
    player.pass(2s);
    player.look("levelup");
    player.tap("OK");
    player.waitFor("New seeds");
    player.pass(1s);
    player.look("levelup-gift");
    player.tap("Take all");
    // The seed sent in this request is the one that the farm holds among its gifts below.
    EXPECT_EQ(player.saved("levelUpCrops")["itemArr"][0], 2023);
    player.pass(3s);
    player.look("levelup-after");

    EXPECT_TRUE(player.ask([] { return CTaskService::instance()->isTaskFinished(111); }));
    EXPECT_FALSE(player.ask([] { return CTaskService::instance()->isTaskFinished(131); })) << "it comes with the level";
    const Json farm = player.getFarm();
    EXPECT_EQ(farm["level"], 8);
    EXPECT_EQ(farm["gifts"]["2023"], 1);
}
