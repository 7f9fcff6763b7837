/*
 * Buys the smallest gem pack in the running game and compares the gems before and after. One test
 * kills the game after a complete purchase, the other after one whose server answer was cut off.
 * In both, the gems have to arrive exactly once.
 */
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Host/GameServer.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
constexpr const char* smallestPack = "CNY 6";
constexpr int gemsInIt = 30;

const auto getGems = [] { return GlobalData::instance()->getPlayerData()->getMoney(); };

void openShop(Player& player)
{
    player.pass(1s);
    // The shop opens with a tap on the gem count, so the number shown has to be asked for first.
    player.tap(std::to_string(player.ask(getGems)));
    player.pass(2s);
}
}

TEST(PaymentPlay, PaidGemsComeOnceAndEarnVipPoints)
{
    Player player;
    const int before = player.ask(getGems);
    const int64_t points = player.getFarm()["vip"]["data"]["point"].number();
    openShop(player);
    player.look("gems-shop");
    player.tap(smallestPack);
    player.pass(2s);
    player.look("gems-bought");
    EXPECT_EQ(player.ask(getGems), before + gemsInIt);
    player.saved("loadPayment");
    EXPECT_EQ(player.getFarm()["reward_points"], before + gemsInIt);
    // The same 99 points that VipManagerTest expects for 0.99 dollars.
    EXPECT_EQ(player.getFarm()["vip"]["data"]["point"], points + 99);

    player.kill();
    player.pass(5s);
    // A second delivery at the restart would show here as 30 gems too many.
    EXPECT_EQ(player.ask(getGems), before + gemsInIt);
}

TEST(PaymentPlay, WhatWasPaidBeforeTheGameWasKilledIsDeliveredAtTheNextStart)
{
    Player player;
    const int before = player.ask(getGems);
    openShop(player);
    player.expectInLog("request_type=checkPayment");
    const std::string forms = "/mobile.php";
    player.getServer().answer(forms, {.body = "", .ending = GameServer::Ending::Cut});
    player.tap(smallestPack);
    player.pass(2s);
    player.look("gems-paid-only");
    EXPECT_EQ(player.ask(getGems), before);
    // The cut answer is replaced before the kill, so that the next start can complete the order.
    player.getServer().answer(forms, {});
    player.kill();
    player.waitFor("订单支付成功");
    player.pass(1s);
    player.look("gems-delivered-later");
    player.tap("OK");
    player.pass(1s);
    EXPECT_EQ(player.ask(getGems), before + gemsInIt);
}
