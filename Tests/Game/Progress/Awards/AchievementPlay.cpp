/*
 * Collects enough for an achievement, claims it with a double tap, and checks that it pays once.
 * The running game, the farm's data and the game after a restart are compared, so a reward that
 * was shown but not saved would be noticed.
 */
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Progress/Awards/AchievementCell.h"
#include "Game/Progress/Awards/CAchievementController.h"
#include "Game/Progress/Awards/CAchievementData.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/UI/Widget/MenuItemLabelImage.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/TapNode.h"

#include <gtest/gtest.h>

#include <array>

using namespace std::chrono_literals;

TEST(AchievementPlay, PaysForEachPhaseOnce)
{
    Player player(R"({"coins": 1000, "mobile_game_config": {"invite_achieve_enable": false}})");
    // Three units are enough for the first phase of achievement 11, and the same 3 is expected
    // after the restart.
    player.ask([] { CTaskService::instance()->signalTaskEvent("collect_product", "2004", 3, ""); });
    player.pass(1s);
    player.look("achievement-hint");
    player.tap(HUDTag::menu);
    player.tap("Awards");
    player.waitFor("Corn farmer 1");
    player.pass(2s);
    player.look("achievements");
    // The place is found once, before the taps, so that the second tap lands there even if the
    // first has changed the button.
    const engine::Point take =
        findPlace(player, [] { return findVisible<MenuItemLabelImage>(findVisible<AchievementCell>()); });
    for (int i = 0; i < 2; ++i)
        player.tap(take.x, take.y);
    player.pass(3s);
    EXPECT_EQ(player.saved("achievement_reward")["id"], 11);
    constexpr int nextPhases = 1;
    tapIn<AchievementCell>(player, nextPhases); // what they pay
    player.pass(1s);
    player.look("achievement-rewards");
    player.tap(640, 600); // closes the tip
    player.pass(1s);
    player.tap("Done");
    player.pass(2s);
    player.look("achievements-done");
    player.tap("Later");
    player.pass(2s);
    player.back();
    player.pass(2s);
    // The farm starts with 1000 coins and the phase pays 100; the second tap must add nothing.
    EXPECT_EQ(player.getFarm()["coins"], 1100);
    const int tokens = player.ask([] { return GlobalData::instance()->getTokenData(1005); });
    EXPECT_EQ(player.getFarm()["mystery_store"]["data"]["ticket"]["1005"], tokens);

    player.restart();
    const auto corn = player.ask(
        []
        {
            CAchievementData* const achievement =
                controllers()->getAchievementController()->getAchievementContext()->getAchievementById(11);
            return std::array{achievement->getCollected(), achievement->getAchievementState()->getRewardsPhase()};
        });
    // Three collected, one phase paid.
    EXPECT_EQ(corn, (std::array{3, 1}));
}
