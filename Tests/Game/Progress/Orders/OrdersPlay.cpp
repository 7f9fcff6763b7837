/*
 * Plays the order board on a farm built for it, with known goods, gifts and a story that waits for
 * deliveries. The first test delivers one order and follows it through coins, storage, gifts,
 * points and the story; the second opens the list of rewards and closes it again. Both reach the
 * board through openBoard(), which returns once the first order can be seen.
 */
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Tests/Play/Agreement.h"
#include "Tests/Play/FarmAround.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/Purse.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
// Has to be the oid that makeFarm() gives the board, as openBoard() taps the object by it.
constexpr int board = 7;

std::string makeFarm()
{
    return farmAround(
        R"({"itemid": 690000, "oid": 7, "x": 22, "y": 22})",
        R"("storage": {"2003": 10, "2004": 4, "2105": 1}, "gifts": {"1001": 1}, "story_data": {"107": {}})");
}

void openBoard(Player& player)
{
    player.ask([] { GameUtil::gameSceneMoveToMapCenter(); });
    player.pass(1s);
    player.look("order-board");
    player.tapObject(board);
    // The first order wants 6 of the 10 pieces of item 2003 in storage, so 4 are left after its
    // delivery.
    player.waitFor("10/6");
}
}

TEST(OrdersPlay, GoodsAreDeliveredOnceAndEarnPointsAndGifts)
{
    Player player(makeFarm());
    const int coins = player.ask(getCoins);
    openBoard(player);
    player.pass(1s);
    player.look("orders");
    player.ask(
        []
        {
            // The place is looked up once and tapped twice within one call. The second tap falls
            // on the order that moved up, and it must not be delivered too.
            const engine::Point place = Hands::get().waitForPlace(std::string("Deliver"));
            Hands::get().tap(place);
            Hands::get().tap(place); // the next order stands there now
        });
    player.waitFor("Delivered so far: 1");
    EXPECT_EQ(player.saved("fillSheepOrder")["order_id"], 1);
    player.pass(2s);
    EXPECT_EQ(player.ask(getCoins), coins + 124);
    EXPECT_EQ(player.getFarm()["storage"]["2003"], 4);
    // The order doesn't ask for this item, so its count stays as makeFarm() set it.
    EXPECT_EQ(player.getFarm()["storage"]["2105"], 1);
    EXPECT_EQ(player.getFarm()["gifts"]["1001"], 2);
    EXPECT_EQ(player.getFarm()["order_points"], 1);
    EXPECT_EQ(player.getFarm()["server"]["sheep_orders"]["orders"][0]["id"], 2) << "it wasn't replaced";
    EXPECT_EQ(player.getFarm()["story_data"]["107"]["2"], 1) << "a story asks for it";
    EXPECT_EQ(findDisagreement(player), "");
}

TEST(OrdersPlay, RewardsForDeliveriesStandAlongAWay)
{
    Player player(makeFarm());
    player.ask([] { GlobalData::instance()->getPlayerData()->setOrderPoints(9); });
    openBoard(player);
    player.tap("Rewards");
    player.waitFor("Back");
    player.pass(2s);
    player.look("order-rewards");
    player.tap("Back");
    player.pass(1s);
    EXPECT_FALSE(player.sees("Back"));
}
