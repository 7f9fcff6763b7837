/*
 * Plays houses that work by recipes: start one from the first rows of the window, watch its
 * countdown, collect the product. One test runs a beauty shop and a workshop side by side across a
 * restart, the other enlarges the shop to make room for a second recipe. Both end by asking
 * findDisagreement, where an empty text means that there is none.
 */
#include "Tests/Play/Agreement.h"
#include "Tests/Play/FarmAround.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/ScriptWindow.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(RecipesPlay, HousesMakeGoodsFromThoseOfTheBarn)
{
    const struct
    {
        const char* name;
        int itemId;
        const char* caption;
        const char* product;
        std::chrono::seconds time;
        const char* action;
    } houses[] = {{"beauty-shop", 32000, "Mix", "32001", 5min, "beautyShopGet"},
                  {"workshop", 610000, "Build", "610001", 5min, "workshopGet"}};
    Player player(farmAround(R"({"itemid": 32000, "oid": 1, "x": 14, "y": 15, "upgrade_level": 1},
                                      {"itemid": 610000, "oid": 2, "x": 30, "y": 24})",
                             R"("storage": {"2003": 9, "46": 1, "2105": 1})"));
    player.pass(2s);
    for (const auto& house : houses)
    {
        // Has to match the oid given to the house in the farm above.
        const int number = house.itemId == 32000 ? 1 : 2;
        player.tapObject(number);
        player.waitFor(house.caption);
        player.pass(1s);
        player.look(house.name);
        player.tap(firstRow);
        // The beginning of a countdown such as 4:59, which leaves the last digit open, so the test
        // doesn't depend on the exact second.
        player.waitFor("4:5");
        player.look(house.name + std::string("-at-work"));
        player.back();
        player.pass(1s);
    }
    // Both houses were started before this, so one wait of five minutes covers both. Collecting
    // needs a second loop for that reason.
    player.pass(5min);
    player.restart();
    player.pass(2s);
    player.look("recipes-done");
    for (const auto& house : houses)
    {
        player.tapObject(house.itemId == 32000 ? 1 : 2);
        player.tap("Collect");
        player.pass(1s);
        player.saved(house.action);
        EXPECT_EQ(player.getFarm()["storage"][house.product], 1);
        player.back();
        player.pass(1s);
    }
    EXPECT_EQ(findDisagreement(player), "");
}

TEST(RecipesPlay, ALargerBeautyShopMixesMoreAtATime)
{
    constexpr int shop = 1;
    Player player(farmAround(R"({"itemid": 32000, "oid": 1, "x": 14, "y": 15, "upgrade_level": 1})",
                             R"("storage": {"46": 2, "2105": 1, "2021": 2})"));
    player.pass(2s);
    player.tapObject(shop);
    player.tap(firstRow);
    player.waitFor("4:5");
    player.pass(1s);
    // The first recipe is still running, so this one is refused for want of room. After the
    // upgrade the same row is accepted, and its countdown starts just below 15 minutes.
    player.tap(firstRow + 1);
    player.waitFor("There is no room for more.");
    player.pass(4s);
    player.tap("More room");
    player.tap("Finish for gems");
    player.tap("OK");
    player.saved("finish_invite_object");
    player.pass(2s);
    player.look("beauty-shop-larger");
    player.tapObject(shop);
    player.waitFor("Face cream");
    player.pass(1s);
    player.tap(firstRow + 1);
    player.waitFor("14:5");
    EXPECT_EQ(findDisagreement(player), "");
}
