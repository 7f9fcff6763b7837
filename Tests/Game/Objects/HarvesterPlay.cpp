/*
 * Cuts one crop by hand, then lets the harvester clear the field and sow it with wheat, and checks
 * the saved farm after each step. The hand harvest comes after the harvester's panel was opened
 * and closed, to show that single crops are still reported then.
 */
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
constexpr int harvester = 100234;
constexpr int wheat = 3;
constexpr int corn = 4;

int countObjects(const Json& farm, int item)
{
    return static_cast<int>(findObjects(farm, item).size());
}
}

TEST(HarvesterPlay, ClearsTheFieldAndSowsItAgain)
{
    // Harvesting and sowing together use 20 units of gas, so 5 of the 25 are left at the end.
    Player player(R"({"gas": 25})");
    player.pass(1s);
    const int building = static_cast<int>(player.findObject(harvester)["oid"].number());
    player.tapObject(building);
    player.pass(1s);
    player.back();
    player.pass(1s);
    // The harvester is left, so the server hears of each crop again.
    const int plot = static_cast<int>(player.findObject(corn)["oid"].number());
    player.tapObject(plot);
    player.pass(1s);
    // A stroke of 16 points is enough to cut the plot it starts on.
    player.drag({player.getPlace(plot), player.getPlace(plot) + engine::Point(16, 0)});
    player.saved("collect_product");

    player.pass(3s);
    // Read after the harvest by hand, so that crop counts neither among the plots left nor as a
    // gain of the machine.
    const Json before = player.getFarm();
    player.tapObject(building); // puts the scythe away
    player.pass(1s);
    player.tapObject(building);
    player.pass(1s);
    player.look("harvester-panel");
    player.tap("Harvest");
    player.pass(3s);
    player.look("harvester-done");
    EXPECT_EQ(player.saved("harvest_plants")["is_all"], 1);
    const Json harvested = player.getFarm();
    EXPECT_EQ(countObjects(harvested, corn), 0);
    // Every corn plot still standing gives one: with three plots left, the barn gains three.
    EXPECT_EQ(harvested["storage"]["2004"].number(), before["storage"]["2004"].number() + countObjects(before, corn));

    player.pass(3s);
    player.tapObject(building);
    player.pass(1s);
    player.tap("Sow all");
    player.pass(2s);
    player.look("harvester-seeds");
    player.buy("Wheat");
    player.pass(3s);
    player.look("harvester-sown");
    EXPECT_EQ(player.saved("plant_seeds")["seed"], wheat);

    player.restart();
    player.pass(1s);
    // Counted after a restart, so the wheat and the gas are those that were saved.
    EXPECT_EQ(countObjects(player.getFarm(), wheat), 12);
    EXPECT_EQ(player.getFarm()["gas"].number(), 5);
}
