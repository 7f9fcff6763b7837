#include "Game/FarmScene/GameScene.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Map/GameMap.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

namespace
{
int getMapState()
{
    return GameScene::sharedInstance()->getGameMapLayer()->getState();
}
}

TEST(HUDPlay, AToolPutsTheMapInItsMode)
{
    using namespace std::chrono_literals;
    Player player;
    player.pass(2s);
    player.look("hud");
    player.tap(HUDTag::tools);
    player.pass(1s);
    player.look("hud-tools");
    player.tap(HUDTag::move);
    player.pass(1s);
    player.look("hud-moving");
    EXPECT_EQ(GameMapState_move, player.ask([] { return getMapState(); }));
    player.tap(HUDTag::state);
    player.pass(1s);
    EXPECT_EQ(GameMapState_normal, player.ask([] { return getMapState(); }));
    player.tap(HUDTag::tools);
    player.pass(1s);
    player.tap(HUDTag::sell);
    player.pass(1s);
    player.look("hud-selling");
    player.tap(170, 668);
    player.pass(1s);
    player.tap(380, 350);
    player.pass(1s);
    player.look("hud-selling-many");
    player.tap("OK");
    player.pass(1s);
    player.look("hud-selling-question");
    player.tap("Yes");
    player.pass(1s);
    player.look("hud-sold");
    EXPECT_FALSE(player.sees("Yes"));
}
