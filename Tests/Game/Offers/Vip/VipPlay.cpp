/*
 * Plays the daily VIP offer in the running game, from the login points to the packs and the
 * programme page. Restarts show that the claims are kept, and that they are open again after 24
 * hours. The last part closes the calendar while the server is still answering.
 */
#include "Game/Daily/Calendar/CalendarSignInLayer.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Offers/Vip/VipManager.h"
#include "Game/Offers/Vip/VipPackPanel.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/TapNode.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
void openVipTab(Player& player)
{
    player.pass(2s);
    player.tap(HUDTag::menu);
    player.tap("Calendar");
    player.pass(3s);
    player.tap("VIP");
    player.pass(1s);
}
}

TEST(VipPlay, EachDayHasItsPointsAndPresents)
{
    constexpr int claimPoints = 2;
    constexpr int claimPacks = 3;
    constexpr int programme = 5;
    // With 290 points the daily login points lead over the threshold of 300.
    Player player(R"({"vip": {"data": {"point": 290}}})");
    openVipTab(player);
    player.look("vip");
    EXPECT_TRUE(player.sees("290/300"));
    EXPECT_TRUE(player.sees("2/2"));

    tapIn<VipPackPanel>(player, claimPoints);
    player.pass(1s);
    // The claim added 20 points, so the next goal is now 600.
    EXPECT_TRUE(player.sees("310/600"));
    player.saved("getVipLoginPoint");

    tapIn<VipPackPanel>(player, claimPacks);
    player.pass(1s);
    player.look("vip-packs");
    player.tap("Use");
    player.waitFor("Take");
    player.look("vip-presents");
    player.tap("Take");
    player.pass(5s);
    EXPECT_TRUE(player.sees("0/2"));

    tapIn<VipPackPanel>(player, programme);
    player.waitFor("Level 3 brings:");
    player.pass(1s);
    player.look("vip-programme");

    player.restart();
    EXPECT_EQ(player.ask([] { return VipManager::instance()->getCurrVipPoints(); }), 310);
    EXPECT_TRUE(player.ask([] { return VipManager::instance()->isDailyVipClaimed(); }));
    player.pass(24h);
    player.restart();
    EXPECT_FALSE(player.ask([] { return VipManager::instance()->isDailyVipClaimed(); }));

    // The presents come although the panel closes before the answer, and the game takes touches again.
    openVipTab(player);
    tapIn<VipPackPanel>(player, claimPacks);
    player.pass(1s);
    // The server is slowed down only now, so the panel is open but the answer to "Use" is still on
    // its way when the layer closes.
    player.setServer(Player::Server::Slow);
    player.tap("Use");
    player.pass(1s);
    player.ask([] { findVisible<CalendarSignInLayer>()->close(); });
    player.waitFor("Take");
    player.tap("Take");
    player.pass(5s);
    // That "Take" is gone shows that the tap reached it.
    EXPECT_FALSE(player.sees("Take"));
}
