/*
 * Plays a pet house through a feeding, a bake, a treasure hunt and a gift box, on a small farm
 * with a stock of its own. The storage count links the steps, so their order matters: the game
 * restarts only after the feeding is saved, and the last comparison covers all that went before.
 */
#include "Tests/Game/Goods/GiftBox/UseGift.h"
#include "Tests/Play/Agreement.h"
#include "Tests/Play/FarmAround.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/ScriptWindow.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(PetsPlay, EatGrowAndFindTreasures)
{
    constexpr int house = 1;
    constexpr const char* biscuit = "650020";
    Player player(farmAround(R"({"itemid": 650010, "oid": 1, "x": 25, "y": 25})",
                             R"("storage": {"650020": 1, "2003": 4}, "gifts": {"650021": 1})"));
    player.pass(2s);
    player.look("pets-house");
    player.tapObject(house);
    player.waitFor("Rex, level 1");
    player.pass(1s);
    player.look("pets");
    player.tap(firstRow);
    player.waitFor("Rex, level 2");
    player.pass(1s);
    player.tap("Bake");
    player.waitFor("0/4");
    player.look("pets-fed");
    player.saved("exchangePetFood");
    // The stock began at 1, so feeding and baking together leave one more.
    EXPECT_EQ(player.getFarm()["storage"][biscuit], 2);
    player.tap("Better house");
    player.waitFor("Pet house, level 1");
    player.back();

    player.pass(2min);
    player.restart();
    player.pass(2s);
    player.tapObject(house); // they dig by themselves
    player.pass(1s);
    player.look("pets-treasure");
    player.saved("digPetChest");
    EXPECT_TRUE(player.sees("Rex, level 2"));
    player.back();
    openGiftBox(player, 650021);
    useFirstGift(player);
    player.saved("use_gift");
    player.look("pets-gift");
    // 2 as checked before the restart, and 5 gained since.
    EXPECT_EQ(player.getFarm()["storage"][biscuit], 2 + 5);
    EXPECT_EQ(findDisagreement(player), "");
}
