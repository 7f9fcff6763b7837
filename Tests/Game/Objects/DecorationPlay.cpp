/*
 * Plays with objects that decorate the farm: they gather, grow, are placed, moved and sold, or
 * vanish when their time is over. Most farms here are built by farmAround from a short list of
 * objects whose oids the test chooses, so they can be tapped without a search. Actions are checked
 * by the call that was saved, and lasting results by looking again after a restart or a long
 * absence.
 */
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/Popups/AreaBaseLimitDurationDelegate.h"
#include "Game/Objects/Popups/MoveRingTags.h"
#include "Tests/Play/Agreement.h"
#include "Tests/Play/FarmAround.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/ScriptWindow.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(DecorationPlay, HandsOutWhatItGathers)
{
    constexpr int luckyCat = 2413;
    Player player;
    // Without this wait there would be nothing to hand out at the tap.
    player.pass(2min); // it gathers

    const int cat = static_cast<int>(player.findObject(luckyCat)["oid"].number());
    player.tapObject(cat);
    player.pass(1s);
    player.look("decoration-collected");
    const Json collected = player.saved("collect_product")["items"][0];
    EXPECT_EQ(collected["oid"], cat);
    // The amount is drawn at random, so a range is checked: 10 and 30 are both allowed.
    EXPECT_GE(collected["random_num"].number(), 10);
    EXPECT_LE(collected["random_num"].number(), 30);
}

// A tap on the upper part of a tall object must reach that object and not the path that lies
// behind it on the screen.
TEST(DecorationPlay, IsTappedWhereItIsSeen)
{
    constexpr int ferrisWheel = 2410;
    constexpr float hub = 40; // above its tiles, in front of a path
    Player player(
        farmAround(R"({"itemid": 2410, "oid": 1, "x": 24, "y": 24}, {"itemid": 1008, "oid": 2, "x": 20, "y": 20})"));
    player.pass(1s);
    const engine::Point foot = player.getPlace(1);
    // Screen heights count downwards, so subtracting 40 moves the tap up from the foot of the
    // wheel.
    player.tap(foot.x, foot.y - hub);
    // getId gives the item id, 2410, and not the oid, which is 1 here.
    EXPECT_EQ(player.ask([] { return mapOnScreen()->getLastTapedItem()->getId(); }), ferrisWheel);
}

TEST(DecorationPlay, ACastleGrowsWithGoodsFromTheBarn)
{
    constexpr int castle = 1;
    Player player(farmAround(R"({"itemid": 66001, "oid": 1, "x": 24, "y": 24})"));
    player.pass(1s);
    player.tapObject(castle);
    player.waitFor("Stage 1 of 4");
    player.pass(1s);
    player.look("castle-stage");
    // The button is chosen by the text beside it, since Build alone would not say which part of
    // the castle is meant.
    player.tapBeside("Towers", "Build");
    player.pass(1s);
    player.look("castle-grown");
    EXPECT_EQ(findDisagreement(player), "");
    // Stage 2 has to come from the saved farm, so the castle is opened anew after a restart.
    player.restart();
    player.pass(1s);
    player.tapObject(castle);
    player.waitFor("Stage 2 of 4");
}

// Follows one armchair from the list of the house to its sale. Its oid is read once after placing
// and stays valid through the move and the restart.
TEST(DecorationPlay, FurnitureIsPlacedMovedAndSold)
{
    constexpr int house = 1;
    constexpr int armchair = 2950;
    Player player(farmAround(R"({"itemid": 650041, "oid": 1, "x": 10, "y": 20})"));
    player.pass(1s);
    player.tapObject(house);
    player.waitFor("Armchair");
    player.pass(1s);
    player.look("furniture");
    player.tap(firstRow + 1);
    player.pass(1s);
    player.look("furniture-placing");
    player.tap(MoveRingTag::tick);
    player.pass(1s);
    player.saved("add_object");
    const int chair = static_cast<int>(player.findObject(armchair)["oid"].number());
    // The ring is still there after the tick, so the cross closes it before the chair itself is
    // tapped.
    player.tap(MoveRingTag::cross);
    player.pass(1s);
    player.tapObject(chair);
    player.pass(0.3s);

    // A finger that rests on it picks it up.
    const engine::Point place = player.getPlace(chair);
    player.hold(place.x, place.y - 10, 3s);
    player.pass(1s);
    // The chair's place is asked for again, because the drag has to start where the chair is after
    // it was picked up.
    player.drag({player.getPlace(chair), {640, 430}});
    player.tap(MoveRingTag::tick);
    // The tick confirms the new place; the saved call shows that the move reached the server.
    player.saved("move_object");
    player.pass(1s);
    EXPECT_EQ(findDisagreement(player), "");

    player.restart();
    player.pass(1s);
    player.tap(HUDTag::tools);
    player.tap(HUDTag::sell);
    player.pass(1s);
    player.tapObject(chair);
    player.pass(1s);
    player.look("furniture-sale");
    player.tap("OK");
    player.saved("remove_object");
    player.pass(1s);
    EXPECT_EQ(findDisagreement(player), "");
}

TEST(DecorationPlay, ABirdFliesInItsPark)
{
    constexpr int park = 1;
    Player player(farmAround(R"({"itemid": 40067, "oid": 1, "x": 24, "y": 24})"));
    player.pass(1s);
    player.tapObject(park);
    player.pass(1s);
    player.look("bird-park");
}

// The start time equals the moment at which the game begins, so the hour has just started and the
// balloons are still there after two seconds. Two hours away outlast it, and the removal is saved
// on the return.
TEST(DecorationPlay, WhatLastsForAnHourIsGoneAfterThatHoweverThePlayerSpentIt)
{
    constexpr int balloons = 2414;
    Player player(farmAround(R"({"itemid": 2414, "oid": 1, "x": 20, "y": 20, "limit_start_time": 1600000000})"));
    player.pass(2s);
    player.look("balloons");
    EXPECT_EQ(player.findObject(balloons)["oid"], 1);
    player.leave(2h);
    player.waitForFarm();
    player.pass(2s);
    player.saved("remove_object");
    // A search that finds nothing gives a Json that counts as false.
    EXPECT_FALSE(player.findObject(balloons));
}

// The farm sets a price of 7 for this item, and the window must name that figure. It is opened
// through the delegate for oid 1, so the test need not wait until the time is over.
TEST(DecorationPlay, WhatIsOverIsOfferedAgainAtTheCurrentPrice)
{
    Player player(farmAround(R"({"itemid": 2402, "oid": 1, "x": 20, "y": 20})",
                             R"("priceEnhance": {"2402": [{"count": 0, "rp_price": 7}]})"));
    player.pass(1s);
    player.ask([] { AreaBaseLimitDurationDelegate::create(CGameMapHelper::getAreaByObjId(1))->showBuyNewOneWindow(); });
    player.waitFor("Its time is over. Do you want a new one for 7 gems?");
}
