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
    player.ask([] { sceneMoveToNode(ShipToSF::sharedInstance(), 0.5f, 0.5f, 0, 0); });
    player.waitFor(kShipTag);
    player.look("boat");
}

TEST(BuildingPlay, TheCircusTellsWhatIsOn)
{
    Player player(farmAround(R"({"itemid": 650005, "oid": 1, "x": 20, "y": 20})"));
    player.pass(2s);
    player.tapObject(1);
    player.waitFor("Carrot season");
    player.pass(1s);
    player.look("circus");
}
