/*
 * Opens mystery boxes from the gift box and checks that the reward is credited once and the box is
 * gone from the farm. The rewards are set in the JSON of the player, with rates that leave a
 * single possible outcome, so the tests don't depend on luck.
 */
#include "Game/HUD/HUDTag.h"
#include "Game/UI/Text/CursorTextField.h"
#include "Tests/Game/Goods/GiftBox/UseGift.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/Purse.h"
#include "Tests/Play/TapNode.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
/// Finds a gift by the beginning of its name, and uses it.
void use(Player& player, const std::string& name)
{
    // The search leaves the wanted gift in the list, so the tap on "Use" needs no name. A line
    // break sends the search off.
    player.pass(1s);
    player.tap(HUDTag::giftBox);
    player.pass(1s);
    tapFirst<CursorTextField>(player);
    player.type(name);
    player.type("\n");
    player.pass(1s);
    player.tap("Use");
    player.pass(2s);
}
}

TEST(MysteryBoxPlay, GivesWhatWasDrawnOnce)
{
    // What has no rate is never drawn, and the others keep their positions. The box is the player's last gift.
    Player player(R"({"mysterious_gift": {"3301": [{"item_type": "op", "item_num": 3, "item_rate": 0},
                                                   {"item_type": "coins", "item_num": 250, "item_rate": 1}]},
                         "gifts": {"2212": 0, "2215": 0, "2217": 0, "2223": 0, "2224": 0, "2237": 0, "2406": 0,
                                   "2436": 0, "2437": 0, "2438": 0, "2439": 0, "2453": 0, "2801": 0, "2811": 0,
                                   "2812": 0, "2813": 0, "3201": 0, "3202": 0, "3203": 0}})");
    const int before = player.ask(getCoins);
    use(player, "lucky b");
    EXPECT_EQ(player.ask(getCoins), before + 250) << "the box is used up: the game may end before it is opened";
    // Two taps at once on the box: opening it shows the reward but adds nothing to the 250 coins
    // already credited.
    player.tap(640, 360);
    player.tap(640, 360);
    player.pass(2.5s);
    EXPECT_EQ(player.ask(getCoins), before + 250);
    EXPECT_FALSE(player.sees("Lucky box"));
    // Positions count from 0 and include the entry with rate 0, so the coins are number 1.
    EXPECT_EQ(player.saved("mysteriousGiftUse")["rewardIndex"], 1);
    EXPECT_FALSE(player.getFarm()["gifts"]["3301"]);
}

TEST(MysteryBoxPlay, ABoxWithItsOwnAnimationIsFetchedFirst)
{
    // A single reward with a rate above 0 is certain to be drawn: 2 of "rc", which the player has
    // as gems.
    Player player(R"({"gifts": {"3302": 1}, "mysterious_gift": {"3302": [{"item_type": "rc", "item_num": 2,
                                                                          "item_rate": 1}]}})");
    const int before = player.ask(getGems);
    player.pass(1s);
    openGiftBox(player, 3302);
    useFirstGift(player);
    player.pass(2s);
    player.look("mystery-chest");
    player.tap(640, 360);
    player.pass(0.4s);
    player.pass(3s);
    // The gems are there and the window has closed by itself, before the next box is opened.
    EXPECT_EQ(player.ask(getGems), before + 2);
    EXPECT_FALSE(player.sees("Magic chest"));
    EXPECT_FALSE(player.getFarm()["gifts"]["3302"]);

    openGiftBox(player, 3301); // a usual one, while the gift box is full
    useFirstGift(player);
    player.pass(2s);
    player.look("mystery-box");
}
