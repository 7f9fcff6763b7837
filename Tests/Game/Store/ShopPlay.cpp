/*
 * Buys a can of fuel in the shop by taps and follows the purchase from the player's data to the
 * saved farm. Coins and fuel are compared with their amounts before, so the starting values don't
 * matter as long as the coins suffice.
 */
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/HUD/HUDTag.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(ShopPlay, SellsFuelForCoins)
{
    constexpr const char* priceOfTheCan = "50";
    constexpr int price = 50;
    const auto coins = [] { return GlobalData::instance()->getPlayerData()->getGold(); };
    const auto gas = [] { return GlobalData::instance()->getPlayerData()->getGasCount(); };
    Player player;
    player.pass(1s);
    player.tap(HUDTag::shop);
    player.pass(1s);
    player.look("shop");
    player.tap("Supplies");
    player.pass(1s);
    player.look("shop-supplies");
    const int coinsBefore = player.ask(coins);
    const int gasBefore = player.ask(gas);
    player.tap(priceOfTheCan);
    player.pass(1s);
    player.look("shop-bought");
    EXPECT_EQ(player.ask(coins), coinsBefore - price);
    EXPECT_EQ(player.ask(gas), gasBefore + 5);
    // The returned request isn't compared; the fuel it leads to is checked in the farm itself.
    player.saved("spend_rp");
    EXPECT_EQ(player.getFarm()["gas"], gasBefore + 5);
    player.tap("Farming");
    player.pass(1s);
    player.look("shop-seeds");
}
