/*
 * Plays level-ups in a running game and compares the panels on the screen with what is saved. The
 * first test walks through the panels of one new level up to the shop, the second lets stories and
 * levels come together and adds up the pay, and the third checks what a beginner is spared.
 * Experience is added directly through GlobalData, so no farm work is needed to reach a level.
 */
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

#include <array>

using namespace std::chrono_literals;

TEST(LevelupPlay, ShowsWhatANewLevelUnlocksAndPaysForIt)
{
    Player player;
    player.pass(2s);
    // This is enough to bring the sample farm to level 8, which the saved farm has to show at the
    // end.
    player.ask([] { GlobalData::instance()->addExperience(200); });
    player.tap("OK"); // a story that asked for the level
    player.waitFor("New level!");
    player.pass(5s); // the fireworks burn out
    player.look("levelup");
    // A drag to the left turns to the second page, and the tip of the first must then be out of
    // sight.
    player.drag({{850, 350}, {400, 350}});
    player.waitFor("2/2");
    EXPECT_FALSE(player.sees("In the shop")) << "that would be a tip of the first page";
    EXPECT_EQ(player.saved("levelUpCrops")["itemArr"][0], 2023) << "the farm may load before the panel closes";
    player.tap("OK");
    player.waitFor("New seeds");
    player.pass(1s);
    player.look("levelup-gift");
    player.tap("Take all");
    player.pass(3s);
    player.look("levelup-after");
    player.tap(HUDTag::shop);
    player.waitFor("Supplies");
    player.pass(1s);
    player.tap("Supplies");
    player.pass(1s);
    player.look("levelup-shop");

    EXPECT_TRUE(player.ask([] { return CTaskService::instance()->isTaskFinished(111); }));
    EXPECT_FALSE(player.ask([] { return CTaskService::instance()->isTaskFinished(131); })) << "it comes with the level";
    const Json farm = player.getFarm();
    EXPECT_EQ(farm["level"], 8);
    EXPECT_EQ(farm["gifts"]["2023"], 1);
}

TEST(LevelupPlay, PaysForEachLevelOnceHoweverTheyCome)
{
    Player player(R"({"coins": 1000, "reward_points": 10, "story_data": {"101": {"1": 7}, "102": {"1": 3, "2": 1}}})");
    player.pass(2s);
    // Two stories and two levels at once: 60 + 120 coins, 5 + 10 experience, and 300 with a gem for level 8.
    player.ask(
        []
        {
            CTaskService* const tasks = CTaskService::instance();
            // One product is enough for each of the two stories, since the farm starts with their
            // other counts filled.
            tasks->signalTaskEvent("collect_product", "2004", 1, "");
            tasks->signalTaskEvent("collect_product", "2110", 1, "");
            GlobalData::instance()->addExperience(700);
        });
    // Each round gives a panel two seconds to appear and then goes back twice, so the test needn't
    // know which panels come or in what order.
    for (int panels = 0; panels < 6; ++panels)
    {
        player.pass(2s);
        player.back();
        player.back();
    }
    player.pass(3s);
    player.look("levelup-several");
    const auto owned = player.ask(
        []
        {
            const PlayerData* const data = GlobalData::instance()->getPlayerData();
            return std::array{data->getLevel(), data->getGold(), data->getMoney()};
        });
    // Together these are 1780 coins and 13 of what the farm calls reward_points. A story or level
    // that paid twice would push a sum above that.
    EXPECT_EQ(owned, (std::array{9, 1000 + 60 + 120 + 300 + 2 * 150, 10 + 1 + 2}));
    // After the restart the stories come from the saved game, so a finish that was known only in
    // memory would be lost here.
    player.restart();
    EXPECT_TRUE(player.ask([] { return CTaskService::instance()->isTaskFinished(102); }));
    EXPECT_FALSE(player.ask([] { return CTaskService::instance()->isTaskFinished(103); }));
}

TEST(LevelupPlay, SaysNothingElseToBeginners)
{
    // The 20 points added below make 160, which is enough for the next level.
    Player player(R"({"level": 2, "experience": 140})");
    player.ask([] { GlobalData::instance()->addExperience(20); });
    player.waitFor("New level!");
    EXPECT_FALSE(player.sees("The sample farm doesn't have this yet."));
}
