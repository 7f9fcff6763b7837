#include "Game/Farm/Scene/GameScene.h"
#include "Game/HUD/CHUDLayoutManager.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/HUD/HUDTag.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
constexpr int emptySoil = 1;
constexpr int iconTag = 20170101;

/// Beside the experience bar, where scripts show theirs. Answers where it is.
engine::Point addIcon()
{
    HUDLayer* const hud = GameScene::sharedInstance()->getHUDLayer2();
    engine::Node* const icon = engine::Node::create();
    hud->childByTag(HUDTag::root)->addChild(icon, 0, iconTag);
    hud->getLayoutManager()->addHUDItem(icon, 0);
    return icon->getPosition();
}

engine::Point findIcon()
{
    const HUDLayer* const hud = GameScene::sharedInstance()->getHUDLayer2();
    return hud->childByTag(HUDTag::root)->childByTag(iconTag)->getPosition();
}

/// What closes the picker when the player taps beside it.
bool hasTouchGuard()
{
    return GameScene::sharedInstance()->getHUDLayer2()->childByTag(HUDTag::priorityNode);
}
}

TEST(SeedPickerPlay, PlantsTheChosenSeed)
{
    constexpr int carrot = 13;
    constexpr const char* priceOfCarrots = "9";
    Player player;
    player.pass(1s);
    const Json before = player.getFarm();
    const std::vector<int> plots = findObjects(before, emptySoil);
    ASSERT_FALSE(plots.empty());
    const int plot = plots.back();

    player.tapObject(plot);
    player.pass(1s);
    player.look("seed-picker");
    player.tap(priceOfCarrots);
    player.pass(1s);
    player.look("seed-chosen");
    player.tapObject(plot);
    player.pass(1s);
    player.look("seed-planted");

    EXPECT_EQ(player.saved("add_plant")["seeds"][0]["plant_id"], carrot);
    EXPECT_EQ(findObjects(player.getFarm(), carrot).size(), findObjects(before, carrot).size() + 1);
}

TEST(SeedPickerPlay, LeavesTheFarmAsItWasWhenTheCoinsDontSuffice)
{
    constexpr const char* priceOfCarrots = "9";
    Player player(R"({"coins": 5})");
    player.pass(1s);
    const std::vector<int> plots = findObjects(player.getFarm(), emptySoil);
    ASSERT_FALSE(plots.empty());
    const engine::Point icon = player.ask([] { return addIcon(); });

    player.tapObject(plots.back());
    player.pass(1s);
    EXPECT_TRUE(player.ask([] { return hasTouchGuard(); }));
    player.tap(priceOfCarrots);
    player.pass(1s);
    player.look("seed-too-dear");
    EXPECT_FALSE(player.ask([] { return hasTouchGuard(); }));
    EXPECT_NEAR(player.ask([] { return findIcon(); }).x, icon.x, 1);
}
