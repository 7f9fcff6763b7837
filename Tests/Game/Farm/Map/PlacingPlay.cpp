/*
 * Plays the ways an object gets onto the farm through the game's own screens, and checks what is
 * paid, where the camera goes and what stays put. Means are counted before and after by one helper
 * whose result has a slot for each payer and the number of objects last, so a test moves its
 * expected figures one at a time and compares the whole. Another helper brings an object to hover
 * with its ring of buttons; the tick puts it down, while back or the cross gives it up. The later
 * tests move objects that already stand there, singly or as a block, with taps that come too early
 * or two at once. Passes between taps give the game time to react, and lambdas given to ask take
 * values as arguments, since they capture nothing.
 */
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/Expansion/GameMapTileExpand.h"
#include "Game/Farm/Map/Expansion/GameMapTileExpandUnit.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Map/MapData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/Shop/ShopHelpers.h"
#include "Game/Goods/Shop/TokenStore/CMysteryStoreController.h"
#include "Game/Goods/Warehouse/WarehouseController.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Objects/MapObjectTags.h"
#include "Game/Objects/Popups/MoveRingTags.h"
#include "Tests/Game/Farm/Map/StartMoving.h"
#include "Tests/Game/Farm/Map/TilePlace.h"
#include "Tests/Play/Agreement.h"
#include "Tests/Play/FarmAround.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
constexpr int postBox = 2408;
constexpr int price = 70;
constexpr int tokens = 25;

// The order is that of the first four figures in countMeans, so a payer serves as an index into
// them. A new payer has to be added in both places, before the number of objects, which tests
// reach with back().
enum Payer : int
{
    Purse,
    Gift,
    Warehouse,
    TokenStore
};

/// How many post boxes stand on the farm, and how many more each payer could pay.
std::vector<int> countMeans(Player& player)
{
    return player.ask(
        []
        {
            constexpr int green = 1001;
            const GlobalData& game = *GlobalData::instance();
            // Balances are divided by the price of one post box, so a figure drops by one for each
            // purchase: 7000 coins at 70 make 100, and 6930 make 99. A remainder smaller than the
            // price is lost in the division.
            return std::vector<int>{
                game.getPlayerData()->getGold() / price, CGiftService::instance()->getGiftItemCountById(postBox, false),
                controllers()->getWarehouseController()->getStorageNum(postBox, WarehouseTypeDecoration),
                GlobalData::instance()->getTokenData(green) / tokens,
                static_cast<int>(mapOnScreen()->getObjects().size())};
        });
}

constexpr auto getCamera = [] { return GameScene::sharedInstance()->getPanZoomLayer()->getPosition(); };

// Brings a post box to hover at the given payer's expense and returns once the tick of its ring is
// there. Nothing is put down yet; the caller taps the tick or gives up.
void beginPlacing(Player& player, Payer payer)
{
    player.ask(
        [](int who)
        {
            constexpr int trade = 203;
            if (who == Gift)
                CGiftService::instance()->useToGrandById(postBox);
            else if (who == TokenStore)
                CMysteryStoreController::getInstance()->setPlacingMysteryItem(postBox, trade, "green");
            else if (who == Purse)
                startPlacing(*mapOnScreen(), *GlobalData::instance()->getStoreData(postBox));
            else
                GameScene::sharedInstance()->showWarehouseLayer(postBox);
        },
        static_cast<int>(payer));
    player.pass(2s);
    // The warehouse merely opens its layer in the step above, so the object still has to be taken
    // out by hand.
    if (payer == Warehouse)
        player.tap("Take out");
    player.waitFor(MoveRingTag::tick);
}

/// In the game's process: where a button beside the hovering object is.
engine::Point findRingButton(int tag)
{
    // The ring, its menu and the button are used without a check, so call this while an object
    // hovers, as after beginPlacing.
    const engine::Node* const ring = hudOnScreen()->childByTag(MapObjectTag::moveRing);
    return *Hands::toSurface(ring->childByTag(MoveRingTag::menu)->childByTag(tag)->convertToWorldSpaceAR({}));
}
}

TEST(PlacingPlay, WhoeverPaysDoesSoOnceAndOnlyForWhatStandsThere)
{
    Player player(R"({"coins": 7000, "gifts": {"2408": 1}, "map": {"map": [{"oid": 1, "itemid": 2408, "x": 20, "y": 24},
                       {"oid": 5, "itemid": 30005, "x": 34, "y": 34, "upgrade_level": 1}]}})");
    player.pass(1s);
    player.tap(HUDTag::tools);
    player.pass(1s);
    player.tap(HUDTag::storage);
    player.pass(1s);
    // The post box from the map goes into the warehouse, which gives that payer its one piece. The
    // object with oid 5 stays as the one on the farm.
    player.tapObject(1);
    player.pass(1s);
    player.tap("Done");
    player.pass(1s);
    std::vector<int> expected = countMeans(player);
    // 7000 coins buy 100, there is one gift, one piece in the warehouse and tokens for one, and
    // one object stands on the farm.
    EXPECT_EQ(expected, (std::vector{100, 1, 1, 1, 1}));
    for (const Payer payer : {Gift, Warehouse, TokenStore, Purse})
    {
        SCOPED_TRACE(payer);
        beginPlacing(player, payer);
        // Giving up must cost nothing and leave nothing behind, whoever was to pay.
        player.back();
        player.pass(1s);
        EXPECT_EQ(countMeans(player), expected) << "the player has changed his mind";

        beginPlacing(player, Purse); // gives way to the next one
        // The post box from the purse still hovers here. The tick must charge the new payer alone,
        // and one object may be added.
        beginPlacing(player, payer);
        player.tap(MoveRingTag::tick);
        player.pass(1s);
        --expected[payer];
        ++expected.back();
        EXPECT_EQ(countMeans(player), expected);
        player.back();
        player.pass(1s);

        // What was bought next has to be paid for.
        beginPlacing(player, Purse);
        // A payer must not be remembered from the placing before. In the round of the gift the
        // figures go from 100, 1, 1, 1, 1 to 100, 0, 1, 1, 2 and then to 99, 0, 1, 1, 3.
        player.tap(MoveRingTag::tick);
        player.pass(1s);
        --expected[Purse];
        ++expected.back();
        EXPECT_EQ(countMeans(player), expected);
        player.back();
        player.pass(1s);
    }
    beginPlacing(player, Purse);
    // A restart while it hovers must neither take coins nor leave an object. After four rounds the
    // figures are 95, 0, 0, 0, 9: the purse paid once in three rounds and twice in its own.
    player.restart(); // while it hovers
    player.pass(1s);
    EXPECT_EQ(countMeans(player), expected);
    EXPECT_EQ(findDisagreement(player), "");
}

TEST(PlacingPlay, ADoubleTapPlacesOne)
{
    Player player(farmAround(R"({"oid": 1, "itemid": 2403, "x": 20, "y": 24})"));
    player.pass(1s);
    std::vector<int> expected = countMeans(player);
    beginPlacing(player, Purse);
    // The place is looked up before the first tap, so that the second goes to the same spot even
    // if the button has gone by then.
    const engine::Point tick = player.ask([] { return findRingButton(MoveRingTag::tick); });
    player.tap(tick.x, tick.y);
    player.tap(tick.x, tick.y);
    player.pass(1s);
    // Two taps, yet one price and one object.
    --expected[Purse];
    ++expected.back();
    EXPECT_EQ(countMeans(player), expected);
}

TEST(PlacingPlay, WhatWasBoughtShowsOnFreeLandInSight)
{
    Player player(farmAround(R"({"oid": 1, "itemid": 2408, "x": 20, "y": 24})"));
    player.pass(1s);
    for (const engine::Point corner :
         {engine::Point(0, 0), engine::Point(0, 48), engine::Point(48, 0), engine::Point(48, 48)})
    {
        SCOPED_TRACE(std::to_string(corner.x) + ", " + std::to_string(corner.y));
        player.ask([](engine::Point tile) { GameUtil::gameSceneMoveToMapPos(tile, {0.5f, 0.5f}, 1.5f, 0); }, corner);
        player.pass(1s);
        // Taken after the camera has come to rest at this corner, so a later difference comes from
        // the placing.
        const engine::Point before = player.ask(getCamera);
        beginPlacing(player, Purse);
        EXPECT_EQ(player.ask(getCamera), before) << "the camera needn't go anywhere";
        // Ends this placing before the camera goes to the next corner.
        player.tap(MoveRingTag::cross);
        player.pass(1s);
    }
}

TEST(PlacingPlay, LandInTheRingsIsUsedLikeAllOther)
{
    Player player(farmAround(R"({"oid": 1, "itemid": 2403, "x": 20, "y": 24})", R"("size_x": 144, "size_y": 144)"));
    player.pass(1s);
    player.ask(
        []
        {
            constexpr int firstRingTile = 145;
            GameMapTileExpand* const rings = mapOnScreen()->getTileExpand();
            MapPosition tile(firstRingTile, 0);
            // Goes along the column x = 145 to the first unlocked unit. It relies on there being
            // one, as nothing else ends the search.
            while (!rings->getTileUnit(tile)->isUnlocked())
                ++tile.y;
            // Ten tiles further in both directions, so the view doesn't centre on the unit's first
            // tile: from 145, 0 it would be 155, 10.
            GameUtil::gameSceneMoveToMapPos({static_cast<float>(tile.x) + 10, static_cast<float>(tile.y) + 10},
                                            {0.5f, 0.5f}, 1.5f, 0);
        });
    player.pass(1s);
    const engine::Point before = player.ask(getCamera);
    // The post box goes through the ornament state and item 1 through the plow state; neither may
    // move the camera from where it was before both.
    for (const int item : {postBox, 1})
    {
        player.ask(
            [](int id)
            {
                mapOnScreen()->setSelectedItemId(id);
                GameUtil::publishGameMapStateEvent(id == postBox ? GameMapState_ornament : GameMapState_plow);
            },
            item);
        player.pass(1s);
        EXPECT_EQ(player.ask(getCamera), before);
        player.back();
        player.pass(1s);
    }
}

TEST(PlacingPlay, ManyPlotsMoveAsOneBlock)
{
    Player player(
        farmAround(R"({"oid": 1, "itemid": 1, "x": 28, "y": 24}, {"oid": 2, "itemid": 1, "x": 28, "y": 28})"));
    // The way from tile 28, 24 to tile 37, 6 as a distance between places, which can be added to
    // wherever plot 1 is when the drag begins. Plot 2 keeps its 4 tiles from plot 1 and so belongs
    // at 37, 10.
    const engine::Point toTheFields = getTilePlace(player, 37, 6) - getTilePlace(player, 28, 24);
    startMoving(player);
    player.look("moving-many-button");
    player.tap(HUDTag::batchAction);
    player.pass(1s);
    player.tapObject(1);
    player.tapObject(2);
    player.pass(1s);
    player.look("moving-many-chosen");
    player.tap(HUDTag::batchCheck);
    player.pass(1s);
    const engine::Point from = player.getPlace(1);
    // The finger holds plot 1 alone; the other chosen plot has to come along.
    player.drag({from, from + toTheFields});
    player.pass(1s);
    player.look("moving-many");
    player.tap(MoveRingTag::tick);
    player.pass(1s);
    player.look("moved-many");
    EXPECT_EQ(player.saved("move_object")["objects"][0]["is_batch_move"], 1);
    player.tap(HUDTag::state);
    player.pass(1s);
    EXPECT_EQ(findDisagreement(player), "");
}

TEST(PlacingPlay, WhatIsMovedRestsBeforeItIsPutDown)
{
    // The values are the oids in the farm below and have to change with them.
    enum Object : int
    {
        Fountain = 1,
        Plot = 2,
        Flower = 3
    };
    Player player(farmAround(R"({"oid": 1, "itemid": 2403, "x": 20, "y": 24}, {"oid": 2, "itemid": 1, "x": 20, "y": 28},
                                {"oid": 3, "itemid": 2402, "x": 8, "y": 40})"));
    startMoving(player);
    player.tapObject(Fountain);
    player.pass(1s);
    // Drops the fountain over the plot, so that putting it down there raises the question expected
    // below.
    player.drag({player.getPlace(Fountain), player.getPlace(Plot)});
    player.pass(1s);
    const engine::Point place = player.getPlace(Fountain);
    const engine::Point elsewhere = player.getPlace(Flower) + engine::Point(0, 60);

    // While one finger puts it down, another one calls it elsewhere.
    player.ask([](const engine::Point& to) { return Hands::get().tapTwo(findRingButton(MoveRingTag::tick), to), 0; },
               elsewhere);
    player.waitFor("Plots are in the way");
    player.pass(1s);
    player.back();
    player.pass(1s);
    // The second finger must not have carried the fountain off while the question was open.
    EXPECT_EQ(player.getPlace(Fountain), place) << "the question was about the plot there";

    // Its buttons wait until it has come.
    player.ask(
        [](const engine::Point& to)
        {
            // The tap and both buttons follow each other within one call, with no pass that would
            // let the object arrive first.
            Hands::get().tap(to);
            for (const int button : {MoveRingTag::rotate, MoveRingTag::tick})
                Hands::get().tap(findRingButton(button));
            return 0;
        },
        elsewhere);
    player.pass(1s);

    // Two fingers call it to two places, and the player gives up before it comes to the second.
    player.ask([](const engine::Point& near, const engine::Point& far) { return Hands::get().tapTwo(near, far), 0; },
               elsewhere + (place - elsewhere) / 4, place);
    // Far shorter than the other passes, because back has to come during the movement and not
    // after it.
    player.pass(50ms);
    player.back();
    player.pass(1s);
    player.checkFarm();
    EXPECT_EQ(findDisagreement(player), "");
}
