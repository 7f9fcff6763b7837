/*
 * Plays the seafood house through its window, once by waiting for the fish and once by paying
 * gems. The first test also runs into the refusals for too few gems and too little room, and
 * restarts the game while the fish is being prepared.
 */
#include "Tests/Play/FarmAround.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/Purse.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
constexpr int perch = 700012;
constexpr int grilledFish = 2651;
}

TEST(SeafoodHousePlay, PreparesFishAndCollectsItLater)
{
    // Two perch, so that the second try fails for want of room and not of fish, and a single gem,
    // which is too little for "Now".
    Player player(farmAround(R"({"itemid": 31000, "oid": 1, "x": 26, "y": 24, "upgrade_level": 1})",
                             R"("storage": {"700012": 2, "700016": 3}, "reward_points": 1)"));
    player.pass(1s);
    player.tapObject(1);
    player.pass(1s);
    player.look("seafood-house");
    player.tap("Prepare");
    player.pass(1s);
    player.look("seafood-house-prepares");
    const std::string key = player.saved("seaFoodProduce")["unique_key"].text();
    player.tap("Now");
    player.waitFor("You lack gems.");
    player.pass(4s);
    player.tap("Prepare");
    player.waitFor("No place left. The house can grow.");
    player.pass(6s);
    player.tap("More room");
    player.pass(1s);
    player.look("seafood-house-upgrade");
    player.restart();
    player.pass(62s);
    player.look("seafood-house-done");
    player.tapObject(1);
    player.tap("Collect");
    player.pass(1s);
    // The key given at the start has to survive the restart, as the collecting request names the
    // same fish by it.
    EXPECT_EQ(player.saved("seaFoodGet")["unique_key"].text(), key);
    EXPECT_EQ(player.getFarm()["storage"][std::to_string(perch).c_str()], 1);
    EXPECT_EQ(player.getFarm()["storage"][std::to_string(grilledFish).c_str()], 1);
}

TEST(SeafoodHousePlay, AsksBeforeItTakesGems)
{
    Player player(farmAround(R"({"itemid": 31000, "oid": 1, "x": 26, "y": 24, "upgrade_level": 1})",
                             R"("storage": {"700012": 1}, "reward_points": 2)"));
    player.pass(1s);
    player.tapObject(1);
    player.pass(1s);
    player.tap("Prepare");
    player.pass(1s);
    player.tap("Now");
    player.pass(1s);
    player.look("seafood-house-question");
    player.back();
    player.pass(1s);
    // Going back from the question costs nothing; only "OK" takes the two gems.
    EXPECT_EQ(player.ask(getGems), 2);
    player.tap("Now");
    player.tap("OK");
    player.saved("seaFoodGet");
    EXPECT_EQ(player.ask(getGems), 0);
}
