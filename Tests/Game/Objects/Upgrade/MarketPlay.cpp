#include "Framework/Scripting/CFeature.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
void openMarket(Player& player)
{
    player.ask([] { getApp()->getFeatureManager()->getFeature("market")->launch(nullptr); });
    player.pass(1s);
}
}

TEST(MarketPlay, GrowsByWhatIsPaid)
{
    Player player;
    openMarket(player);
    player.look("market");
    player.tap("Pay");
    player.waitFor("300 / 300");
    player.tap("2 gems");
    player.tap("OK");
    player.pass(30s); // until all is saved
    EXPECT_EQ(player.saved("addUpgradeMarketMaterial")["itemid"], "3201");
    EXPECT_EQ(player.getFarm()["market"]["data"]["levels"]["normal"], 2);

    player.restart();
    openMarket(player);
    player.look("market-next-level");
    EXPECT_TRUE(player.sees("Market, level 2"));
}
