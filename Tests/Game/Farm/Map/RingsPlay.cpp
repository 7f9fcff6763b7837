/*
 * Checks the land around the farm: a locked piece can be bought by tapping it, and the rings begin
 * right where the farm ends.
 */
#include "Tests/Play/Player.h"

#include "Game/Farm/Map/Expansion/GameMapTileExpand.h"
#include "Game/Farm/Map/Expansion/GameMapTileExpandUnit.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/Farm/Scene/OnScreen.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(RingsPlay, LandAroundAFullyGrownFarmIsBoughtPieceByPiece)
{
    Player player(R"({"size_x": 144, "size_y": 144})");
    player.ask(
        []
        {
            const GameMap* const map = mapOnScreen();
            // Brings the unit at 150, 100 to the middle of the view, where the fixed tap below
            // expects a locked piece.
            sceneMoveToNode(map->getTileExpand()->getTileUnit(MapPosition(150, 100)), 0.5f, 0.5f, 0, 0.8f);
        });
    player.pass(1s);
    player.tap(640, 400); // a locked piece
    player.waitFor("Land behind the fence");
    player.pass(1s);
    player.look("rings-tapped");
    player.tap("Buy");
    player.waitFor("10,480"); // coins
    // The piece's name is taken from what the game saved, so the test needn't know which one the
    // tap hit.
    const std::string piece = player.saved("unlockMapTile")["tile"].text();
    EXPECT_TRUE(player.getFarm()["map_expand"]["open"][piece.c_str()]) << piece;
}

TEST(RingsPlay, NoLandLiesBetweenTheFarmAndTheRings)
{
    Player player(R"({"size_x": 120, "size_y": 120, "mobile_game_config": {"max_map_grid_size": 30}})");
    EXPECT_TRUE(player.ask(
        []
        {
            GameMapTileExpand* const rings = mapOnScreen()->getTileExpand();
            bool isWhole = !rings->getTileUnit(MapPosition(119, 119));
            // One loop covers the column x = 120, next to the farm's last tile 119, and the row y
            // = 135. A single missing unit makes the result false.
            for (int tile = 0; tile < 136; ++tile)
                isWhole =
                    isWhole && rings->getTileUnit(MapPosition(120, tile)) && rings->getTileUnit(MapPosition(tile, 135));
            return isWhole;
        }));
}
