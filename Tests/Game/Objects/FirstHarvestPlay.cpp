/*
 * Plays the way of one crop: a plot is plowed, sown with carrots, fertilized, left to ripen over a
 * restart and harvested. The plot's oid, read from the saved farm after plowing, ties the steps
 * together, so their order matters.
 */
#include "Engine/Render/Sprite.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Objects/AreaBase.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/TapNode.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
constexpr int carrot = 13;

/// What was placed last, as the server knows it.
Json findNewest(Player& player)
{
    const Json objects = player.getFarm()["map"]["map"];
    Json newest = objects[0];
    // Takes the highest oid as the newest: of 4, 9 and 7 it returns the object with 9. The loop
    // ends at the first index without an object.
    for (int i = 0; const Json object = objects[i]; ++i)
        if (object["oid"].number() > newest["oid"].number())
            newest = object;
    return newest;
}
}

TEST(FirstHarvestPlay, FromTheFirstPlotToTheBarn)
{
    // The seed is tapped by the price written on it, so this is a text on the screen, whereas the
    // other constant is a key of the storage.
    constexpr const char* priceOfCarrots = "9";
    constexpr const char* carrotsInBarn = "2013";
    Player player;
    player.pass(1s);

    player.tap(HUDTag::tools);
    player.pass(1s);
    player.tap(HUDTag::plow);
    player.pass(1s);
    player.tap(HUDTag::roadsSelect);
    player.pass(2s);
    player.look("first-plow");
    // The plot still floats and has no oid yet, so its sprite is tapped instead.
    tapNode(player, [] { return mapOnScreen()->getFloatingObj()->m_baseSprite; });
    player.pass(1s);
    player.tap(HUDTag::state);
    player.pass(1s);
    player.saved("plow_soils");
    // Read only after plow_soils was saved, since the new plot has to be on the saved farm to be
    // found.
    const int plot = static_cast<int>(findNewest(player)["oid"].number());

    player.tapObject(plot);
    player.pass(1s);
    player.tap(priceOfCarrots);
    player.pass(1s);
    player.tapObject(plot);
    player.pass(1s);
    player.look("first-sown");
    EXPECT_EQ(player.saved("add_plant")["seeds"][0]["plant_id"], carrot);
    player.back();
    player.pass(20s);
    player.tapObject(plot);
    player.pass(1s);
    player.look("first-growing");
    player.tap("15"); // uses of organic fertilizer
    player.pass(1s);
    player.look("first-fertilized");
    player.saved("fertilize");

    player.restart();
    player.pass(2min);
    // Taken after the restart and right before the harvest, so the difference comes from this
    // plot.
    const int64_t before = player.getFarm()["storage"][carrotsInBarn].number();
    player.tapObject(plot);
    player.pass(1s);
    player.look("first-ripe");
    // Tapped twice in a row on purpose of the final count: however often the plot is tapped, one
    // carrot arrives.
    player.tapObject(plot);
    player.tapObject(plot);
    player.look("first-harvest");
    player.pass(2s);
    player.look("first-harvested");
    player.saved("collect_product");
    EXPECT_EQ(player.getFarm()["storage"][carrotsInBarn].number(), before + 1);
}
