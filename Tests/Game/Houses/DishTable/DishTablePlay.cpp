/*
 * Visits a neighbour's dish table and opens the player's own. The visit runs in the live game
 * through player.ask, waits for the table to exist, and then compares the farm's storage and the
 * neighbour data after one tap, and the storage again after a second. The other test starts at
 * home and follows the Visit button to the neighbour.
 */
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/Houses/DishTable/CDishTable.h"
#include "Game/Objects/AreaData.h"
#include "Tests/Play/FarmAround.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(DishTablePlay, AGuestEatsOnceAndTakesADishHome)
{
    constexpr const char* pancakes = "2601";
    Player player(R"({"vip": {"data": {"point": 600}}})"); // level 3, which brings one dish more
    player.pass(1s);
    // The comma gives ask() a plain 0 whatever visitNeighbor returns.
    player.ask([] { return GameUtil::visitNeighbor("basil", false), 0; });
    player.waitFor([] { return CDishTable::getInstanceIfExist() != nullptr; });
    player.pass(3s);
    player.ask([] { sceneMoveToNode(CDishTable::getInstanceIfExist(), 0.5f, 0.5f, 0, 0); });
    player.pass(1s);
    player.look("dish-table-visit");
    const int table = player.ask([] { return CDishTable::getInstanceIfExist()->m_areaData->getObjectId(); });
    player.tapObject(table);
    player.pass(2s);
    player.look("dish-table-eaten");
    EXPECT_EQ(player.getFarm()["storage"][pancakes], 1);
    EXPECT_EQ(player.ask([] { return CDishTable::getNeighborData()->m_nCurrEatCount; }), 1);
    // The usual 10 dishes and one more for the VIP level make 11.
    EXPECT_EQ(player.ask([] { return CDishTable::getNeighborData()->m_nTotalCanEatCount; }), 11);
    player.tapObject(table);
    player.pass(2s);
    EXPECT_EQ(player.getFarm()["storage"][pancakes], 1) << "one dish a day";
}

TEST(DishTablePlay, OpensTheFestivalAtHome)
{
    Player player(farmAround(R"({"itemid": 2661, "oid": 1, "x": 26, "y": 24})"));
    player.pass(1s);
    player.tapObject(1);
    player.waitFor("Eaten at their tables today: 0 of 10");
    player.look("dish-table-home");
    player.tap("Visit");
    player.waitFor("Basil");
}
