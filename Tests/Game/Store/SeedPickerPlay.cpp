/*
 * Plants a seed through taps alone: a plot with empty soil opens the picker, a tap on the price
 * chooses the seed, and a second tap on the same plot plants it. The farm is read before and
 * after, so the last check is on the change and needs no fixed number of plots.
 */
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
constexpr int emptySoil = 1;

std::vector<int> findPlots(const Json& farm, int item)
{
    std::vector<int> found;
    const Json objects = farm["map"]["map"];
    // There is no size to go by: the loop ends at the first index whose Json tests false.
    for (int i = 0; const Json object = objects[i]; ++i)
        if (object["itemid"] == item)
            found.push_back(static_cast<int>(object["oid"].number()));
    return found;
}
}

TEST(SeedPickerPlay, PlantsTheChosenSeed)
{
    constexpr int carrot = 13;
    constexpr const char* priceOfCarrots = "9";
    Player player;
    player.pass(1s);
    const Json before = player.getFarm();
    const std::vector<int> plots = findPlots(before, emptySoil);
    ASSERT_FALSE(plots.empty());
    const int plot = plots.back();

    player.tapObject(plot);
    player.pass(1s);
    player.look("seed-picker");
    player.tap(priceOfCarrots);
    player.pass(1s);
    player.look("seed-chosen");
    player.tapObject(plot);
    player.pass(1s);
    player.look("seed-planted");

    EXPECT_EQ(player.saved("add_plant")["seeds"][0]["plant_id"], carrot);
    EXPECT_EQ(findPlots(player.getFarm(), carrot).size(), findPlots(before, carrot).size() + 1);
}
