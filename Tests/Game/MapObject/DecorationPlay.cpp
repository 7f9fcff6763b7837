/*
 * Taps a decoration and checks that the saved collection names that object.
 */
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(DecorationPlay, HandsOutWhatItGathers)
{
    constexpr int luckyCoin = 2413;
    Player player;
    player.pass(1s);
    player.look("decorations");

    const int coin = static_cast<int>(player.findObject(luckyCoin)["oid"].number());
    player.tapObject(coin);
    player.pass(1s);
    player.look("decoration-collected");
    const Json collected = player.saved("collect_product")["items"][0];
    EXPECT_EQ(collected["oid"], coin);
    // The amount is random, so the test can only hold it to its bounds, 10 and 30 included.
    EXPECT_GE(collected["random_num"].number(), 10);
    EXPECT_LE(collected["random_num"].number(), 30);
}
