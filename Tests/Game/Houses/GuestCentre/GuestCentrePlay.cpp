/*
 * Plays the guest centre from the map: one test pays for a level with a gift, the other lets the
 * bargaining run by itself until a guest has paid. Both build the farm from JSON and check the
 * actions that were saved.
 */
#include "Game/HUD/HUDTag.h"
#include "Tests/Play/Agreement.h"
#include "Tests/Play/FarmAround.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(GuestCentrePlay, RisesWithWhatThePlayerBrings)
{
    constexpr int fromGiftBox = 3; ///< the button beside a material that the gift box has
    Player player(farmAround(R"({"itemid": 650006, "oid": 1, "x": 26, "y": 24})",
                             R"("level": 9, "experience": 1900, "gifts": {"3201": 2})"));
    player.pass(1s);
    player.tapObject(1);
    player.tap("Guest house");
    player.pass(2s);
    player.look("guest-centre");
    // The gift box holds two of item 3201, which gives this button something to spend.
    player.tap(fromGiftBox);
    player.tap("OK");
    player.pass(2s);
    player.look("guest-centre-paid");
    EXPECT_EQ(player.saved("npcLevelUpgrade")["type"], "use_gift");
}

TEST(GuestCentrePlay, GuestsOfAVipBargainByThemselves)
{
    // Tapped as a map object: this is the oid 2 in the farm below, not a button's number.
    constexpr int helipad = 2;
    constexpr int firstButton = 650001;
    Player player(
        farmAround(R"({"itemid": 650006, "oid": 1, "x": 26, "y": 24}, {"itemid": 650011, "oid": 2, "x": 16, "y": 16},
                        {"itemid": 1008, "oid": 3, "x": 20, "y": 16}, {"itemid": 650010, "oid": 4, "x": 24, "y": 16})",
                   R"("level": 12, "experience": 4000, "vip": {"data": {"point": 1700}}, "storage": {"2607": 1})"));
    player.pass(1s);
    player.look("guests-helipad");
    player.tapObject(helipad);
    player.pass(1s);
    player.back();
    player.pass(1s);
    player.tapObject(1);
    player.waitFor("Rosa");
    player.pass(1s);
    player.tap(firstButton);
    player.pass(1s);
    player.back();
    player.pass(1s);
    player.tap(HUDTag::tools);
    player.pass(1s);
    player.tap(HUDTag::autoBargain);
    player.pass(1s);
    player.look("guests-bargain");
    player.tap("OK");
    // No Collect is tapped in this minute, so the saved action has to come from the automatic
    // bargaining.
    player.pass(1min);
    EXPECT_EQ(player.saved("takeGuestsPay")["job"], 1);
    player.restart();
    EXPECT_EQ(findDisagreement(player), "");
}
