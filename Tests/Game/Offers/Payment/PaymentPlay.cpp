/*
 * Plays purchases with real money through the shop and through what a store reports by itself. The
 * tests kill the game at awkward moments, before a save, after it, or while the server can't be
 * reached, and then count the gems: a paid pack has to arrive once, neither lost nor doubled.
 * Others cover a weekly sale and an order that can't be confirmed. The gems are read from the
 * running game, and where it matters from the saved farm too.
 */
#include "Engine/Platform/Java.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Offers/Payment/CGoogleInAppHandler.h"
#include "Game/Offers/Payment/CPaymentService.h"
#include "Game/Offers/Payment/QMSToraviService.h"
#include "Game/Offers/Vip/VipData.h"
#include "Host/GameServer.h"
#include "Library/Util/Base64.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/Purse.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
constexpr const char* smallestPack = "RMB 6";
constexpr int gemsInIt = 30;

void openShop(Player& player)
{
    player.pass(1s);
    // The shop opens from the gem counter, whose label is the number itself, so the present count
    // is asked for and tapped as text.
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
    // The smallest pack earns 99 VIP points. The bundle below earns another 99, which makes 198.
    EXPECT_EQ(player.getFarm()["vip"]["data"]["point"], points + 99);

    // A script's bundle, which the payment tells of.
    const int64_t boxes = player.getFarm()["gifts"]["3201"].number();
    player.tap("OK");
    player.ask(
        [] { GameUtil::buyMultipleProduct(GlobalData::instance()->getStoreData(3101), "diydiscount-3101:3201_2"); });
    player.pass(30s);
    EXPECT_EQ(player.getFarm()["gifts"]["3201"], boxes + 2);
    EXPECT_EQ(player.getFarm()["vip"]["data"]["point"], points + 198);
    EXPECT_EQ(player.ask([] { return GlobalData::instance()->getPlayerData()->getVipData()->getVipPoints(); }),
              points + 198);

    player.kill();
    player.pass(5s);
    // The bundle brought boxes and no gems, so the count is still that of the one pack, and the
    // new start must not pay it again.
    EXPECT_EQ(player.ask(getGems), before + gemsInIt);
}

TEST(PaymentPlay, AStoreThatRepeatsAnOrderAfterAKillPaysOnce)
{
    // As at each start, until the store has taken note that the goods are there.
    const auto tellOfOrder = []
    {
        // A new handler for each telling, since after a kill the game has to set up its store
        // again.
        const auto store = engine::Ref<CGoogleInAppHandler>::adopt(new CGoogleInAppHandler);
        store->init();
        CPaymentService::instance()->setPayment(store);
        // The cargo names the player who bought, and travels as base64 just as the store would
        // return it.
        const std::string cargo = R"({"client_productInStoreId":"3101","snsid":")" +
                                  GlobalData::instance()->getPlayerData()->getUid() + "\"}";
        engine::java::run(
            "com/zentik/meadowrun/googleInapp/GoogleIabHelper", "CAwardCurrencyToUser", "3101", 1, true, "order", "",
            base64_encode(reinterpret_cast<const unsigned char*>(cargo.data()), static_cast<unsigned>(cargo.size())));
    };
    Player player;
    const int before = player.ask(getGems);
    player.ask(tellOfOrder);
    // Long enough for the gems to appear, too short for them to be saved.
    player.pass(0.1s);
    EXPECT_EQ(player.ask(getGems), before + gemsInIt);
    player.kill();
    // The kill took the gems along with the note that the order was paid out. The store's
    // repetition must therefore pay again, or the purchase would be lost.
    EXPECT_EQ(player.ask(getGems), before) << "nothing was saved yet";
    player.ask(tellOfOrder);
    player.pass(30s);
    EXPECT_EQ(player.ask(getGems), before + gemsInIt);
    player.kill();
    player.ask(tellOfOrder);
    player.pass(1s);
    // This time gems and order were both saved before the kill, so the same order brings nothing
    // more.
    EXPECT_EQ(player.ask(getGems), before + gemsInIt);
}

TEST(PaymentPlay, AnOrderThatNobodyConfirmsLeavesThePlayerHisFarm)
{
    Player player;
    player.pass(1s);
    player.ask(
        []
        {
            constexpr int orderLeftPaid = 23;
            // An order that the game doesn't know and that comes without the cargo which would
            // name its buyer.
            QMSToraviService::getInstance()->addResponse(orderLeftPaid, true, R"({"order_id": "nobody knows it"})");
        });
    player.pass(5s);
    // The notice that orders are being checked must have gone by now, as it would stand between
    // the player and his farm.
    EXPECT_FALSE(player.sees("正在检查订单..."));
    openShop(player);
    player.waitFor(smallestPack);
}

TEST(PaymentPlay, OnWednesdaysGemsAreOnSale)
{
    Player player;
    const int before = player.ask(getGems);
    // Three days on, the game's clock has reached a Wednesday; the 24 hours further down lead out
    // of the sale again.
    player.leave(72h);
    player.restart();
    player.pass(1s);
    player.tap(HUDTag::menu);
    player.pass(1s);
    player.look("sale-menu");
    player.tap("Sale");
    player.pass(2s);
    player.look("sale-shop");
    EXPECT_TRUE(player.sees("30 +6 gems"));
    player.tap(smallestPack);
    player.pass(2s);
    // The pack's 30 gems and the 6 of the sale, 36 together.
    EXPECT_EQ(player.ask(getGems), before + gemsInIt + 6);
    player.tap("OK");
    player.leave(24h);
    player.restart();
    openShop(player);
    EXPECT_FALSE(player.sees("30 +6 gems"));
}

TEST(PaymentPlay, WhatWasPaidBeforeTheGameWasKilledIsDeliveredAtTheNextStart)
{
    Player player;
    const int before = player.ask(getGems);
    openShop(player);
    const std::string forms = "/mobile.php";
    // The connection is cut without an answer, so the game can't learn that the purchase was paid
    // and must not hand out gems yet.
    player.getServer().answer(forms, {.body = "", .ending = GameServer::Ending::Cut});
    player.tap(smallestPack);
    player.pass(2s);
    EXPECT_FALSE(player.sees("Try again")) << "it would load the farm anew, and each load asks again";
    EXPECT_EQ(player.ask(getGems), before);
    // Takes the cut back before the kill, so that the next start can have the order confirmed.
    player.getServer().answer(forms, {});
    player.kill();
    // Tells that the order was paid. It appears without a new purchase, from the order left over
    // from the run before.
    player.waitFor("订单支付成功");
    player.pass(1s);
    player.tap("OK");
    player.pass(1s);
    EXPECT_EQ(player.ask(getGems), before + gemsInIt);
}
