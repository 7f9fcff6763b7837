/*
 * Sends the cruiser on a journey, looks at its upgrade, and collects the reward after a restart.
 * The same steps board the ship before and after the restart, and the saved cruise count and
 * tickets prove the return. The token store is opened last to see the cruiser's own goods.
 */
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/Objects/OuterMap/OuterAreaBase.h"
#include "Tests/Game/Farm/Island/GoToIsland.h"
#include "Tests/Game/Goods/Shop/OpenTokenStore.h"
#include "Tests/Play/Agreement.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/ScriptWindow.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(CruiserPlay, TakesPassengersAndGoesFartherWithEachLevel)
{
    const auto boardShip = [](Player& player)
    {
        constexpr int ship = 20260108;
        player.pass(2s);
        goToIsland(player);
        player.ask([] { sceneMoveToNode(findOuterBuilding(ship), 0.5f, 0.5f, 0, 0.4f); });
        player.pass(1s);
        player.look("cruiser");
        player.ask(
            []
            {
                const engine::Point place = findOuterBuilding(ship)->convertToWorldSpace({});
                // The surface point is dereferenced unchecked, so the ship has to be on the
                // screen. The camera move and the second that passes before this see to that.
                Hands::get().tap(*Hands::toSurface(place));
            });
    };
    Player player(R"({"storage": {"2110": 2, "2003": 6}, "gifts": {"3201": 2},
                      "level": 9, "experience": 1900})");
    boardShip(player);
    player.waitFor("To the long beach");
    player.pass(1s);
    player.look("cruiser-journeys");
    player.tap(firstRow);
    player.waitFor("4:5");
    player.pass(1s);
    player.tap("Better ship");
    player.pass(1s);
    player.look("cruiser-upgrade");
    player.back();

    // The clock read 4:5x after boarding, so five minutes are enough to end the journey.
    player.pass(5min);
    player.restart();
    boardShip(player);
    player.tap("Collect");
    player.pass(1s);
    player.look("cruiser-back");
    player.saved("cruisesFinishOrder");
    EXPECT_EQ(player.getFarm()["cruises"]["finished"], 1);
    EXPECT_EQ(player.getFarm()["mystery_store"]["data"]["ticket"]["1008"], 2);
    EXPECT_EQ(findDisagreement(player), "");
    player.pass(2s);
    player.back();
    player.pass(1s);
    openTokenStore(player);
    // Scrolls the store by 540 points to bring the cruiser's entry within reach of the tap.
    player.drag({{230, 640}, {230, 100}});
    player.pass(1s);
    player.tap("Cruiser");
    player.pass(1s);
    player.look("cruiser-shop");
}
