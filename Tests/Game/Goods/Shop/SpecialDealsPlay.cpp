/*
 * Plays the shop's special deals through its windows: buys two cans, renews the list and places a
 * deal on the farm, comparing coins, gas and saved actions along the way. The first test is one
 * long session in which the coin sums are counted from coinsBefore, so a purchase added or moved
 * shifts the later ones. The second checks that a deal's price doesn't follow the player into
 * another panel.
 */
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/StoreData.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/HUD/HUDTag.h"
#include "Game/HUD/InfoBar/ResourceBars.h"
#include "Game/Objects/Popups/MoveRingTags.h"
#include "Game/UI/Panel/FindNode.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/Purse.h"
#include "Tests/Play/TapNode.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(SpecialDealsPlay, EndAndAreBoughtAtTheirOwnPrice)
{
    constexpr const char* priceOfTheFirstCan = "20";
    constexpr const char* priceOfTheSecondCan = "35";
    const auto gas = [] { return GlobalData::instance()->getPlayerData()->getGasCount(); };
    Player player;
    player.pass(1s);
    player.tap(HUDTag::shop);
    player.pass(1s);
    player.tap("Special deals");
    player.waitFor("23:59");
    player.pass(1s);
    player.look("deals");
    const int coinsBefore = player.ask(getCoins);
    const int gasBefore = player.ask(gas);
    player.tap(priceOfTheFirstCan);
    player.pass(1s);
    player.tap(priceOfTheSecondCan);
    player.pass(3s);
    // 20 + 35 = 55, the sum that the later coin checks start from.
    EXPECT_EQ(player.ask(getCoins), coinsBefore - 20 - 35);
    EXPECT_EQ(player.ask(gas), gasBefore + 10);
    player.pass(10s);
    EXPECT_EQ(player.saved("specialTrade")["count"], 2);

    constexpr int refreshButton = 27;
    player.tap(refreshButton);
    player.pass(1s);
    player.look("deals-others");
    player.tap("OK");
    player.waitFor("Rock");
    // Renewing the list costs 50 on top of the 55 already spent.
    EXPECT_EQ(player.ask(getCoins), coinsBefore - 55 - 50);
    player.pass(1s);
    player.look("deals-renewed");

    // A deal for the farm is paid when it stands there.
    constexpr const char* priceOfTheRock = "15";
    constexpr int bar = 20160928;
    player.tap(priceOfTheRock);
    player.waitFor(MoveRingTag::tick);
    // The rock still waits for its tick here. The tap on the bar leads back to the shop, whose
    // "Special deals" is awaited next.
    tapNode(player, [] { return findNode(findVisible<CRcBar>(), {bar}); });
    player.waitFor("Special deals");
    player.pass(1s);
    player.back(); // from the shop, and the price goes with the cactus
    player.pass(1s);
    EXPECT_TRUE(player.ask(
        []
        {
            constexpr int rock = 2405;
            return controllers()->getShopController()->getItemPrice(rock).price ==
                       GlobalData::instance()->getStoreData(rock)->getPrice() &&
                   !mapOnScreen()->getFloatingObj();
        }));
    player.tap(HUDTag::shop);
    player.pass(1s);
    player.tap("Special deals");
    player.waitFor("Rock");
    player.pass(1s);
    player.tap(priceOfTheRock);
    player.waitFor(MoveRingTag::tick);
    player.tap(MoveRingTag::tick);
    player.pass(10s);
    // Only the placing that was ticked costs 15, so 55 + 50 + 15 = 120 are gone. The one given up
    // before cost nothing.
    EXPECT_EQ(player.ask(getCoins), coinsBefore - 55 - 50 - 15);
    const Json trade = player.saved("specialTrade");
    EXPECT_EQ(trade["tab"], "daily");
    // The trade carries the oid as text, and it has to be that of the rock now on the farm.
    EXPECT_EQ(player.findObject(2405)["oid"], trade["oid"].text());
}

TEST(SpecialDealsPlay, LeaveTheUsualPriceToOtherPanels)
{
    Player player;
    player.pass(1s);
    // Takes all the gold, so that the tap on the price can't end in a sale paid with it.
    player.ask([] { return GlobalData::instance()->deductGold(GlobalData::instance()->getPlayerData()->getGold()); });
    player.tap(HUDTag::shop);
    player.pass(1s);
    player.tap("Special deals");
    player.waitFor("Screw");
    player.pass(1s);
    constexpr const char* priceOfTheScrew = "50";
    player.tap(priceOfTheScrew);
    player.tap("Sell goods");
    player.pass(1s);
    EXPECT_TRUE(player.ask(
        []
        {
            constexpr int screw = 3205;
            const auto [price, currency] = controllers()->getShopController()->getItemPrice(screw);
            // With the deal left behind, the price has to be the catalogue's own again.
            return currency == kPropertyRc && price == GlobalData::instance()->getStoreData(screw)->getRpPrice();
        }));
}
