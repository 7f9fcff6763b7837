/*
 * Plays the seed picker that opens on a tap on empty soil, and the rare seeds that are opened from
 * the menu. Seeds are chosen by the text on them, a price or a count, and the saved request and
 * farm then tell what was planted. The helpers put an icon of the test's own on the HUD and find
 * it again by its tag, to see whether the HUD returns to its place.
 */
#include "Engine/Script/LuaEngine.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/CHUDLayoutManager.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Objects/Popups/MoveRingTags.h"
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
    HUDLayer* const hud = hudOnScreen();
    engine::Node* const icon = engine::Node::create();
    hud->childByTag(HUDTag::root)->addChild(icon, 0, iconTag);
    // The layout manager sets the position, so it can be read only after the icon is handed over.
    hud->getLayoutManager()->addHUDItem(icon, 0);
    return icon->getPosition();
}

engine::Point findIcon()
{
    const HUDLayer* const hud = hudOnScreen();
    return hud->childByTag(HUDTag::root)->childByTag(iconTag)->getPosition();
}

/// What closes the picker when the player taps beside it.
bool hasTouchGuard()
{
    // The guard is looked up by tag, and a null pointer turns into false.
    return hudOnScreen()->childByTag(HUDTag::priorityNode);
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
    // The same plot is tapped twice: first to open the picker, then to sow the chosen seed there.
    const int plot = plots.back();

    player.tapObject(plot);
    player.pass(1s);
    player.look("seed-picker");
    player.tap(priceOfCarrots);
    player.pass(1s);
    player.look("seed-chosen");
    player.tapObject(plot);
    player.pass(1s);

    EXPECT_EQ(player.saved("add_plant")["seeds"][0]["plant_id"], carrot);
    EXPECT_EQ(findObjects(player.getFarm(), carrot).size(), findObjects(before, carrot).size() + 1);
}

TEST(SeedPickerPlay, LeavesTheFarmAsItWasWhenTheCoinsDontSuffice)
{
    constexpr const char* priceOfCarrots = "9";
    // 5 coins against a price of 9, so the choice must fail.
    Player player(R"({"coins": 5})");
    player.pass(4s); // The farm's own icons are there by then.
    const std::vector<int> plots = findObjects(player.getFarm(), emptySoil);
    ASSERT_FALSE(plots.empty());
    // Added before the picker opens, so that this is the place the icon has to come back to.
    const engine::Point icon = player.ask([] { return addIcon(); });

    player.tapObject(plots.back());
    player.pass(1s);
    EXPECT_TRUE(player.ask([] { return hasTouchGuard(); }));
    player.tap(priceOfCarrots);
    player.pass(1s);
    player.look("seed-too-dear");
    // The failed choice has to close the picker entirely. A guard left behind would still wait for
    // a tap beside it, and the icon must be back within one unit.
    EXPECT_FALSE(player.ask([] { return hasTouchGuard(); }));
    EXPECT_NEAR(player.ask([] { return findIcon(); }).x, icon.x, 1);
}

TEST(SeedPickerPlay, RareSeedsAreTheOnesThatThePlayerHas)
{
    constexpr int moonflower = 5203;
    Player player;
    player.pass(1s);
    player.ask(
        []
        {
            // The script has to be loaded before its function is replaced; loaded later, it would
            // define its own again over this one.
            CLuaHelper::askText("rare_seeds/controller", "getSeedsIdArray"); // what the sample has of it is replaced
            engine::LuaEngine::instance()->executeString(
                "function getSeedsIdArray() return '(5203,3,1),(5204,2,1)' end");
            hudOnScreen()->moveMenu(true, false, false);
        });
    player.pass(1s);
    player.look("seeds-rare");
    // The label shows the second number of an entry, so "x3" belongs to 5203 and "x2" would be the
    // other seed.
    player.tap("x3");
    player.waitFor(MoveRingTag::tick);
    player.tap(MoveRingTag::tick);
    EXPECT_EQ(player.saved("plantRareSeeds")["itemid"], moonflower);
    // One of the three is planted: 3 - 1 = 2.
    EXPECT_EQ(player.getFarm()["rare_seeds"]["seeds"]["5203"], 2);
}
