/*
 * Plays a farm with one coffee house: a guest is served, the game is restarted, and the guest's
 * pay is collected. The checks look at the saved actions and end with a comparison that must find
 * no disagreement.
 */
#include "Tests/Play/Agreement.h"
#include "Tests/Play/FarmAround.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/ScriptWindow.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(CoffeeHousePlay, GuestsEatWhatTheKitchenMakesAndPay)
{
    Player player(
        farmAround(R"({"itemid": 650006, "oid": 1, "x": 26, "y": 24})", R"("storage": {"2601": 2, "2607": 1})"));
    player.pass(1s);
    player.tapObject(1);
    player.waitFor("Rosa");
    player.pass(1s);
    player.tap("Serve"); // the last guest, who wants more than there is
    player.waitFor("There isn't enough of it");
    player.pass(7s);
    player.look("coffee-house");
    player.tap(firstRow);
    EXPECT_EQ(player.saved("serveGuest")["job"], 1);
    player.back();
    player.pass(1s);

    // The meal began before the restart, so the paying guest must come back from the saved farm.
    player.restart();
    player.pass(1min);
    player.look("coffee-house-paying");
    const engine::Point house = player.getPlace(1);
    player.tap(house.x, house.y - 135); // the bubble above it
    player.tap("Collect");
    EXPECT_EQ(player.saved("takeGuestsPay")["job"], 1);
    player.pass(2s);
    EXPECT_EQ(findDisagreement(player), "");
}
