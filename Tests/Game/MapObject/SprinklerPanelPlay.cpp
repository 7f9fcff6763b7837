/*
 * Opens the sprinkler panel for the area of the well, buys by the price label and checks that the
 * map then waits for a sprinkler to be placed.
 */
#include "Game/FarmScene/GameScene.h"
#include "Game/Map/CGameMapHelper.h"
#include "Game/Map/GameMap.h"
#include "Game/MapObject/Sprinklers/AddSprinklerUI.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(SprinklerPanelPlay, SellsSprinklersForTheWell)
{
    Player player;
    player.pass(1s);
    player.ask(
        []
        {
            constexpr int well = 2310;
            // adopt takes over the reference that new created, so the Ref releases it when the
            // lambda returns.
            const auto panel = engine::Ref<AddSprinklerUI>::adopt(new AddSprinklerUI(CGameMapHelper::getArea(well)));
            GameScene::sharedInstance()->showIncompleteUI(panel, "AddSprinklerUI");
            return true;
        });
    player.pass(1s);
    player.look("sprinkler-panel");
    player.tap("150 Coins");
    player.pass(1s);
    player.look("sprinkler-placing");
    EXPECT_TRUE(
        player.ask([] { return GameScene::sharedInstance()->getGameMapLayer()->getState() == GameMapState_sprinkle; }));
}
