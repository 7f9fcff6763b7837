/*
 * Places two clock towers from the gift box, one before and one after a restart. The first raises
 * the limit of building points by five; the second must leave it as it is.
 */
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Objects/Popups/MoveRingTags.h"
#include "Tests/Play/FarmAround.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
int getMostPoints(Player& player)
{
    return player.ask([] { return GlobalData::instance()->getPlayerData()->getDevPointMax(); });
}

// Needs a clock tower among the gifts. It ends right after the tick, because what follows differs:
// the first tower brings a window to confirm, the next one a question.
void placeClockTower(Player& player)
{
    player.ask([] { CGiftService::instance()->useToGrandById(1811); });
    player.pass(2s);
    player.tap(MoveRingTag::tick);
    player.pass(1s);
}
}

TEST(LandMarkPlay, TheFirstOfAKindMakesRoomForBuildingPoints)
{
    Player player(farmAround("", R"("gifts": {"1811": 3})"));
    const int before = getMostPoints(player);
    placeClockTower(player);
    player.look("landmark");
    player.tap("Great!");
    player.pass(2s);
    player.look("landmark-points");
    EXPECT_EQ(getMostPoints(player), before + 5);
    // The game's own limit and the saved one are checked separately, since the restart below
    // relies on the saved one.
    EXPECT_EQ(player.getFarm()["mobile_game_config"]["dp_max"], before + 5);

    // The next one asks first, also another day.
    player.restart();
    EXPECT_EQ(getMostPoints(player), before + 5);
    placeClockTower(player);
    player.tap("OK");
    player.pass(2s);
    EXPECT_EQ(getMostPoints(player), before + 5);
    EXPECT_FALSE(player.ask([] { return GameScene::sharedInstance()->hasLayer(); })) << "popups would wait for it";
}
