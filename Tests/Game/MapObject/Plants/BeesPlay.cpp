#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
constexpr int beehive = 45;
}

TEST(BeesPlay, PollinatesAFlowerAndBringsHoney)
{
    Player player;
    const Json hive = player.findObject(beehive);
    player.pass(8s);
    player.look("bees-flying");
    const Json flight = player.saved("pollinate")["objects"][0];
    EXPECT_EQ(flight["oid"], hive["oid"].number());
    player.look("bees-pollinated");

    // On the way home the game ends. The honey is ready the next day.
    player.restart();
    player.leave(5min);
    player.pass(2s);
    player.look("bees-honey");
    player.tapObject(static_cast<int>(hive["oid"].number()));
    EXPECT_EQ(player.saved("collect_product")["items"][0]["last_product"], 46);
}
