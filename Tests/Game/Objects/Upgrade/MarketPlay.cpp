/*
 * Plays the market building through the running game: a scripted player taps panels, and the tests
 * compare what the screen shows with the farm as it was saved. Growing the market is tried with
 * bought materials and with a player whose level is too low, and a visit to a customer's farm must
 * leave the own one as it was. Saves go out with a delay, so game time has to pass before the
 * saved farm is read.
 */
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Session/Application/GameApplication.h"
#include "Tests/Play/Agreement.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/ScriptWindow.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
// Leaves the player on the panel with "Market, level", where the upgrade tests go on. The item id
// is first turned into the oid, because tapObject wants the object's own id.
void openMarket(Player& player)
{
    constexpr int market = 650040;
    player.tapObject(static_cast<int>(player.findObject(market)["oid"].number()));
    player.waitFor("Everyday goods");
    player.pass(1s);
    player.look("market");
    player.tap(firstRow);
    player.waitFor("Market, level");
    player.pass(1s);
}
}

TEST(MarketPlay, GrowsByWhatIsPaid)
{
    Player player;
    openMarket(player);
    player.look("market-grows");
    player.tap("Pay");
    player.waitFor("300 / 300");
    player.buy("Nail");
    player.tap("OK");
    player.pass(30s); // until all is saved
    EXPECT_EQ(player.saved("addUpgradeMarketMaterial")["itemid"], "3201");
    EXPECT_EQ(player.getFarm()["market"]["data"]["levels"]["normal"], 2);

    player.restart();
    openMarket(player);
    EXPECT_TRUE(player.sees("Market, level 2"));
}

TEST(MarketPlay, WaitsForThePlayersLevelOnTheServerToo)
{
    const auto getLevel = [](Player& player)
    { return player.getFarm()["market"]["data"]["levels"]["normal"].number(); };
    // Six pieces of 3202 are enough to fill "6 / 6", so that after paying nothing but the player's
    // level is left to hold the market back.
    Player player(R"({"market": {"data": {"levels": {"normal": 2}}}, "gifts": {"3202": 6}})");
    openMarket(player);
    player.tap("Pay");
    player.tap(3); // the gift box beside the planks
    player.tap("OK");
    player.waitFor("6 / 6");
    player.pass(2s);
    player.look("market-waits");
    // The player has level 7 and the market wants 9, so it stays at level 2 although the materials
    // are in.
    EXPECT_TRUE(player.sees("7 / 9"));
    player.pass(30s); // until all is saved
    EXPECT_EQ(getLevel(player), 2);

    player.ask([] { GlobalData::instance()->getPlayerData()->setLevel(9); });
    findDisagreement(player); // saves it
    player.restart();
    // The higher level alone completes the upgrade at the next start, and the materials put in are
    // used up with it.
    EXPECT_EQ(getLevel(player), 3);
    EXPECT_EQ(player.getFarm()["market"]["data"]["upgrade"]["normal"].size(), 0u);
}

TEST(MarketPlay, LeadsToTheFarmOfACustomer)
{
    Player player;
    // Kept as text to compare after the visit, since another farm is loaded in between and must
    // not be saved over this one.
    const std::string before = player.getFarm()["map"].text();
    constexpr int market = 650040;
    player.tapObject(static_cast<int>(player.findObject(market)["oid"].number()));
    player.tap("Visit");
    player.waitFor("Sorrel");
    player.waitFor(HUDTag::backHomeItem);
    player.pass(2s);
    player.look("market-customer");
    EXPECT_FALSE(player.ask([] { return GlobalData::instance()->isMyFarm(); }));

    player.tap(HUDTag::backHomeItem);
    player.waitFor(HUDTag::shop);
    player.pass(2s);
    EXPECT_TRUE(player.ask([] { return GlobalData::instance()->isMyFarm(); }));
    EXPECT_EQ(player.getFarm()["map"].text(), before);
    EXPECT_EQ(findDisagreement(player), "");
}
