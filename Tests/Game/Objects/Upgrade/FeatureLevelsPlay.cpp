/*
 * Opens the level-up panels of six features in the running game, pays for their conditions and
 * checks that levels and part payments end up in the saved farm. The first test pays a single
 * condition everywhere, restarts, and only then completes each level, so the part payments must
 * come back from the save. The second raises the guest centre by a gift, without its panel.
 */
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Houses/GuestCentre/CNpcLevelUpController.h"
#include "Game/Houses/GuestCentre/CNpcSystemLevelupContext.h"
#include "Game/Objects/OuterMap/AirShipTrigger.h"
#include "Game/Objects/OuterMap/CPetHouseLevelupController.h"
#include "Game/Objects/OuterMap/CPetSlotLevelupController.h"
#include "Game/Objects/OuterMap/CruiserLevelupController.h"
#include "Game/Objects/Sprinklers/CSprinklerLevelUpController.h"
#include "Tests/Game/Goods/GiftBox/UseGift.h"
#include "Tests/Play/Agreement.h"
#include "Tests/Play/FarmAround.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
// The names are the keys in the saved farm. Their order has to match the table of functions in
// open(), as both are indexed by the same number.
constexpr const char* features[] = {"sprinkler", "guests", "pet_house", "pet_slots", "cruiser", "airship"};

/// Downloaded scripts lead there.
void open(Player& player, int feature)
{
    // The number is passed as an argument because the function captures nothing.
    player.ask(
        [](int number)
        {
            constexpr void (*opens[])() = {[] { CSprinklerLevelUpController::sharedInstance(1)->tryLevelUp(); },
                                           [] { CNpcLevelUpController::sharedInstance()->tryLevelUp(); },
                                           [] { CPetHouseLevelupController::sharedInstance()->tryLevelUp(); },
                                           [] { CPetSlotLevelupController::sharedInstance()->tryLevelUp(); },
                                           [] { CruiserLevelupController::sharedInstance()->tryLevelUp(); },
                                           [] { AirShipTrigger::sharedInstance()->tryLevelup(); }};
            opens[number]();
        },
        feature);
    player.pass(1s);
}
}

TEST(FeatureLevelsPlay, WhatWasPaidStaysAndTheRestIsSkipped)
{
    // With none of the three gifts in stock, each one required has to be bought with gems.
    Player player(R"({"reward_points": 500, "gifts": {"3201": 0, "3202": 0, "3203": 0}})");
    for (int feature = 0; feature < static_cast<int>(std::size(features)); ++feature)
    {
        open(player, feature);
        player.tap("2 gems");
        player.tap("OK");
        player.pass(3s);
        player.back();
        player.pass(1s);
    }
    player.restart();
    EXPECT_EQ(findDisagreement(player), "");
    for (int feature = 0; feature < static_cast<int>(std::size(features)); ++feature)
    {
        const std::string name = features[feature];
        // The level is read before the rest is paid, so that the rise can be checked as one more
        // than this, wherever a feature starts.
        const int64_t level = player.getFarm()["feature_levels"]["data"][name.c_str()]["level"].number();
        open(player, feature);
        // The one condition paid before the restart still counts.
        EXPECT_TRUE(player.sees("1 / ")) << name;
        player.look("feature-" + name);
        // Each round settles one material, and the offer goes with the last. What remains may be a
        // payment or a condition to skip, and not every feature has both.
        while (player.sees("2 gems"))
        {
            player.tap("2 gems");
            player.tap("OK");
            player.pass(3s);
        }
        if (player.sees("Pay"))
            player.tap("Pay");
        if (player.sees("Skip: "))
        {
            player.tap("Skip: ");
            player.tap("OK");
            player.pass(1s);
        }
        player.pass(30s); // until all is saved
        EXPECT_EQ(player.getFarm()["feature_levels"]["data"][name.c_str()]["level"], level + 1) << name;
        if (name == "cruiser") // has shown its voyages again
        {
            player.back();
            player.pass(1s);
        }
        open(player, feature);
        // Payments belong to one level: the panel for the next one starts from nothing.
        EXPECT_TRUE(player.sees("0 / ")) << name;
        EXPECT_FALSE(player.sees("1 / ")) << name;
        player.back();
        player.pass(1s);
    }
    EXPECT_EQ(findDisagreement(player), "");
}

TEST(FeatureLevelsPlay, RisesByGiftsThoughItsPanelWasNeverOpen)
{
    // The guest centre has its 3202 paid already, so the gifts of 3201 in the box are what it
    // lacks.
    Player player(farmAround(
        R"({"oid": 1, "itemid": 1, "x": 10, "y": 10})",
        R"("level": 9, "experience": 1900, "gifts": {"3201": 2}, "feature_levels": {"data": {"guests": {"level": 0, "paid": {"3202": 3}}, "pet_house": {"level": 3}, "pet_slots": {"level": 3}, "cruiser": {"level": 3}}})"));
    // It is only run at the very end, so the test doesn't touch the controller before the gift
    // does.
    const auto level = [] { return CNpcLevelUpController::sharedInstance()->getLevelupContext()->getCurrentLevel(); };
    player.pass(2s);
    openGiftBox(player, 3201);
    useFirstGift(player);
    player.pass(1s);
    constexpr int target = 2;
    player.tap(target); // the last one: the balloon of the guest centre
    player.pass(2s);
    // The farm is read after this request has been saved, or it might still show the old level.
    player.saved("npcLevelUpgrade");
    EXPECT_EQ(player.getFarm()["feature_levels"]["data"]["guests"]["level"], 1);
    // The running game has to agree with the save.
    EXPECT_EQ(player.ask(level), 1);
}
