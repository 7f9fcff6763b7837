#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(CloseFriendTreePlay, StandsOnTheFarmAndOpensItsFeature)
{
    Player player(R"({"map": {"map": [{"itemid": 23000, "oid": 1, "x": 30, "y": 24},
                                      {"itemid": 23000, "oid": 2, "x": 20, "y": 24, "under_construction": 1}]}})");
    player.pass(2s);
    player.look("friend-tree");
    player.tapObject(1);
    player.pass(1s);
    player.look("friend-tree-tapped");
    EXPECT_TRUE(player.sees("sample farm"));
}
