/*
 * Starts on a farm whose saved records are partly damaged, and proves that the sound building
 * among them is drawn, can be tapped and gives its product once.
 */
#include "Tests/Play/FarmAround.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(DamagedFarmPlay, WhatIsWholeCanBePlayedAndIsHarvestedOnce)
{
    // Two records below share this number, and the four taps must still raise the stock by one.
    constexpr int corn = 10;
    Player player(farmAround(R"(
        {"oid": 10, "itemid": 4, "x": 25, "y": 6, "start_time": -600},
        {"oid": 10, "itemid": 13, "x": 25, "y": 14, "start_time": -600},
        {"oid": 11, "itemid": 2401, "x": 4000, "y": -9},
        {"oid": 12, "itemid": 999999, "x": 20, "y": 32},
        {"oid": 13, "itemid": 2403, "x": 26, "y": 7})"));
    player.pass(2s);
    player.look("damaged-farm");
    const int64_t before = player.getFarm()["storage"]["2004"].number();
    for (int tap = 0; tap < 4; ++tap)
        player.tapObject(corn);
    player.saved("collect_product");
    player.pass(10s);
    player.look("damaged-farm-harvested");
    EXPECT_EQ(player.getFarm()["storage"]["2004"].number(), before + 1);
}
