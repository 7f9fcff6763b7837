/*
 * Shows the panel about land for buildings in a running game, waits for its text, and checks that
 * the text is gone one second after the tap on tag 12.
 */
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Progress/Stories/UI/BuildingAreaTipsLayer.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

TEST(BuildingAreaPlay, TellsWhatMayStandThere)
{
    Player player;
    player.pass(std::chrono::seconds(2));
    player.ask([]
               { GameScene::sharedInstance()->showPanel(BuildingAreaTipsLayer::create(), "BuildingAreaTipsLayer"); });
    player.waitFor("Land for buildings");
    player.pass(std::chrono::seconds(1));
    player.look("building-area");
    player.tap(12); // its close button
    player.pass(std::chrono::seconds(1));
    EXPECT_FALSE(player.sees("Land for buildings"));
}
