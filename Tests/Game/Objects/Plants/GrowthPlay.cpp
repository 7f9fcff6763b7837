/*
 * Puts plants through rain, a harvest during the rain, a sprinkler and the sale of their
 * greenhouse, and compares game and server after each. All of it happens to one farm in one run,
 * so an error in growth carries over into the later checks; the text beside each check tells which
 * step was the last.
 */
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Objects/Plants/Seed.h"
#include "Tests/Play/Agreement.h"
#include "Tests/Play/FarmAround.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
constexpr int orchard = 1;
constexpr int treeInside = 2;
constexpr int crop = 3;
constexpr int almostRipe = 4;
}

/// Whatever makes plants faster or older, game and server have the same growth afterwards.
TEST(GrowthPlay, IsTheSameInTheGameAndOnTheServer)
{
    // The tree with oid 2 belongs to the greenhouse with oid 1, which is sold at the end. Objects
    // 4 and 5 are of one kind but planted 9940 seconds apart, so the rain falls on a young one and
    // an old one.
    Player player(farmAround(R"({"itemid": 65020, "oid": 1, "x": 18, "y": 18},
        {"itemid": 59, "oid": 2, "x": 21, "y": 21, "start_time": 1599999993, "greenhouse_oid": 1},
        {"itemid": 15, "oid": 3, "x": 30, "y": 20, "start_time": 1599999987},
        {"itemid": 48, "oid": 4, "x": 34, "y": 30, "start_time": 1599999940},
        {"itemid": 48, "oid": 5, "x": 38, "y": 30, "start_time": 1599990000},
        {"itemid": 2310, "oid": 6, "x": 18, "y": 34})"));
    player.pass(2.6s);
    const auto rain = []
    {
        constexpr int lightRain = 7;
        mapOnScreen()->applyRain(GlobalData::instance()->getStoreData(lightRain));
    };
    player.ask(rain);
    player.pass(700ms);
    player.look("growth-rain");
    EXPECT_EQ(findDisagreement(player), "") << "while it rains";
    player.tapObject(almostRipe); // and grows anew in the same rain
    player.saved("collect_product");
    player.pass(9s);
    player.look("growth-after-rain");
    EXPECT_EQ(findDisagreement(player), "") << "after the rain";

    const auto sprinkle = [](int plot)
    {
        constexpr int sprinkler = 142;
        // The cast needs the id of a plot, which crop is.
        static_cast<Seed*>(CGameMapHelper::getAreaByObjId(plot))->applySprinkle(sprinkler, false);
    };
    player.ask(sprinkle, crop);
    EXPECT_EQ(findDisagreement(player), "") << "with a sprinkler";
    player.pass(3.3s);

    player.tap(HUDTag::tools);
    player.pass(1s);
    player.tap(HUDTag::sell);
    player.pass(1s);
    player.tapObject(orchard);
    player.pass(1s);
    player.tap("OK");
    player.saved("remove_object");
    EXPECT_EQ(findDisagreement(player), "") << "without its greenhouse";
    // Null would mean that the tree was sold along with its greenhouse.
    EXPECT_TRUE(player.ask([](int tree) { return CGameMapHelper::getAreaByObjId(tree) != nullptr; }, treeInside));
}
