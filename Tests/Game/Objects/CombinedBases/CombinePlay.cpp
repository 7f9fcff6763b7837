/*
 * Plays the combining of objects: musicians on a stage, and machines with their parts in a yard.
 * Most tests build a farm from JSON, where super_decoration maps a base's object id to its slots
 * and each slot to a part's object id, then lift, drag and confirm through the buttons around the
 * moved object. What counts in the end is usually the farm after a restart, not the picture.
 * Upgrades, land taken by crops and the purchase of a part are tried along the way.
 */
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Objects/CombinedBases/CCombineDisplayPanel.h"
#include "Game/Objects/CombinedBases/CPartSelectPanel.h"
#include "Game/Objects/CombinedBases/CombineController.h"
#include "Game/Objects/Popups/MoveRingTags.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Widget/IconNode.h"
#include "Tests/Game/Farm/Map/StartMoving.h"
#include "Tests/Game/Farm/Map/TilePlace.h"
#include "Tests/Play/Agreement.h"
#include "Tests/Play/FarmAround.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/Purse.h"
#include "Tests/Play/TapNode.h"

#include <gtest/gtest.h>

#include <array>

using namespace std::chrono_literals;

namespace
{
/// Lifts an object, and puts it into another.
void carry(Player& player, int object, int onto)
{
    // Needs the moving mode, so callers go through startMoving first. It ends with the tap on
    // combine, and when the slot is taken a question may still be open, which the caller has to
    // answer.
    player.tapObject(object);
    player.pass(500ms);
    player.drag({player.getPlace(object), player.getPlace(onto)});
    player.pass(500ms);
    player.tap(MoveRingTag::combine);
    player.pass(1s);
}

/// By slot.
Json getParts(Player& player, const char* base)
{
    // The restart also ends the moving mode, so a test that goes on moving calls startMoving
    // again. A slot without a part is missing from the result.
    player.restart(); // sends what waits
    return player.getFarm()["map"]["super_decoration"]["data"][base];
}
}

TEST(CombinePlay, MusiciansChangePlacesOnTheirStage)
{
    // These are object ids as the JSON below gives them, not item ids.
    enum Object : int
    {
        Stage = 1,
        Drummer = 2,
        Violinist = 3,
        Trumpeter = 4
    };
    Player player(farmAround(R"({"oid": 1, "itemid": 2245, "x": 11, "y": 32},
        {"oid": 2, "itemid": 2246, "x": 24, "y": 25}, {"oid": 3, "itemid": 2247, "x": 27, "y": 25},
        {"oid": 4, "itemid": 2248, "x": 24, "y": 28},
        {"oid": 5, "itemid": 30005, "x": 10, "y": 10, "upgrade_level": 1})"));
    startMoving(player);
    carry(player, Drummer, Stage);
    carry(player, Violinist, Stage);

    // The trumpeter wants the drummer's slot, so the game asks. The first question is dismissed
    // with back, which must leave him in hand so that combine can ask again.
    carry(player, Trumpeter, Stage);
    player.look("stage-replace");
    player.back();
    player.pass(1s);
    player.tap(MoveRingTag::combine);
    player.tap("OK");
    player.pass(1s);
    const auto putDown = [&player](int x, int y)
    {
        // Worked out at each call, because a tile's place on the screen depends on where the
        // camera is.
        const engine::Point place = getTilePlace(player, x, y);
        player.tap(place.x, place.y);
        player.pass(1s);
        player.tap(MoveRingTag::tick);
    };
    putDown(27, 28); // the drummer, who has been pushed out
    player.saved("moveOutHub");
    const Json replaced = getParts(player, "1");
    EXPECT_EQ(replaced["1"], Trumpeter);
    // The replacement touches slot 1 alone.
    EXPECT_EQ(replaced["2"], Violinist);

    startMoving(player);
    player.tapObject(Stage);
    player.pass(1s);
    player.tap(MoveRingTag::combine);
    player.pass(1s);
    player.look("stage-choice");
    // Takes a part out of the stage through the list of its parts; putDown then gives it a tile of
    // its own.
    tapFirst<IconNode, CPartSelectPanel>(player);
    player.pass(1s);
    putDown(30, 28);
    player.pass(1s);
    player.tapObject(Stage);
    player.tap(MoveRingTag::display);
    player.pass(1s);
    // An item id, unlike Drummer above: the display panel picks by kind, while the farm stores the
    // object.
    constexpr int drummer = 2246;
    tapIn<CCombineDisplayPanel>(player, drummer);
    player.pass(1s);
    tapIn<CCombineDisplayPanel>(player, drummer);
    player.pass(1s);
    player.tap(1160, 360);
    player.pass(1s);
    player.look("stage-display");
    player.tap("Save");
    player.pass(1s);
    player.look("stage-question");
    player.tap("OK");
    player.pass(1s);
    const Json chosen = getParts(player, "1");
    // Saving the display swaps the drummer back into slot 1.
    EXPECT_EQ(chosen["1"], Drummer);
    EXPECT_EQ(chosen["2"], Violinist);
}

TEST(CombinePlay, PlotsMakeRoomForAPartOnlyWhenThePlayerAgrees)
{
    enum Object : int
    {
        Stage = 1,
        Drummer = 2,
        Plot = 3
    };
    // The drummer starts as a part in slot 1, on the stage's own tile, and the plot lies where he
    // will be dragged.
    Player player(R"({"map": {"map": [{"oid": 1, "itemid": 2245, "x": 14, "y": 24},
        {"oid": 2, "itemid": 2246, "x": 14, "y": 24}, {"oid": 3, "itemid": 1, "x": 26, "y": 24}],
        "super_decoration": {"data": {"1": {"1": 2}}}}})");
    startMoving(player);
    player.tapObject(Stage);
    player.pass(1s);
    player.tap(MoveRingTag::combine);
    player.pass(1s);
    player.drag({player.getPlace(Drummer), player.getPlace(Plot)});
    player.pass(500ms);
    player.tap(MoveRingTag::tick);
    player.waitFor("Plots are in the way");
    // Dismissing the question keeps the plots, and the cross then gives up the move, so nothing
    // may have changed.
    player.back();
    player.pass(1s);
    player.tap(MoveRingTag::cross);
    player.pass(1s);
    EXPECT_EQ(getParts(player, "1")["1"], Drummer);
    // The argument is the item id 1, that of the plot, and not the stage, whose object id is 1.
    // Finding it shows that the plot wasn't stored away.
    EXPECT_EQ(player.findObject(1)["oid"], Plot);
}

TEST(CombinePlay, APartThatFitsTwoSlotsGoesBackToItsOwn)
{
    enum Object : int
    {
        Stage = 1,
        Violinist = 2
    };
    Player player(farmAround(R"({"oid": 1, "itemid": 2245, "x": 14, "y": 24},
        {"oid": 2, "itemid": 2247, "x": 14, "y": 24})",
                             "", R"("super_decoration": {"data": {"1": {"1": 2}}})"));
    // Item 2247 takes slot 2 in the first test. Here it is allowed in slot 1 too, where the farm
    // has it, so the game has two slots to choose from.
    player.ask([] { controllers()->getCombineController()->getCombineConfig(2245)->addChildItem(2247, 1, 0); });
    startMoving(player);
    player.tapObject(Stage);
    player.pass(1s);
    // Read while the part still sits in its slot; going back into the other one would show as a
    // different x.
    const engine::Point place = player.getPlace(Violinist);
    player.tap(MoveRingTag::combine);
    player.pass(1s);
    player.tap(MoveRingTag::cross);
    player.pass(1s);
    EXPECT_EQ(player.getPlace(Violinist).x, place.x);
}

TEST(CombinePlay, APartThatIsNoLongerMovedReplacesNone)
{
    enum Object : int
    {
        Stage = 1,
        Drummer = 2,
        Trumpeter = 3
    };
    Player player(R"({"map": {"map": [{"oid": 1, "itemid": 2245, "x": 14, "y": 24},
        {"oid": 2, "itemid": 2246, "x": 14, "y": 24}, {"oid": 3, "itemid": 2248, "x": 24, "y": 28}],
        "super_decoration": {"data": {"1": {"1": 2}}}}})");
    startMoving(player);
    carry(player, Trumpeter, Stage);
    // The question about replacing the drummer is still open when the map returns to its normal
    // state. OK then arrives too late and must neither replace him nor leave the combining on.
    player.ask([] { getApp()->getEventCenter()->sigMapStateChanged(GameMapState_normal); }); // as a new level does
    player.tap("OK");
    player.pass(1s);
    EXPECT_FALSE(player.ask([] { return controllers()->getCombineController()->isCombining(); }));
    EXPECT_EQ(getParts(player, "1")["1"], Drummer);
}

TEST(CombinePlay, AYardGrowsForItsMachine)
{
    enum Object : int
    {
        Yard = 1,
        Dairy = 2,
        Churns = 3
    };
    // Yard 1 starts without an upgrade level and is the one to grow. Yard 11 is at level 5 with
    // all five slots filled.
    Player player(
        meadowAround(R"({"oid": 1, "itemid": 2241, "x": 12, "y": 24}, {"oid": 2, "itemid": 2201, "x": 28, "y": 24},
        {"oid": 3, "itemid": 2231, "x": 28, "y": 32}, {"oid": 11, "itemid": 2241, "x": 12, "y": 36, "upgrade_level": 5},
        {"oid": 12, "itemid": 2201, "x": 12, "y": 36}, {"oid": 13, "itemid": 2231, "x": 12, "y": 36},
        {"oid": 14, "itemid": 2232, "x": 12, "y": 36}, {"oid": 15, "itemid": 2235, "x": 12, "y": 36},
        {"oid": 16, "itemid": 2233, "x": 12, "y": 36})",
                     "", R"("super_decoration": {"data": {"11": {"1": 12, "2": 13, "3": 14, "4": 15, "5": 16}}})"));
    startMoving(player);
    carry(player, Dairy, Yard);
    // The dairy fits, but the churns need a higher level, so this attempt ends at the offer to
    // level up.
    carry(player, Churns, Yard);
    player.pass(1s);
    player.look("yard-too-small");
    player.tap(MoveRingTag::levelUp);
    player.tap("Finish for gems");
    player.tap("OK");
    player.pass(2s);
    player.ask([] { Hands::get().runFrame(2); }); // the phone hangs while the yard grows
    player.pass(1s);
    player.look("yard-grown");
    // The upgrade has ended the earlier move, so the churns are lifted afresh.
    startMoving(player);
    carry(player, Churns, Yard);
    player.look("yard-churns");
    player.tap("OK");
    player.pass(1s);
    const Json parts = getParts(player, "1");
    EXPECT_EQ(parts["1"], Dairy);
    EXPECT_EQ(parts["2"], Churns);
    // Relies on the yard being first in the farm's list, as it is in the JSON above.
    EXPECT_EQ(player.getFarm()["map"]["map"][0]["upgrade_level"], 2);
}

TEST(CombinePlay, TheListOfYardsLeadsToTheirNextLevel)
{
    // Six yards are more than a screen holds. Five have no upgrade level and show as level 1; the
    // sixth is at level 5, which the list has to call the highest.
    Player player(
        farmAround(R"({"oid": 1, "itemid": 2241, "x": 12, "y": 24}, {"oid": 2, "itemid": 2241, "x": 12, "y": 36},
        {"oid": 3, "itemid": 2241, "x": 24, "y": 12}, {"oid": 4, "itemid": 2241, "x": 36, "y": 12},
        {"oid": 5, "itemid": 2241, "x": 36, "y": 24}, {"oid": 6, "itemid": 2241, "x": 24, "y": 36, "upgrade_level": 5},
        {"oid": 7, "itemid": 2201, "x": 12, "y": 24}, {"oid": 8, "itemid": 2203, "x": 12, "y": 36},
        {"oid": 9, "itemid": 2205, "x": 24, "y": 12})",
                   "", R"("super_decoration": {"data": {"1": {"1": 7}, "2": {"1": 8}, "3": {"1": 9}}})"));
    player.pass(2s);
    player.tap(HUDTag::tools);
    player.pass(1s);
    player.tap(HUDTag::machineUpgrade);
    player.waitFor("Level 1 of 5");
    player.pass(1s);
    player.look("yards");
    player.tap("More"); // a screen has no room for all of them
    player.waitFor("Level 5, the highest");
    player.pass(1s);
    player.tap("More");
    // The label picks the row, so Improve is tapped for a yard that can still grow. The second tap
    // on More has to bring such a yard into view.
    player.tapBeside("Level 1 of 5", "Improve");
    player.tap("Finish for gems");
    player.tap("OK");
    player.waitFor("Level 2 of 5");
}

TEST(CombinePlay, AYardWithChurnsHoldsMoreThanTheDairyAlone)
{
    constexpr int dairy = 2;
    constexpr int room = 5;
    constexpr const char* milk = "2105";
    constexpr const char* cheese = "2211";
    Player player(farmAround(
        R"({"oid": 1, "itemid": 2241, "x": 12, "y": 36, "upgrade_level": 2}, {"oid": 2, "itemid": 2201, "x": 12, "y": 36},
        {"oid": 3, "itemid": 2231, "x": 12, "y": 36})",
        R"("storage": {"2105": 6, "2211": 0})", R"("super_decoration": {"data": {"1": {"1": 2, "2": 3}}})"));
    player.pass(1s);
    // Runs six times for a room of five. The last tap must take no milk, so 6 - 5 = 1 is left.
    for (int i = 0; i <= room; ++i)
    {
        player.tapObject(dairy);
        player.pass(3s);
    }
    EXPECT_EQ(player.getFarm()["storage"][milk].number(), 1);
    // Long enough for all five cheeses to be ready before the tray is emptied.
    player.pass(10min);
    player.look("yard-full");
    EXPECT_EQ(findDisagreement(player), "");
    // Each tap collects one cheese, so it takes as many taps as there is room.
    for (int i = 0; i < room; ++i)
    {
        player.tapObject(dairy);
        player.pass(1s);
    }
    player.pass(8s);
    EXPECT_EQ(player.getFarm()["storage"][cheese].number(), room);
    EXPECT_EQ(findDisagreement(player), "");
}

TEST(CombinePlay, AYardTakesNoLandFromTheCropsBesideIt)
{
    enum Object : int
    {
        Yard = 1,
        Dairy = 2
    };
    // The corn stands five tiles from the dairy and far from the yard, so only one of the two ways
    // of joining them runs into it.
    Player player(
        farmAround(R"({"oid": 1, "itemid": 2241, "x": 12, "y": 24}, {"oid": 2, "itemid": 2201, "x": 28, "y": 24},
        {"oid": 3, "itemid": 4, "x": 33, "y": 24, "start_time": 1})"));
    startMoving(player);
    // The yard is carried to the dairy, where its larger area would cover the corn, so slot 1 has
    // to stay empty.
    carry(player, Yard, Dairy);
    EXPECT_FALSE(getParts(player, "1")["1"]) << "the corn is in the way";

    startMoving(player);
    // The other way round the dairy comes to the yard, which stays on free land, and the same pair
    // combines.
    carry(player, Dairy, Yard);
    EXPECT_EQ(findDisagreement(player), "");
    EXPECT_EQ(getParts(player, "1")["1"], Dairy);
}

TEST(CombinePlay, AYardThatOutgrowsItsPlaceLeavesTheCropsAndMoves)
{
    constexpr int yard = 1;
    // Crops stand eight tiles from the yard along both axes, so once it has grown it can't stay
    // without covering them.
    Player player(farmAround(
        R"({"oid": 1, "itemid": 2241, "x": 24, "y": 24}, {"oid": 3, "itemid": 4, "x": 32, "y": 24, "start_time": 1},
        {"oid": 4, "itemid": 4, "x": 24, "y": 32, "start_time": 1})"));
    startMoving(player);
    player.tapObject(yard);
    player.pass(1s);
    player.tap(MoveRingTag::levelUp);
    player.tap("Finish for gems");
    player.tap("OK");
    player.pass(4s);
    player.look("yard-outgrown");
    // The upgrade goes through and the map is left in edit mode, so that the player finds the yard
    // a new place.
    EXPECT_TRUE(player.ask([] { return mapOnScreen()->getState() == GameMapState_mapEdit; }));
}

TEST(CombinePlay, ABuildingSiteIsNoPart)
{
    // The unfinished building comes first, so a search that didn't skip it would return object 1.
    Player player(R"({"map": {"map": [{"oid": 1, "itemid": 2204, "x": 12, "y": 24, "under_construction": 1},
        {"oid": 2, "itemid": 2204, "x": 24, "y": 24},
        {"oid": 5, "itemid": 30005, "x": 34, "y": 34, "upgrade_level": 1}]}})");
    player.pass(1s);
    const auto countAndObject = player.ask(
        []
        {
            constexpr int parlour = 2204;
            CombineController& combining = *controllers()->getCombineController();
            // Both are outputs of getAvailableObj; the test looks only at the id.
            int oid = 0;
            bool isStored = false;
            combining.getAvailableObj(parlour, oid, isStored);
            return std::array{combining.getItemCount(parlour), oid};
        });
    // One usable building, and it is object 2.
    EXPECT_EQ(countAndObject, (std::array{1, 2}));
}

TEST(CombinePlay, APartThatIsMissingIsBoughtWhereItIsTried)
{
    // A constexpr local, which lets the lambdas below use it without a capture.
    constexpr int drummer = 2246;
    Player player(farmAround(R"({"oid": 1, "itemid": 2245, "x": 14, "y": 24},
        {"oid": 5, "itemid": 30005, "x": 34, "y": 34, "upgrade_level": 1})"));
    player.pass(1s);
    const int before = player.ask(getCoins);
    player.ask(
        []
        {
            // Sets the price in the store data before the panel opens, so that the button reads 30
            // and the loss of coins can be checked against it. The farm has no drummer, which
            // makes the part one to buy.
            GlobalData::instance()->getStoreData(drummer)->setStringValue("gadget_price", "coins:30");
            GameScene::sharedInstance()->showCombineDisplayPanel(CGameMapHelper::getArea(2245), false);
        });
    player.pass(1s);
    player.ask(
        []
        {
            // Opens the panel's buttons for slot 1 directly at a given point instead of through a
            // tap on an icon.
            GameScene::sharedInstance()
                ->findPanel<CCombineDisplayPanel>("CCombineDisplayPanel")
                ->showOperPanel(1, drummer, 0, {600, 300});
        });
    player.pass(1s);
    player.look("combine-price");
    player.tap("30");
    player.tap("OK");
    player.pass(3s);
    EXPECT_EQ(player.ask(getCoins), before - 30);
    // The purchase is saved under the item id, as the new object has no part in the order.
    EXPECT_EQ(player.saved("decorationTrade")["id"], drummer);
    EXPECT_EQ(findDisagreement(player), "");
}
