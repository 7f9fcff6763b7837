/*
 * Plays the sale, placing, improvement and removal of sprinklers through the panel of the well, as
 * a player would by tapping objects and texts. Most tests start from a small farm written as JSON,
 * and the later ones compare the game with the saved farm by findDisagreement. Waiting between
 * taps gives panels time to open and close before the next one is looked for.
 */
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Objects/AreaBase.h"
#include "Tests/Play/Agreement.h"
#include "Tests/Play/FarmAround.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(SprinklerPanelPlay, SellsSprinklersForTheWell)
{
    Player player;
    // Taps go by object id, which differs from farm to farm, so it is looked up by the item id of
    // the well.
    const int well = static_cast<int>(player.findObject(2310)["oid"].number());
    player.tapObject(well);
    player.waitFor("0 of 5");
    player.pass(1s);
    player.look("well");
    player.tap("More");
    player.pass(1s);
    player.look("sprinkler-panel");
    player.tap("150 Coins");
    player.pass(1s);
    player.look("sprinkler-placing");
    EXPECT_TRUE(player.ask([] { return mapOnScreen()->getState() == GameMapState_sprinkle; }));
}

TEST(SprinklerPanelPlay, ATapThatFindsNoCoinsOffersNoSeeds)
{
    // The 200 coins pay for one sprinkler at 150. The 50 left are too few for the second plot.
    Player player(farmAround(R"({"itemid": 2310, "oid": 1, "x": 25, "y": 25},
                      {"itemid": 1, "oid": 2, "x": 33, "y": 2}, {"itemid": 1, "oid": 3, "x": 33, "y": 6})",
                             R"("coins": 200)"));
    player.tapObject(1);
    player.tap("More");
    player.pass(1s);
    player.tap("150 Coins");
    player.pass(1s);
    player.tapObject(2);
    player.pass(1s);
    player.tapObject(3);
    player.waitFor("You lack coins");
    player.pass(1s);
    // An empty plot normally offers seeds when tapped, and the failed purchase must not fall
    // through to that.
    EXPECT_FALSE(player.sees("Wheat"));
    player.back();
    player.pass(1s);
    EXPECT_FALSE(player.sees("You lack coins"));
    EXPECT_EQ(findDisagreement(player), "");
}

TEST(SprinklerPanelPlay, TheDeepestWellImprovesItsSprinklers)
{
    Player player(farmAround(R"({"itemid": 2310, "oid": 1, "x": 25, "y": 25, "upgrade_level": 3})",
                             R"("gifts": {"3201": 0, "3202": 0, "3203": 0})"));
    player.pass(1s);
    player.tapObject(1);
    player.tap("Improve");
    player.pass(1s);
    player.look("sprinkler-levels");
    // Each round pays for one missing material, as none of the three gifts is in stock, until no
    // such offer is left.
    while (player.sees("2 gems"))
    {
        player.tap("2 gems");
        player.tap("OK");
        player.pass(3s);
    }
    EXPECT_EQ(findDisagreement(player), "");
}

TEST(SprinklerPanelPlay, SprinklersGoWithTheWell)
{
    // It reads the state of the running game, so it is handed to ask() and not called directly.
    const auto count = [] { return GlobalData::instance()->getPlayerData()->getsprinklersCount(SceneTypeDefault); };
    Player player(farmAround(R"({"itemid": 2310, "oid": 1, "x": 25, "y": 25, "upgrade_level": 2},
                                      {"itemid": 1, "oid": 2, "x": 33, "y": 2, "water_pipe": 142},
                                      {"itemid": 15, "oid": 3, "x": 33, "y": 6, "water_pipe": 142,
                                       "start_time": 1599999890})"));
    // Object 3 is the watered plot whose crop has had time to ripen with its sprinkler.
    const auto isTomatoRipe = []
    { return CGameMapHelper::getAreaByObjId(3)->remainingProcessingTimeInPercentage() == 100; };
    player.pass(1s);
    player.look("well-beside-plots");
    EXPECT_EQ(player.ask(count), 2);
    EXPECT_TRUE(player.ask(isTomatoRipe));
    player.ask(
        []
        {
            constexpr int well = 2310;
            mapOnScreen()->sellObject(CGameMapHelper::getArea(well), true);
            return true;
        });
    player.pass(1s);
    EXPECT_EQ(player.ask(count), 0);
    player.saved("remove_object");
    // findObject goes by item id, so 1 is the empty plot here and not the well, whose object id is
    // 1.
    EXPECT_FALSE(player.findObject(1)["water_pipe"]);
    EXPECT_TRUE(player.ask(isTomatoRipe)) << "what has grown stays so";
    EXPECT_EQ(findDisagreement(player), "");
}
