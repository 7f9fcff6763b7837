/*
 * Sends goods away by helicopter and by airship, and checks what comes back. Both journeys follow
 * the same path: bring the station into view, tap it, load from the first row, restart the game
 * while the craft is under way, let a minute pass and collect. The restart means that the journey
 * has to survive in the saved farm. Coins or storage are compared at the end, and a further test
 * covers a heliport whose land is still locked.
 */
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/Objects/OuterMap/AirShipTrigger.h"
#include "Game/Objects/OuterMap/CHeliport.h"
#include "Tests/Game/Farm/Island/GoToIsland.h"
#include "Tests/Play/Agreement.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/Purse.h"
#include "Tests/Play/ScriptWindow.h"
#include "Tests/Play/TapNode.h"

#include <gmock/gmock.h>

using namespace std::chrono_literals;

namespace
{
// The farm gets time to settle before the trip to the island, and the camera gets a second to
// arrive, since later taps depend on where the heliport then lies on the screen.
void goToHeliport(Player& player)
{
    player.pass(2s);
    goToIsland(player);
    player.ask([] { sceneMoveToNode(CHeliport::sharedInstance(), 0.5f, 0.5f, 0, 0.7f); });
    player.pass(1s);
}

// Aims at the building node inside the heliport, not at the heliport node itself.
void tapHeliport(Player& player)
{
    tapNode(player, [] { return CHeliport::sharedInstance()->getBuildingNode(); });
}
}

TEST(HeliportPlay, TheHelicopterTakesGoodsAndComesBackWithThePay)
{
    Player player(R"({"storage": {"2003": 12, "2004": 8}})");
    // Read before the order leaves, as the base for the pay of 248 that is checked after the
    // return.
    const int coins = player.ask(getCoins);
    goToHeliport(player);
    player.look("heliport");
    tapHeliport(player);
    player.waitFor("Replace");
    player.pass(1s);
    player.look("heliport-orders");
    player.tap("Replace");
    // This text belongs to the order that replaces the first one, so waiting for it keeps the next
    // tap from hitting the old list.
    player.waitFor("12/8");
    player.pass(1s);
    player.tap(firstRow);
    player.pass(2s);
    player.look("heliport-leaving");
    EXPECT_FALSE(player.getFarm()["storage"]["2003"]) << "all of it has left";
    player.pass(5s);
    tapHeliport(player);
    // Only the start of the clock is given, so 0:50 to 0:59 all match. It also shows that the
    // minute passed after the restart is enough for the flight.
    player.waitFor("0:5");
    player.look("heliport-away");
    player.back();
    // Empties the list of calls, so that the check below sees only those made by leaving the game.
    player.takeCalls();
    player.leave(1s);
    EXPECT_THAT(player.takeCalls(), testing::Contains(testing::HasSubstr("The helicopter is back")));

    player.restart();
    goToHeliport(player);
    player.pass(1min);
    player.look("heliport-reward");
    tapHeliport(player);
    player.pass(1s);
    player.look("heliport-paid");
    player.pass(5s);
    EXPECT_EQ(player.ask(getCoins), coins + 248);
    tapHeliport(player);
    player.waitFor("Replace");
    player.back();
    EXPECT_EQ(findDisagreement(player), "");
}

TEST(HeliportPlay, ComesWithTheLandThatItIsBoundTo)
{
    Player player;
    goToHeliport(player);
    player.ask([] { CHeliport::sharedInstance()->setBindingTile(2); });
    tapHeliport(player);
    player.waitFor("The helicopter comes later.");
    player.pass(2s);
    player.look("heliport-locked");
    player.pass(5s);
    player.ask(
        []
        {
            // The binding is lifted before the unlock is announced, so the heliport already counts
            // as free when it reacts.
            CHeliport::sharedInstance()->setBindingTile(0);
            CHeliport::sharedInstance()->onFeatureUnlock();
        });
    player.pass(3s);
    player.look("heliport-unlocked");
    player.pass(5s);
}

TEST(AirShipPlay, CarriesGoodsToTheOtherFarm)
{
    const auto goToStation = [](Player& player)
    {
        player.ask([] { sceneMoveToNode(AirShipTrigger::sharedInstance(), 0.5f, 0.5f, 0, 0.7f); });
        player.pass(1s);
    };
    const auto tapStation = [](Player& player) { tapNode(player, [] { return AirShipTrigger::sharedInstance(); }); };
    Player player(R"({"storage": {"2003": 12, "2004": 24, "2048": 0}})");
    player.pass(2s);
    goToStation(player);
    player.look("airship-station");
    tapStation(player);
    // The station shows 24 in storage and 10 to be loaded, which leaves the 14 that the last check
    // counts on.
    player.waitFor("24/10");
    player.pass(1s);
    player.look("airship-goods");
    player.tap(firstRow);
    player.waitFor("0:5");
    player.look("airship-loaded");
    EXPECT_EQ(player.saved("addTransferQueue")["item"], 2004);
    player.tap(firstRow + 2); // eggs, below the ship that flies and more corn
    player.back();
    player.pass(1s);
    player.look("airship-leaving");

    player.restart();
    player.pass(2s);
    // The goods are received on the island, the other farm, while they were loaded before any trip
    // there.
    goToIsland(player);
    player.pass(1min);
    goToStation(player);
    player.look("airship-landed");
    tapStation(player);
    player.waitFor("Take");
    player.pass(1s);
    player.look("airship-collecting");
    player.tap("Take");
    player.saved("getFromTransferQueue");
    // 24 less the 10 loaded is 14, and the 12 that arrived make 26.
    EXPECT_EQ(player.getFarm()["storage"]["2004"], 26) << "14 stayed, and 12 came";
    EXPECT_EQ(player.getFarm()["storage"]["2111"], 16) << "so did eggs, on a ship of their own";
    player.pass(3s);
    // The station is tapped again after the goods are taken, since the way to more ships starts
    // from its panel.
    tapStation(player);
    player.tap("More ships");
    player.waitFor("Ship goods between your farms");
    player.look("airship-upgrade");
    EXPECT_EQ(findDisagreement(player), "");
}
