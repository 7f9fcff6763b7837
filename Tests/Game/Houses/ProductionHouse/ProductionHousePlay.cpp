/*
 * Plays production houses as a player does: tap a house, pick a row of its window, let time pass,
 * tap again to collect. Each test builds its own farm from JSON and then compares the requests to
 * the server with what the farm holds. Rows are counted from firstRow, so the tests depend on the
 * order of goods in the window.
 */
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Houses/ProductionHouse/ProductionHouse.h"
#include "Tests/Play/FarmAround.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/ScriptWindow.h"
#include "Tests/Play/TapNode.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
/// What the bubble above the house asks for hurrying.
int getShownPrice()
{
    // The button is looked up within the bubble and the label within the button, so no other
    // number on the screen is taken for the price. Both uses run inside player.ask.
    auto* const button = findVisible<engine::MenuItem>(findVisible<ProducingStatusUI>());
    return std::stoi(findVisible<engine::Label>(button)->getString());
}
}

TEST(ProductionHousePlay, MakesGoodsFromThoseOfTheBarn)
{
    constexpr int house = 1;
    constexpr const char* honey = "46";
    constexpr const char* candle = "2703";
    constexpr const char* chair = "2704";
    Player player(farmAround(R"({"itemid": 2701, "oid": 1, "x": 23, "y": 23})", R"("storage": {"46": 3, "8018": 3})"));
    player.pass(2s);
    player.tapObject(house);
    player.waitFor("Candle");
    player.pass(1s);
    player.look("production-house");
    player.tap(firstRow); // a scarf, without any wool
    player.waitFor("There isn't enough of it in your barn.");
    player.pass(4s);
    player.tap(firstRow + 1);
    player.pass(2s);
    player.look("production-house-at-work");
    EXPECT_EQ(player.saved("produceInHouse")["product"], candle);
    // The honey goes when the work begins, not when the candle is collected: 3 in the barn less 2
    // leaves 1.
    EXPECT_EQ(player.getFarm()["storage"][honey], 1);

    player.leave(1h);
    player.restart();
    player.pass(2s);
    player.tapObject(house);
    player.pass(2s);
    player.saved("getProductionHouseProduct");
    EXPECT_EQ(player.getFarm()["storage"][candle], 1);

    // Whoever pays has it at once.
    player.tapObject(house);
    player.waitFor("Chair");
    player.tap(firstRow + 2);
    player.pass(2s);
    player.tapObject(house);
    player.pass(1s);
    player.look("production-house-hurry");
    // The price falls every six minutes, and the bubble notices within a second.
    player.pass(5min + 40s);
    // Runs while house and bubble agree, and ends in the short moment when the house is already
    // cheaper but the bubble still shows the old price. Steps of 50 ms are small enough not to
    // jump over it.
    while (player.ask(
        []
        {
            auto* const house = static_cast<ProductionHouse*>(CGameMapHelper::getAreaByObjId(1));
            return house->getOpForQuicken() == getShownPrice();
        }))
        player.pass(50ms);
    const int shown = player.ask([] { return getShownPrice(); });
    player.buy("Chair");
    player.pass(2s);
    const Json hurried = player.saved("quickFinishProductHouse");
    EXPECT_EQ(hurried["oid"], house);
    // The price that the player saw is charged, not the one the house has reached since.
    EXPECT_EQ(hurried["op_cost"], std::to_string(shown));
    player.tapObject(house);
    player.pass(20s); // until it is saved
    EXPECT_EQ(player.getFarm()["storage"][chair], 1);
}

TEST(ProductionHousePlay, MakesSawsInTheHardwareStore)
{
    constexpr int store = 1;
    Player player(farmAround(R"({"itemid": 620000, "oid": 1, "x": 20, "y": 20})", R"("storage": {"2152": 1})"));
    const Json before = player.getFarm()["farm_aides"]["saw"]["1"];
    player.pass(2s);
    player.tapObject(store);
    player.waitFor("Hand saw");
    player.tap("Make");
    EXPECT_EQ(player.saved("produceInHouse")["product"], 620001);

    player.leave(1h);
    player.restart();
    player.pass(2s);
    player.tapObject(store);
    player.saved("getProductionHouseProduct");
    // Saws are counted among the farm aides, not in the storage, and one order brings five.
    EXPECT_EQ(player.getFarm()["farm_aides"]["saw"]["1"], before.number() + 5);
}

TEST(ProductionHousePlay, LeadsToTheNextHouseWhenThePlayerWishes)
{
    Player player(
        farmAround(R"({"itemid": 2701, "oid": 1, "x": 20, "y": 20}, {"itemid": 2701, "oid": 2, "x": 30, "y": 20})",
                   R"("storage": {"46": 4, "8018": 4}, "clientInfo": {"Setting_Production_AutoSwitch": "1"})"));
    player.pass(2s);
    player.tapObject(1);
    player.waitFor("Candle");
    player.pass(1s);
    player.tap(firstRow + 1);
    player.pass(1s);
    // The same row again without a tap on the map: an order for oid 2 shows that the window has
    // moved on from house 1.
    player.tap(firstRow + 1);
    EXPECT_EQ(player.saved("produceInHouse")["oid"], 2);
}
