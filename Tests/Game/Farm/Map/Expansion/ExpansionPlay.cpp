/*
 * Plays the running game as a person would, to check that closed land opens and that the map
 * editor clears an island. Each test starts a Player, taps and drags with game time passing in
 * between, and then compares two views: the live map, read through ask, and the farm data that the
 * player gets back. The lambdas given to ask capture nothing, so their values travel as extra
 * arguments. Waits matter, since a tap aimed before a window has opened would miss it.
 */
#include "Engine/Scene/Director.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Farm/Map/Expansion/CMapExpandSF.h"
#include "Game/Farm/Map/Expansion/GameMapExpandBlock.h"
#include "Game/Farm/Map/Expansion/GameMapExpandTile.h"
#include "Game/Farm/Map/Expansion/MapTileController.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Progress/Stories/Story/SubTaskData.h"
#include "Game/Progress/Stories/Story/TaskData.h"
#include "Tests/Game/Farm/Island/GoToIsland.h"
#include "Tests/Game/Farm/Island/NewIsland.h"
#include "Tests/Play/Purse.h"
#include "Tests/Play/TapNode.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
// Looked up anew at each call instead of being kept, because the tests change from farm to island
// between calls.
GameMapExpandBlock* block()
{
    constexpr int farmOnScreen = -1;
    return controllers()->getMapTileController(farmOnScreen)->getGameMapExpandBlock();
}

/// Taps the board that stands on a closed piece of land.
void tapBoard(Player& player, int piece)
{
    // The arrow comes first and the board's place is read only after the wait, so that whatever
    // the arrow sets in motion has two seconds to settle before the tap is aimed.
    player.ask([](int id) { return block()->showArrowToTile(id); }, piece);
    player.pass(2s);
    const engine::Point board = player.ask(
        [](int id) { return Hands::toSurface(block()->getTile(id)->getWoodPanelPosition()).value(); }, piece);
    // The surface's y grows downwards, so subtracting 25 moves the tap up from the foot onto the
    // board itself.
    constexpr float aboveItsFoot = 25;
    player.tap(board.x, board.y - aboveItsFoot);
}

/// Drags it down to the land.
void useHammer(Player& player)
{
    constexpr int hammer = 21;
    // The tag is searched for only below the visible CMapExpandSF, so that window must be open
    // when this is called.
    const engine::Point place = findPlace(player, [] { return findTagged(findVisible<CMapExpandSF>(), hammer); });
    player.drag({place, place + engine::Point(0, 300)});
}

const auto mapSize = [] { return mapOnScreen()->getMapWidth(); };
// Open means no more than "not in a locked tile".
const auto isLandOpen = [](int x, int y) { return !mapOnScreen()->isMapPositionInLockTile(x, y); };
}

TEST(ExpansionPlay, TheFarmGrowsByAStrip)
{
    Player player;
    player.pass(2s);
    player.look("expand-strip");
    player.tap(400, 600);
    player.pass(1s);
    player.look("expand-tasks");
    // Farm and coins are noted before the tap on "Grow", since the costs are checked as
    // differences.
    const Json before = player.getFarm();
    const int coins = player.ask(getCoins);
    player.tap("Grow");
    player.pass(1s);
    player.look("expand-strip-grows");
    player.saved("expand");
    constexpr int story = 201;
    // The price is read from the second subtask of the story, index 1, so the test holds when the
    // task's numbers change.
    EXPECT_EQ(coins - player.ask(getCoins),
              player.ask([](int id)
                         { return CTaskService::instance()->getStoryData(id)->getSubTaskData(1)->getTotal(); },
                         story))
        << "it takes the coins that its task asks for";
    EXPECT_EQ(player.ask(mapSize), 52);
    EXPECT_EQ(player.getFarm()["storage"]["2003"].number(), before["storage"]["2003"].number() - 10);
    player.pass(3s);
    // The size of 52 is checked again after a restart, which shows that the growth was kept and
    // not just drawn.
    player.restart();
    player.pass(2s);
    player.look("expand-strip-grown");
    EXPECT_EQ(player.ask(mapSize), 52);
}

TEST(ExpansionPlay, MistLiftsFromTheIslandPieceByPiece)
{
    Player player("{" + newIsland + "}");
    player.pass(2s);
    goToIsland(player);
    player.look("expand-island");
    // One closed and one open place are tested together, so a lock test that gives the same answer
    // everywhere can't pass.
    EXPECT_FALSE(player.ask(isLandOpen, 70, 30));
    EXPECT_TRUE(player.ask(isLandOpen, 100, 50));

    tapBoard(player, 0);
    player.tap("Grow");
    // No time passes between the two taps. If the second one paid again, the storage would end at
    // 14 and not at 24 - 5 = 19.
    player.tap(640, 360); // a double tap
    player.pass(2s);
    player.look("expand-hammer");
    useHammer(player);
    player.pass(600ms);
    player.look("expand-mist-lifts");
    // The saved number is one more than the piece's index: piece 0 is saved as 1 here, and piece 2
    // as 3 in the next test.
    EXPECT_EQ(player.saved("sf_expand")["expandid"], 1);
    player.pass(3s);
    player.look("expand-island-grown");
    EXPECT_TRUE(player.ask(isLandOpen, 70, 30));
    EXPECT_EQ(player.getFarm()["storage"]["2004"].number(), 24 - 5);
}

TEST(ExpansionPlay, GemsFillWhatLandForBuildingsLacks)
{
    Player player;
    player.pass(2s);
    tapBoard(player, 2);
    player.tap("Grow");
    player.pass(2s);
    player.look("expand-missing");
    player.tap("Skip");
    player.tap("OK");
    player.pass(1s);
    player.look("expand-skipped");
    useHammer(player);
    EXPECT_EQ(player.saved("build_area_expand")["expandid"], 3);
    player.pass(3s);
    player.look("expand-building-area");
    // Sixteen tiles further along y the land must still be closed, so that only the chosen piece
    // has opened.
    EXPECT_TRUE(player.ask(isLandOpen, 1540, 1508));
    EXPECT_FALSE(player.ask(isLandOpen, 1540, 1524));
    const Json farm = player.getFarm();
    EXPECT_EQ(farm["storage"]["2004"].number(), 24 - 20);
    EXPECT_EQ(farm["storage"]["2211"].number(), 2) << "the cheese was paid with gems";
}

TEST(ExpansionPlay, TheEditorLiftsAllThatStandsOnTheOpenIsland)
{
    constexpr int removeAll = 1114;
    const auto isStillThere = [](int x, int y) { return mapOnScreen()->getObjectAtPosition({x, y}) != nullptr; };
    Player player;
    player.pass(2s);
    goToIsland(player);
    // The first object in the island's own data serves as the probe, so no position is fixed here,
    // but the island must hold at least one object.
    const Json first = player.getFarm()["second_farm"]["map"]["map"][0];
    const int x = static_cast<int>(first["x"].number());
    const int y = static_cast<int>(first["y"].number());
    EXPECT_TRUE(player.ask(isStillThere, x, y));
    player.tap(HUDTag::tools);
    player.tap(HUDTag::move);
    player.pass(1s);
    player.tap(HUDTag::mapEditor);
    player.pass(1s);
    player.tap("Edit");
    player.pass(1s);
    // The view is moved only after the editor has opened, and the same tile is asked about before
    // and after the clearing.
    player.drag({{500, 600}, {700, 500}, {850, 420}}); // to what has been built
    player.pass(1s);
    player.look("expand-island-editor");
    player.tap(removeAll);
    player.tap("OK");
    player.pass(1s);
    EXPECT_FALSE(player.ask(isStillThere, x, y));
}
