/*
 * Plays the road editor and what depends on paths: laying and replacing pieces, their price,
 * warnings about houses without a path, figures of charm, and the dog that walks on the farm.
 * Places are given as tiles and turned into points to tap or drag, and helpers open the editor in
 * a wanted mode and tell which item lies on a tile. Results are read from the screen, from saved
 * requests and from the running game, in one case after a restart.
 */
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/MapAreaBase.h"
#include "Game/Farm/Map/Roads/RoadController.h"
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/Popups/MoveRingTags.h"
#include "Game/Offers/Promotion/LimitPromotionController.h"
#include "Game/Session/GameState/ServerSeconds.h"
#include "Tests/Game/Farm/Map/TilePlace.h"
#include "Tests/Play/Agreement.h"
#include "Tests/Play/FarmAround.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/Purse.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
// Serves both as the item's id on the map and as what to tap in the strip of paths.
constexpr int path = 1008;

/// The middle of a piece, by its near corner.
engine::Point findPiece(Player& player, int x, int y)
{
    // A piece is 4 by 4 tiles, so its middle is 2 further each way: the piece at 24, 20 is tapped
    // at 26, 22.
    return getTilePlace(player, x + 2, y + 2);
}

// Gives 0 for a tile with nothing on it, so a test can compare empty land like an item.
int getItemAt(Player& player, int x, int y)
{
    return player.ask(
        [](int tileX, int tileY)
        {
            AreaBase* const piece = mapOnScreen()->getObjInHashMap(tileX, tileY);
            return piece ? piece->getId() : 0;
        },
        x, y);
}

// The way leads through the tools and the plow to the button of the wanted mode. Laying a road
// shows an explanation first, which the caller has to close.
void openRoadEditor(Player& player, int button)
{
    player.pass(2s);
    player.tap(HUDTag::tools);
    player.pass(1s);
    player.tap(HUDTag::plow);
    player.pass(1s);
    player.tap(button);
    player.pass(1s);
}
}

TEST(RoadsPlay, PathsAndPondsAreLaidAndStay)
{
    constexpr int pond = 39999;
    // Paths of other kinds wait in the warehouse.
    Player player(farmAround(R"({"oid": 2, "itemid": 590015, "x": 0, "y": 0},
        {"oid": 3, "itemid": 590015, "x": 0, "y": 0}, {"oid": 4, "itemid": 590016, "x": 0, "y": 0},
        {"oid": 5, "itemid": 590016, "x": 0, "y": 0}, {"oid": 6, "itemid": 590016, "x": 0, "y": 0},
        {"oid": 7, "itemid": 590128, "x": 0, "y": 0}, {"oid": 8, "itemid": 590174, "x": 0, "y": 0},
        {"oid": 9, "itemid": 590174, "x": 0, "y": 0})",
                             "", R"("house": {"surface": {"2": 1, "3": 1, "4": 1, "5": 1, "6": 1, "7": 1, "8": 1,
                                                          "9": 1}})"));
    openRoadEditor(player, HUDTag::roadsRoad);
    player.back(); // the explanation
    player.pass(4s);
    // Three pieces in a row, with their near corners 4 tiles apart.
    player.drag({findPiece(player, 24, 20), findPiece(player, 24, 24), findPiece(player, 24, 28)});
    player.pass(1s);
    player.look("roads-line");
    player.tap(1); // the tick at its end
    player.waitFor("Lay this line for 20 coins?");
    player.tap("OK");
    player.pass(2s);
    player.tap(path); // tells what it is like
    player.pass(1s);
    player.look("roads-tip");
    player.tap(path);

    player.tap(0); // closes the strip of paths
    player.pass(1s);
    player.tap(HUDTag::roadsPond);
    player.pass(4s);
    // This is the last piece of the line laid above, so the pond has to replace a path and not
    // fill empty land.
    const engine::Point end = findPiece(player, 24, 28);
    player.tap(end.x, end.y); // takes the place of the path there
    player.waitFor("Lay a piece for 50 coins?");
    player.tap("OK");
    player.pass(1s);
    player.look("roads-ponds");
    player.tap(0);
    player.pass(1s);

    player.tap(HUDTag::roadsStore);
    player.pass(1s);
    // A piece that was there before the test laid its own. In this mode a tap sends it to the
    // warehouse, and its tile must be empty after the restart.
    const engine::Point last = findPiece(player, 44, 20);
    player.tap(last.x, last.y);
    EXPECT_EQ(player.saved("plugWarehouseMoveIn")["plugtype"], "surface");

    // What follows is read from the farm as it was saved, not from what the editor left in memory.
    player.restart();
    player.pass(2s);
    player.look("roads-after-restart");
    EXPECT_EQ(getItemAt(player, 24, 28), pond);
    EXPECT_EQ(getItemAt(player, 24, 24), path);
    EXPECT_EQ(getItemAt(player, 44, 20), 0);
    // Three were laid, at 24, 20 and 24, 24 and 24, 28, and the last gave way.
    EXPECT_EQ(player.ask([] { return RoadController::sharedInstance()->getRoadsExistNumber(path); }), 2)
        << "one made room for the pond";
    player.ask([] { CLuaHelper::executeGlobalFunction("npc_system/launcher.lua", "showNpcLspRewardLayer"); });
    player.waitFor("Decorations beside them give them more.");
}

TEST(RoadsPlay, ALineCostsWhatItSays)
{
    // The fourth path costs more.
    Player player(meadowAround(R"({"oid": 1, "itemid": 1008, "x": 20, "y": 20})",
                               R"("priceEnhance": {"1008": [{"count": 0, "price": 10}, {"count": 3, "price": 15}]})"));
    player.ask(
        []
        {
            const auto now = static_cast<int>(getServerSeconds());
            // An offer of 3 coins that runs for an hour from the server's present time. The sum
            // below counts on it for one piece of the line.
            LimitPromotionController::getInstance()->onItemActived(path, now, now + 3600, "coins", 3, 0, 1);
        });
    // Read before anything is laid, so that the check compares the difference and not a fixed
    // balance.
    const int coins = player.ask(getCoins);
    openRoadEditor(player, HUDTag::roadsRoad);
    player.back(); // the explanation
    player.pass(4s);
    // The line starts on the path that already stands at 20, 20, which must not be paid for again.
    player.drag({findPiece(player, 20, 20), findPiece(player, 16, 20), findPiece(player, 5, 20)});
    player.pass(1s);
    player.tap(1); // the tick at its end
    player.waitFor("Lay this line for 28 coins?");
    player.tap("OK");
    player.pass(2s);
    // One path stood there, so the new ones are the second, third and fourth. The offer takes one
    // at 3, the next costs 10, and the fourth, with three before it, costs 15: 28 in all.
    EXPECT_EQ(player.ask(getCoins), coins - (3 + 10 + 15));
    EXPECT_EQ(getItemAt(player, 8, 20), path);
    EXPECT_EQ(findDisagreement(player), "");
}

TEST(RoadsPlay, TellsWhereNoPathLeads)
{
    Player player(farmAround(R"({"oid": 1, "itemid": 650010, "x": 10, "y": 10})"));
    openRoadEditor(player, HUDTag::roadsSelect);
    player.tap(HUDTag::roadEditorWarning);
    player.waitFor("No path leads to the pet house.");
    player.pass(1s);
    player.look("roads-warning");
    player.back(); // the road editor stays
    player.pass(1s);
    // The second tap works only if back closed the message and not the editor with it.
    player.tap(HUDTag::roadEditorWarning);
    player.pass(1s);
    player.tap("Go there");
    player.pass(1s);
    player.tap(HUDTag::roadsFlatMode); // what the fountain gives to path and pond
    player.pass(1s);
    player.look("roads-charm");
}

TEST(RoadsPlay, TheFiguresOfCharmMakeRoomForTheButtonsOfWhatIsMoved)
{
    // The oid of the object with item 2403 in the farm below.
    constexpr int fountain = 4;
    constexpr int hintOfFigures = 12;
    Player player(farmAround(R"({"oid": 1, "itemid": 1008, "x": 16, "y": 28},
                                {"oid": 4, "itemid": 2403, "x": 22, "y": 28})"));
    player.pass(2s);
    player.tap(HUDTag::tools);
    player.tap(HUDTag::move);
    player.tapObject(fountain);
    player.pass(1s);
    player.ask( // the tick comes to lie where the hint's "i" is
        []
        {
            // These fractions of the view are fitted to the present layout of the ring and the
            // hint. If either changes, the two no longer overlap and the test proves nothing until
            // the fractions are fitted anew.
            sceneMoveToNode(CGameMapHelper::getAreaByObjId(fountain), 0.421f, 0.454f, 0, 0);
            return true;
        });
    player.pass(1s);
    player.look("roads-charm-of-moved");
    // Hint and tick lie on the same spot, and the tap has to reach the hint.
    player.tap(hintOfFigures);
    player.waitFor("These are your sprinklers. Each lets its plot grow faster.");
    player.pass(4s); // the hint goes
    // The tick must work again once the hint is gone; the map has no moving object when the
    // fountain is down.
    player.tap(MoveRingTag::tick);
    player.waitFor([] { return !mapOnScreen()->getMovingObj(); });
}

TEST(RoadsPlay, ADogWalksOverThePathsBehindTheHousesThatStandBeforeIt)
{
    Player player;
    // Throws if the dog is missing. The check below uses the dog without asking, so this one is
    // called first.
    const auto find = []
    {
        engine::Node* const land = mapOnScreen()->getMainMapArea();
        engine::Node* const dog = land->childByTag(20261227);
        return dog ? dog->getPosition() : throw std::runtime_error("there is no dog");
    };
    const auto isDrawnInItsRow = []
    {
        MapAreaBase* const land = mapOnScreen()->getMainMapArea();
        const engine::Node* const dog = land->childByTag(20261227);
        const MapPosition tile = land->convertToMap(dog->getPosition());
        // A row is the sum of a tile's coordinates, and the drawing order has to follow it with a
        // play of 2: on tile 20, 24 the row is 44, and 42 to 46 will do.
        return std::abs(tile.x + tile.y - dog->getZOrder()) <= 2;
    };
    player.pass(1s);
    const engine::Point before = player.ask(find);
    EXPECT_TRUE(player.ask(isDrawnInItsRow));
    player.pass(2s);
    player.look("roads-dog");
    EXPECT_GT(player.ask(find).distance(before), 20);
    // Asked again after the walk, because the order has to be renewed as the dog changes rows.
    EXPECT_TRUE(player.ask(isDrawnInItsRow));
}
