/*
 * Plays the opening of a mystery box in the whole game, from the gift button of the HUD to the
 * coins. The draw is certain, as one reward has the rate 0 and the other the rate 1. The test then
 * checks the gold, the saved action and that the box is gone from the farm.
 */
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/HUD/HUDTag.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(MysteryBoxPlay, GivesWhatWasDrawnOnce)
{
    // What has no rate is never drawn, and the others keep their positions.
    Player player(R"({"mysterious_gift": {"3301": [{"item_type": "op", "item_num": 3, "item_rate": 0},
                                                   {"item_type": "coins", "item_num": 250, "item_rate": 1}]},
                         "gifts": {"2813": 0}})");
    const auto coins = [] { return GlobalData::instance()->getPlayerData()->getGold(); };
    constexpr int allGifts = 11;
    player.pass(1s);
    const int before = player.ask(coins);
    player.tap(HUDTag::giftBox);
    player.pass(1s);
    player.tap(allGifts);
    player.waitFor("Lucky box");
    player.pass(1s);
    player.tap(340, 409); // the button of the first gift
    player.pass(2s);
    player.look("mystery-box");
    player.tap(640, 360);
    player.tap(640, 360);
    player.pass(0.5s);
    player.look("mystery-box-opened");
    player.pass(2s);
    EXPECT_EQ(player.ask(coins), before + 250);
    EXPECT_FALSE(player.sees("Lucky box"));
    // The coins are the second entry, so their index is 1 although the entry before them can't be
    // drawn.
    EXPECT_EQ(player.saved("mysteriousGiftUse")["rewardIndex"], 1);
    EXPECT_FALSE(player.getFarm()["gifts"]["3301"]);
}
