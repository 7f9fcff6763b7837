/*
 * Plays the toy machine and the surprise tree through the game's own windows, by tapping, waiting
 * for texts and letting time pass. The machine takes Confetti for prizes, gives a material for its
 * own upgrade and turns what is left into clover when its time is over. The tree is bought, filled
 * with stars and opened. Results are checked in the farm, in the requests that were saved and, in
 * places, by comparing both sides with findDisagreement().
 */
#include "Game/Common/CControllerManager.h"
#include "Game/Goods/Shop/Supplies.h"
#include "Game/Objects/Popups/MoveRingTags.h"
#include "Game/Progress/Collections/CCollectController.h"
#include "Game/Progress/Collections/CollectMachineTags.h"
#include "Tests/Play/Agreement.h"
#include "Tests/Play/FarmAround.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/Purse.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
constexpr int toyMachine = 2901;
constexpr int teddyBear = 2904;
constexpr int fromGiftBox = 3; ///< the button beside a material that the gift box has

// The key is the id of toyMachine as text, so the two must change together. The farm is fetched
// anew at each call, which makes the result a picture of that moment.
Json machineOf(Player& player)
{
    return player.getFarm()["collect_machine"]["2901"];
}

bool isBought()
{
    return controllers()->getCollectController()->hasMachineBought(toyMachine);
}

/// The price stands on the button.
int buttonOf(int reward)
{
    return collectMachine::itemButton(reward);
}
}

// Spends the 70 Confetti on the small prizes, buys one more with a gem, and takes the big prize.
// The remainder is then too small even for the first button.
TEST(CollectMachinePlay, ConfettiIsTradedForPrizesAndTheBigOneComesLast)
{
    Player player(R"({"collect_machine": {"2901": {"drop_collection": 70}}, "reward_points": 35})");
    player.pass(1s);
    EXPECT_TRUE(player.ask([] { return isBought(); })) << "the shop has no second one";
    // Taps go by the object's own id on the farm, not by its item id, so it is looked up first.
    const int machine = static_cast<int>(player.findObject(toyMachine)["oid"].number());
    player.tapObject(machine);
    player.waitFor("Confetti for prizes");
    player.pass(1s);
    player.look("collect-machine");

    player.tap(collectMachine::HelpButton);
    player.waitFor("turns up now and then");
    player.pass(1s);
    player.look("collect-machine-help");
    player.back();
    player.pass(1s);

    // The Spring is paid for with gems and leaves the Confetti alone.
    player.tap(collectMachine::premiumButton(0));
    player.waitFor("Buy Spring for");
    player.tap("OK");
    player.pass(2s);
    // Each small prize is taken once, in the order of the buttons, before the big one is tried.
    // The pause lets one trade play out before the next tap.
    for (int reward = 0; reward < collectMachine::bigReward; ++reward)
    {
        player.tap(buttonOf(reward));
        player.pass(3s);
    }
    player.look("collect-machine-unlocked");
    player.tap("OK");
    player.pass(1s);
    player.tap(collectMachine::BuyItemButton);
    player.waitFor("spend 1 of your gems?");
    player.tap("OK");
    player.pass(1s);
    player.tap(buttonOf(collectMachine::bigReward));
    player.pass(1s);
    player.look("collect-machine-big-prize");
    player.pass(4s);
    // Only 3 Confetti are left, so this trade must be refused and must not change the sums below.
    player.tap(buttonOf(0));
    player.waitFor("That takes more Confetti.");
    player.look("collect-machine-end");

    EXPECT_EQ(player.saved("drop_collection_trade")["store_id"], teddyBear);
    // The start, plus the one bought, less the five prices: 71 - 68 = 3.
    EXPECT_EQ(machineOf(player)["drop_collection"], 70 + 1 - 8 - 5 - 10 - 15 - 30);
    EXPECT_EQ(player.getFarm()["gifts"]["2903"], 2);
    EXPECT_EQ(findDisagreement(player), "");
    // Of 35 gems 4 are gone: 1 for the Confetti, which leaves 3 for the Spring.
    EXPECT_EQ(player.ask(getGems), 31);
}

// This farm is made with a single other object, so there is no machine to find. It is the
// counterpart to the check that opens the first test.
TEST(CollectMachinePlay, WhoHasNoneYetMayBuyOne)
{
    Player player(farmAround(R"({"itemid": 1001, "oid": 8, "x": 22, "y": 30})"));
    EXPECT_FALSE(player.ask([] { return isBought(); }));
}

// Goes from the upgrade window to the prizes by its Trade button, wins the material there, and
// comes back to put it in from the gift box.
TEST(CollectMachinePlay, ItsUpgradeTakesSpringsThatItGives)
{
    Player player;
    player.pass(1s);
    const int machine = static_cast<int>(player.findObject(toyMachine)["oid"].number());
    player.tapObject(machine);
    player.tap("Upgrade");
    player.waitFor("Spring");
    player.pass(1s);
    player.look("collect-machine-upgrade");
    player.tap("Trade");
    player.waitFor("Confetti for prizes");
    player.pass(1s);
    player.look("collect-machine-pointed");
    player.tap(buttonOf(0));
    player.pass(3s);
    player.tap("Upgrade");
    player.waitFor("Spring");
    player.pass(1s);
    // The button exists only once the gift box holds the material, so the prize has to be taken
    // first.
    player.tap(fromGiftBox);
    player.tap("OK");
    player.pass(2s);
    player.saved("finish_invite_object");
    EXPECT_EQ(player.findObject(toyMachine)["upgrade_level"], 2);
    // The materials gathered for the old level must be used up, or the next upgrade would start
    // with them.
    EXPECT_FALSE(player.findObject(toyMachine)["obtained_materials"]["2903"]);
}

// Lets the machine run out with Confetti left in it. The rest is exchanged once, and afterwards a
// tap merely shows the machine's name.
TEST(CollectMachinePlay, WhatIsLeftWhenItsTimeIsOverBecomesOP)
{
    Player player;
    player.pass(1s);
    const int machine = static_cast<int>(player.findObject(toyMachine)["oid"].number());
    player.tapObject(machine);
    player.waitFor("Confetti for prizes");
    player.pass(7 * 24h);
    player.waitFor("The machine's time is over.");
    player.pass(1s);
    player.look("collect-machine-expired");
    player.tapObject(machine); // after such a time the farm is loaded anew
    player.pass(3s);
    // The first tap only led to the reload; this one opens the window. The object id still holds
    // on the freshly loaded farm.
    player.tapObject(machine);
    player.waitFor("becomes 12 clover");
    player.look("collect-machine-over");
    player.tap("Thank you");
    player.pass(1s);
    player.saved("drop_collection_op");
    // Nothing may remain that could be exchanged again.
    EXPECT_EQ(machineOf(player)["drop_collection"], 0);
    player.tapObject(machine);
    player.pass(500ms);
    EXPECT_TRUE(player.sees("Toy machine"));
}

// Starts one star short, buys and places the tree, and lets a harvest bring the last star. Opening
// it sets the stars back to 0, which must also hold after a restart.
TEST(CollectMachinePlay, TheSurpriseTreeGrowsByStarsFromHarvestsAndOpens)
{
    constexpr int tree = 2907;
    Player player(farmAround(R"({"itemid": 4, "oid": 1, "x": 12, "y": 24, "start_time": -600})",
                             R"("surprise_tree": {"data": {"stars": 5}})"));
    player.pass(1s);
    player.ask([](int item) { showInShop(item); }, tree);
    player.waitFor("Surprise tree");
    player.pass(1s);
    player.tap("700");
    player.pass(1s);
    // The tree has still to be put down on the farm; the tick confirms its place.
    player.tap(MoveRingTag::tick);
    player.pass(1s);
    player.look("surprise-tree");
    EXPECT_EQ(player.ask(getCoins), 12480 - 700);
    player.saved("add_object");
    EXPECT_EQ(findDisagreement(player), "");

    // Each harvest may bring one to light.
    player.ask(
        []
        {
            constexpr int corn = 4;
            constexpr int cob = 2004;
            // Whether a star drops is left to chance, so the drop is repeated until a call yields
            // at least one. With the 5 from the start that fills the tree.
            while (controllers()->getCollectController()->randomDrop(corn, cob, nullptr) < 1)
                continue;
        });
    player.pass(3s);
    player.look("surprise-tree-star");
    player.saved("findTreeStars");
    // The tree has an object id only since it was bought, so it can't be looked up earlier.
    player.tapObject(static_cast<int>(player.findObject(tree)["oid"].number()));
    player.waitFor("6 of 6");
    player.pass(1s);
    player.look("surprise-tree-open");
    player.tap("Open");
    player.waitFor("0 of 6");
    player.pass(3s);
    EXPECT_EQ(findDisagreement(player), "");
    // Loads the farm again, so the 0 below comes from what was kept and not from the running game.
    player.restart();
    EXPECT_EQ(player.getFarm()["surprise_tree"]["data"]["stars"], 0);
}
