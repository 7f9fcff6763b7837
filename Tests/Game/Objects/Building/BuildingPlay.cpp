/*
 * Plays through three map objects as a player would: the boat at the forest, the circus and the
 * processing room. Each test lets the farm load, brings up the object's display and takes a
 * picture, and the last one also checks what production adds to the farm.
 */
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/Objects/Building/ShipToSF.h"
#include "Tests/Play/FarmAround.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(BuildingPlay, ABoatWaitsByTheForest)
{
    Player player;
    player.pass(1s);
    player.ask([] { sceneMoveToNode(ShipToSF::sharedInstance(), 0.35f, 0.35f, 0, 0); });
    player.waitFor(kShipTag);
    player.look("boat");
}

TEST(BuildingPlay, TheCircusTellsWhatIsOn)
{
    Player player(farmAround(R"({"itemid": 650005, "oid": 1, "x": 25, "y": 25})"));
    player.pass(2s);
    player.tapObject(1);
    player.waitFor("Carrot season");
    player.pass(1s);
    player.look("circus");
}

TEST(BuildingPlay, TheProcessingRoomMakesMaterial)
{
    constexpr int nail = 3201;
    Player player(farmAround(R"({"itemid": 650012, "oid": 1, "x": 25, "y": 25})", R"("storage": {"2152": 1})"));
    // Reads the farm anew at each call, so the same lambda serves before and after production.
    const auto countNails = [&player] { return player.getFarm()["gifts"][std::to_string(nail).c_str()].number(); };
    player.pass(2s);
    const auto before = countNails();
    player.tapObject(1);
    player.tapBeside("Nail", "Make");
    player.pass(1s);
    player.look("processing-room");
    player.pass(5min);
    player.tap("Collect");
    player.saved("takeSmelted");
    // Compared with the earlier count, so nails the farm already had don't matter.
    EXPECT_EQ(countNails(), before + 4);
}
