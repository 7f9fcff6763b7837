/*
 * Taps a machine to read its name, then brings the boat into view and waits for it.
 */
#include "Game/Common/Util/GameUtil.h"
#include "Game/FarmScene/GameSceneConstants.h"
#include "Game/MapObject/Building/ShipToSF.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(BuildingPlay, AMachineTellsItsNameAndABoatWaitsByTheForest)
{
    constexpr int toyMachine = 2901;
    Player player;
    player.pass(1s);
    // findObject searches by item number, but tapObject needs the oid of the one object on this
    // farm.
    player.tapObject(static_cast<int>(player.findObject(toyMachine)["oid"].number()));
    player.pass(0.5s);
    EXPECT_TRUE(player.sees("Toy machine"));
    player.look("collect-machine");

    player.ask([] { sceneMoveToNode(ShipToSF::sharedInstance(), 0.5f, 0.5f, 0, 0); });
    player.waitFor(kShipTag);
    player.look("boat");
}
