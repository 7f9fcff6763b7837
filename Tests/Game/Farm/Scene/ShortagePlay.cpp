/*
 * Checks that running out of something leads on to a way of getting it: gems and clover open the
 * shop, and missing tickets can be bought for coins.
 */
#include "Game/Farm/Scene/GameScene.h"
#include "Game/HUD/HUDTag.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(ShortagePlay, TheAlertLeadsToWhatIsMissing)
{
    const auto isShopOpen = [] { return GameScene::sharedInstance()->hasLayer("ShopLayer"); };
    Player player(R"({"op": 0})");
    player.pass(1s);
    player.ask([] { return GameScene::sharedInstance()->rcNotEnough(5), 0; });
    player.pass(1s);
    player.look("shortage-gems");
    player.tap("Get gems");
    player.waitFor(isShopOpen);
    // The shop must close here, or the last wait would be met by this first opening.
    player.back();
    player.pass(1s);

    player.tap(HUDTag::tools);
    player.tap(HUDTag::automation);
    player.waitFor("You lack clover");
    player.look("shortage-clover");
    player.tap("OK");
    player.waitFor(isShopOpen);
}

TEST(ShortagePlay, CoinsBecomeTickets)
{
    Player player(R"({"coins": 1200, "trade_currency": 0})");
    player.pass(1s);
    player.ask([] { return GameScene::sharedInstance()->tcNotEnough(1), 0; });
    player.tap("OK");
    player.waitFor("Tickets: 5");
    player.pass(1s);
    // Five tickets cost 500 coins: of 1200 coins 700 remain, and the tickets rise from 0 to 5.
    player.look("shortage-tickets");
    player.buy("Tickets: 5");
    player.saved("changeCoins");
    EXPECT_EQ(player.getFarm()["trade_currency"], 5);
    EXPECT_EQ(player.getFarm()["coins"], 700);
}
