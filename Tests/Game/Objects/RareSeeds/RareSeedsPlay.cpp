/*
 * Plays rare seeds from planting through care to harvest, at home and on a friend's farm. The
 * tests mostly tap and drag as a player does, and use ask to run code inside the game where that
 * is shorter: to start a planting, open the seed building or move the camera. Results come from
 * three sides, namely the message saved for an action, the farm's data, and the game's own objects
 * and events. Counts of potion, nectar and friendship build up within a test, so leaving out a
 * step changes the numbers after it.
 */
#include "Engine/Base/Signal.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/LabBarn/RareSeedBuilding.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Objects/Popups/MoveRingTags.h"
#include "Game/Objects/RareSeeds/RareSeedsPlant.h"
#include "Game/Objects/RareSeeds/RareSeedsTakeCareUI.h"
#include "Game/Session/Application/GameApplication.h"
#include "Tests/Game/Players/Visit/Visit.h"
#include "Tests/Play/Agreement.h"
#include "Tests/Play/FarmAround.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/TapNode.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
// The plant's item id; moonNectar is what its harvest adds to the sterile box.
constexpr int moonflower = 5203;
constexpr const char* moonNectar = "7203";

int numberOf(const Json& object)
{
    return static_cast<int>(object["oid"].number());
}

/// Hears what the stories hear.
struct Stories : engine::has_slots
{
    // Events with other actions add 0, as all that the signal sends arrives here.
    void onEvent(const QMEvent& event) { harvested += event.action == "rareSeedsCollect" ? event.count : 0; }

    int harvested = 0;
};
}

TEST(RareSeedsPlay, GrowsWithCareAndGivesItsFruit)
{
    constexpr auto stage = 31s;
    // There is room for a plot beside the tulips.
    Player player(
        farmAround(R"({"oid": 1, "itemid": 2401, "x": 24, "y": 24})", R"("rare_seeds": {"seeds": {"5203": 1}})"));
    // Read before planting, as the default stock of nectar isn't set here.
    const int64_t before = player.getFarm()["sterile_box"]["data"]["items"][moonNectar].number();
    player.pass(1s);
    player.ask([](int seed)
               { return CLuaHelper::executeGlobalFunction("rare_seeds/controller.lua", "plantRareSeed", {seed}); },
               moonflower);
    player.pass(1s);
    player.tap(MoveRingTag::tick);
    player.pass(1s);
    EXPECT_EQ(player.saved("plantRareSeeds")["itemid"], moonflower);
    const int plant = numberOf(player.findObject(moonflower));

    // Between two of its four stages it needs potion twice.
    const auto water = [&player, plant]
    {
        player.tapObject(plant);
        player.pass(1s);
        player.tap(RareSeedsTakeCareUI::potTag);
        player.pass(1s);
        player.look("rare-seed-panel");
        player.tap(RareSeedsTakeCareUI::potTag);
        player.pass(2s);
    };
    player.pass(stage);
    player.look("rare-seed-thirsty");
    water();
    player.look("rare-seed-grown");
    // The first round leads from stage 0 to 1. The second and third lead to 2 and 3, with the
    // restart between them.
    EXPECT_EQ(player.saved("updateRareSeedsStage")["stage"], 1);
    player.pass(stage);
    water();

    // The next day it is as it was left.
    player.restart();
    player.pass(stage);
    water();
    EXPECT_EQ(player.saved("updateRareSeedsStage")["stage"], 3);
    // What is left of the potion: three rounds of two take 6 from 12, the amount that the next
    // test counts from too.
    EXPECT_EQ(player.getFarm()["rare_seeds"]["fluid"].number(), 6);
    player.pass(stage);
    player.look("rare-seed-ripe");
    // The first tap brings up the sickle and the second one harvests.
    player.tapObject(plant);
    player.pass(1s);
    player.look("rare-seed-sickle");
    player.tapObject(plant);
    player.pass(4s);
    EXPECT_EQ(player.saved("rareSeedsCollect")["oid"], plant);
    EXPECT_EQ(player.getFarm()["sterile_box"]["data"]["items"][moonNectar].number(), before + 1);
    // An object that isn't on the farm comes back empty, which counts as false.
    EXPECT_FALSE(player.findObject(moonflower));
}

TEST(RareSeedsPlay, OnePotWatersAllThatItIsDraggedOver)
{
    constexpr int crop = 1;
    constexpr int tree = 2;
    // Both plants lack one potion of two: the first has had one itself, and the second has a
    // friend's help in its place.
    Player player(farmAround(R"({"itemid": 5203, "oid": 1, "x": 22, "y": 26, "start_time": -100},
                                      {"itemid": 5204, "oid": 2, "x": 30, "y": 22, "start_time": -100})",
                             R"("rare_seeds": {"plants": {"1": {"stage": 1, "fluid": 1},
                                                "2": {"stage": 2, "fluid": 0, "helps": [{"uid": "1002", "time": 5}]}}})"));
    player.pass(3s);
    player.look("rare-plants");
    player.tapObject(crop);
    player.pass(1s);
    player.look("rare-plants-panel");
    // One stroke from the pot over both plants. The panel was opened for the first alone, so the
    // second shows that the drag reaches further.
    player.drag({waitForPlace(player, RareSeedsTakeCareUI::potTag), player.getPlace(crop), player.getPlace(tree)});
    player.pass(3s);
    player.look("rare-plants-watered");
    const Json rareSeeds = player.getFarm()["rare_seeds"];
    EXPECT_EQ(rareSeeds["plants"]["1"]["stage"], 2);
    EXPECT_EQ(rareSeeds["plants"]["2"]["stage"], 3);
    // One potion for each plant leaves 10. Without the friend's help counted, the tree would need
    // two.
    EXPECT_EQ(rareSeeds["fluid"], 12 - 1 - 1) << "a friend has helped the tree";
}

TEST(RareSeedsPlay, WhatTheLabBarnCannotTakeStaysOnTheField)
{
    Player player(farmAround(
        R"({"itemid": 5203, "oid": 1, "x": 22, "y": 26, "start_time": -100},
                                      {"itemid": 5203, "oid": 2, "x": 22, "y": 30, "start_time": -100},
                                      {"itemid": 5203, "oid": 3, "x": 22, "y": 34, "start_time": -100},
                                      {"itemid": 5203, "oid": 4, "x": 22, "y": 38, "start_time": -100})",
        R"("rare_seeds": {"plants": {"1": {"stage": 3}, "2": {"stage": 3}, "3": {"stage": 3}, "4": {"stage": 3}}},
                      "sterile_box": {"data": {"items": {"7203": 18, "7204": 0}}})"));
    // Static, so that the lambdas, which capture nothing, can reach it, and so that it is still
    // there after the test for the signal it is connected to.
    static Stories stories;
    // Connected before the first harvest, or that one would be missing from the count.
    player.ask([] { getApp()->getEventCenter()->sigGameEvent.connect(&stories, &Stories::onEvent); });
    player.pass(3s);
    player.tapObject(1);
    player.pass(1s);
    player.tapObject(1);
    player.pass(4s);
    // Nectar stands at 19 after the first plant. The second fills the barn to 20, so the stroke
    // finds no room for the third and fourth.
    player.drag({player.getPlace(2), player.getPlace(3), player.getPlace(4)});
    EXPECT_TRUE(player.sees("The lab barn is full."));
    player.look("rare-harvest-lab-barn-full");
    player.pass(4s);
    // The stories must hear only of the two that were taken, not of those the stroke merely
    // touched.
    EXPECT_EQ(player.ask([] { return stories.harvested; }), 2);
    EXPECT_EQ(player.getFarm()["sterile_box"]["data"]["items"][moonNectar], 20);
    EXPECT_EQ(findObjects(player.getFarm(), moonflower), (std::vector{3, 4}));
    EXPECT_EQ(findDisagreement(player), "");
}

TEST(RareSeedsPlay, TheSeedBuildingHandsOutASeedEachTime)
{
    // So early on, the game fetches nothing that the farm doesn't show yet.
    Player player(farmAround(R"()", R"("level": 5, "experience": 600, "rare_seeds": {"seeds": {"5203": 1}})"));
    player.pass(1s);
    // The planting is called off with the cross each time, so the second round shows that the
    // building and its list still work afterwards.
    for (int i = 0; i < 2; ++i)
    {
        player.ask(
            []
            {
                engine::Node* const land = GameScene::sharedInstance()->getPanZoomLayer();
                dynamic_cast<RareSeedBuilding*>(land->childByTag(kRareSeedBuildingTag))->openUI();
            });
        player.waitFor("Star mango");
        player.look("rare-seeds");
        player.tapBeside("Star mango", "Plant");
        player.tap(MoveRingTag::cross);
        player.pass(1s);
    }
}

TEST(RareSeedsPlay, APowderedPlotHidesASeed)
{
    constexpr int plot = 1;
    Player player(
        farmAround(R"({"itemid": 4, "oid": 1, "x": 12, "y": 24, "start_time": -600, "frugal_powder_level": 1})"));
    const int64_t before = player.getFarm()["rare_seeds"]["seeds"]["5203"].number();
    player.pass(1s);
    player.tapObject(plot);
    player.pass(1s);
    // The stroke begins and ends on the same plot, so nothing else is harvested.
    player.drag({player.getPlace(plot), player.getPlace(plot)});
    player.saved("collect_product");
    EXPECT_EQ(player.getFarm()["rare_seeds"]["seeds"]["5203"].number(), before + 1);
}

TEST(RareSeedsPlay, AFriendsPlantsAreHelpedUntilTheDaysLimit)
{
    const auto findSign = []
    {
        // Looks at whichever farm is on screen, here the friend's. It gives the id of the first
        // rare plant that carries the sign for care, or 0 if none does.
        for (AreaBase* const object : mapOnScreen()->getObjects())
            if (dynamic_cast<RareSeedsPlant*>(object) && object->childByTag(RareSeedsPlant::takeCareTag))
                return object->getObjectId();
        return 0;
    };
    Player player;
    player.pass(2s);
    visit(player, "clover");
    player.look("rare-friend");
    // Taps the first sign found, so the test needs no ids of the friend's plants.
    tapFirst<engine::MenuItem, RareSeedsTakeCareUI>(player);
    player.pass(4s);
    player.look("rare-friend-helped");
    player.tap(HUDTag::backHomeItem);
    player.waitForFarm();
    player.pass(2s);

    // What was helped today has no sign, and with the second one the limit is reached.
    visit(player, "clover");
    tapFirst<engine::MenuItem, RareSeedsTakeCareUI>(player);
    player.pass(2s);
    EXPECT_EQ(player.ask(findSign), 0);
    const Json server = player.getFarm()["server"];
    // One point for each help, the first visit's and the second's.
    EXPECT_EQ(server["friendship"]["clover"], 2);
}

TEST(RareSeedsPlay, AFriendsSeedHouseTakesPotionUntilTheDaysLimit)
{
    Player player;
    player.pass(2s);
    visit(player, "clover");
    player.ask(
        []
        {
            engine::Node* const land = GameScene::sharedInstance()->getPanZoomLayer();
            // Brings the seed building to the middle of the screen, where its bubble can be
            // tapped.
            sceneMoveToNode(land->childByTag(kRareSeedBuildingTag), 0.5f, 0.5f, 0, 0.7f);
        });
    player.pass(1s);
    player.look("rare-friend-house");
    tapFirst<engine::MenuItem, RareSeedBuilding>(player); // the bubble
    // Time for the first potion to be taken before the bubble is tapped again.
    player.pass(2.4s);
    tapFirst<engine::MenuItem, RareSeedBuilding>(player); // the bubble
    player.saved("helpRareSeedHouse");
    player.pass(2s);
    player.tap(HUDTag::backHomeItem);
    player.waitForFarm();
    // Compared only once the player's own farm is back on screen.
    EXPECT_EQ(findDisagreement(player), "");
    // Both potions were given in one visit, and each counts for the friendship.
    EXPECT_EQ(player.getFarm()["server"]["friendship"]["clover"], 2);
}
