/*
 * Visits the buildings around the farm and checks that each one answers a tap with its own panel,
 * guide or reward. A building is found by its tag, brought near the middle of the screen by moving
 * the camera, and then tapped at the place where it lies on the surface. Objects that stand on the
 * farm itself are tapped by oid instead. The starting JSON puts each building into the state under
 * test, such as a locked lab or a festival one balloon short, and restarts check that the new
 * state was saved.
 */
#include "Engine/Scene/Director.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/USER_PROPERTY_TYPE.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/HUD/HUDTag.h"
#include "Game/HUD/InfoBar/CInfoBarGroup.h"
#include "Game/Objects/OuterMap/AchievementHouse.h"
#include "Game/Objects/OuterMap/TipsBoard.h"
#include "Game/Objects/OuterMap/TipsBoardGuideLayer.h"
#include "Game/Objects/Popups/MoveRingTags.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Tests/Play/Agreement.h"
#include "Tests/Play/FarmAround.h"
#include "Tests/Play/GuideHand.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
// Buildings hang in one of two layers, so the pan and zoom layer is searched first and the map
// layer second. The result is null if neither has the tag, and the helpers below use it without a
// check, so they need a tag that is on the farm.
engine::Node* findBuilding(int tag)
{
    GameScene* const farm = GameScene::sharedInstance();
    engine::Node* const node = farm->getPanZoomLayer()->childByTag(tag);
    return node ? node : farm->getGameMapLayer()->childByTag(tag);
}

/// Brings a building around the farm, by its tag, near the middle of the screen.
void goTo(Player& player, int tag)
{
    player.ask([](int building) { sceneMoveToNode(findBuilding(building), 0.5f, 0.5f, 0, 0.7f); }, tag);
    player.pass(1s);
}

// Turns the building's anchor point into a point on the surface and taps there. A building without
// such a point makes value() throw, so goTo belongs before this. The second at the end lets the
// panel open.
void tapBuilding(Player& player, int tag)
{
    const engine::Point place = player.ask(
        [](int building) { return Hands::toSurface(findBuilding(building)->convertToWorldSpaceAR({})).value(); }, tag);
    player.tap(place.x, place.y);
    player.pass(1s);
}
}

TEST(OuterBuildingsPlay, AchievementsAreCollectedInTheirHouse)
{
    Player player(R"({"mobile_game_config": {"invite_achieve_enable": false}})");
    // Reports three harvested corn without playing the harvest, which is enough to reach the first
    // corn achievement.
    player.ask([] { CTaskService::instance()->signalTaskEvent("collect_product", "2004", 3, ""); });
    goTo(player, AchievementHouseTag);
    player.look("achievement-house");
    EXPECT_TRUE(player.ask([] { return AchievementHouse::sharedInstance()->isBlinking(); }));
    tapBuilding(player, AchievementHouseTag);
    player.waitFor("Corn farmer 1");
    // The house blinks while something waits to be seen, and opening it ends that.
    EXPECT_FALSE(player.ask([] { return AchievementHouse::sharedInstance()->isBlinking(); }));
}

TEST(OuterBuildingsPlay, TheFirstAchievementLeadsToTheHouse)
{
    // The empty achievement list makes this the player's first one, so the same event as in the
    // test before now starts the guide as well.
    Player player(R"({"achievement": [], "mobile_game_config": {"invite_achieve_enable": false}})");
    player.ask([] { CTaskService::instance()->signalTaskEvent("collect_product", "2004", 3, ""); });
    player.pass(2s);
    player.look("achievement-guide");
    player.tap("OK");
    player.pass(3s);
    player.look("achievement-guide-hand");
    // The hand is followed instead of the house being tapped by tag, so the test fails if the hand
    // points elsewhere.
    followHand(player);
    player.waitFor("Corn farmer 1");
}

TEST(OuterBuildingsPlay, LevelsAreRewardedInTheirHouse)
{
    Player player(R"({"level": 8, "level_reward": [8], "server": {"rewarded_level": 8}})");
    goTo(player, kLevelRewardBuilding);
    player.look("level-reward-house");
    tapBuilding(player, kLevelRewardBuilding);
    player.waitFor("For level 8");
    player.pass(1s);
    player.look("level-reward-from-house");
}

TEST(OuterBuildingsPlay, TheSeedHouseOpensWithTheLab)
{
    Player player(farmAround(R"()", R"("skill_system": {"unlocked": 0})"));
    goTo(player, kLabTag);
    tapBuilding(player, kLabTag);
    // The potion's counter joins the info bar once the lab is unlocked, so its presence stands for
    // the unlock.
    const auto countsPotion = [] { return hudOnScreen()->getInfoBarGroup()->isTypeIncluded(kPropertyFluid); };
    EXPECT_TRUE(player.ask(countsPotion));
    player.look("lab-unlocked");

    // The seed house is visited after a restart, so it has to open from the saved unlock of the
    // lab.
    player.restart();
    goTo(player, kRareSeedBuildingTag);
    tapBuilding(player, kRareSeedBuildingTag);
    player.tap("Plant");
    // The cross belongs to the ring around an object that is being placed, so its arrival shows
    // that planting has begun.
    player.waitFor(MoveRingTag::cross);
    player.pass(1s); // the farm's buttons make way
    player.look("seed-house");
}

TEST(OuterBuildingsPlay, TheLabsBarnSellsRareGoodsAndGrows)
{
    constexpr const char* nectar = "7203";
    Player player;
    goTo(player, kLabBarnTag);
    tapBuilding(player, kLabBarnTag);
    player.waitFor("2 in the barn");
    player.look("lab-barn");
    // One of the two goods is sold, which leaves the 1 awaited next. The saved call then has to
    // name the nectar.
    player.tapBeside("Moon nectar", "Sell one");
    player.waitFor("1 in the barn");
    EXPECT_TRUE(player.saved("sterileBoxSell")["sell_list"][nectar]);

    player.tap("More room");
    player.waitFor("room for 30");
    player.pass(1s);
    player.look("lab-barn-grows");
    player.tap("Finish for gems");
    // Spending gems asks for a confirmation, and without it the extension would go on at its
    // normal pace.
    player.tap("OK");
    player.pass(3s);
    player.look("lab-barn-grown");
    EXPECT_EQ(findDisagreement(player), "");
    player.restart();
    goTo(player, kLabBarnTag);
    player.look("lab-barn-next-day");
    tapBuilding(player, kLabBarnTag);
    // The room for 30 was bought before the restart, so seeing it here shows that the larger barn
    // was saved.
    player.waitFor("4 of 30");
}

TEST(OuterBuildingsPlay, BoardPetsWheelAndWorkshopAnswerTaps)
{
    Player player(
        farmAround(R"({"itemid": 34000, "oid": 1, "x": 14, "y": 15},
                                      {"itemid": 610000, "oid": 2, "x": 30, "y": 24},
                                      {"itemid": 32000, "oid": 3, "x": 14, "y": 28})",
                   R"("pet_team": {"running": {"1": 1}}, "clientInfo": {"setting_pet_new_match_opend": "0"})"));
    // Shows the guide only if it is still needed. It is called once before the board is opened and
    // once after, and the two answers must differ.
    const auto showBoardGuide = [] { TipsBoardGuideLayer::createTipsBoardGuideLayerIfNeed(); };
    const auto isGuideShown = [] { return GameScene::sharedInstance()->hasLayer("TipsBoardGuideLayer"); };
    player.ask(showBoardGuide);
    EXPECT_TRUE(player.ask(isGuideShown));
    player.pass(2s);
    player.look("tips-board-guide");
    tapBuilding(player, TipsBoard::mapTag);
    // Waits for the layer by name, since the guide in front takes part in this tap and the board's
    // own panel follows.
    player.waitFor([] { return GameScene::sharedInstance()->hasLayer("BuildingAreaTipsLayer"); });
    player.pass(1s);
    player.look("tips-board");
    player.back();
    player.pass(1s);
    player.ask(showBoardGuide);
    EXPECT_FALSE(player.ask(isGuideShown)) << "the player knows the board";

    // The first tap opens the house of the pets, the second one its panel.
    goTo(player, kPetTeamBuilding);
    player.look("pet-house-closed");
    tapBuilding(player, kPetTeamBuilding);
    EXPECT_FALSE(player.sees("Team of pets"));
    player.look("pet-house-open");
    tapBuilding(player, kPetTeamBuilding);
    player.waitFor("Team of pets");
    player.pass(3s); // what they have found flies away
    player.look("pet-team");
    EXPECT_EQ(player.saved("petHandleOrder")["job"], 1) << "it sets out again by itself";
    player.tap("Pets");
    player.waitFor("Rex, level 1");
    player.back();

    // The counter goes up before each tap, so the panels belong to objects 1, 2 and 3 in this
    // order: wheel, basket, soap. Changing the order here means changing the oids above too.
    for (int building = 0; const char* const panel : {"Turn the wheel!", "Basket", "Soap"})
    {
        player.pass(6s);
        // The camera still stands at the house of the pets in the first round, so it returns to
        // the middle of the map, where the three objects can be reached.
        player.ask([] { GameUtil::gameSceneMoveToMapCenter(); });
        player.pass(1s);
        player.tapObject(++building);
        player.waitFor(panel);
        player.back();
    }
}

TEST(OuterBuildingsPlay, AStoveStandsOnTheFarmAndAnswersTaps)
{
    Player player(farmAround(R"({"itemid": 650007, "oid": 1, "x": 25, "y": 25})"));
    player.pass(2s);
    player.tapObject(1);
    player.waitFor("Cook");
    player.look("stove");
}

TEST(OuterBuildingsPlay, TheHouseOfEventsOpensWithThem)
{
    // The default farm has no event running, so the house answers with a notice instead of a
    // panel.
    Player player;
    goTo(player, kActivityBuildingTag);
    player.look("activity-house");
    tapBuilding(player, kActivityBuildingTag);
    player.waitFor("This begins soon.");
    player.tap("OK");
}

TEST(OuterBuildingsPlay, AFestivalTradesWhatTurnsUpAtHarvests)
{
    // Nine balloons are already found and the plant's chance is 1.0, so a single harvest surely
    // brings the tenth. The crop's start time lies far enough back for it to be cut at once.
    Player player(farmAround(R"({"itemid": 4, "oid": 2, "x": 20, "y": 24, "start_time": -999})",
                             R"("more_activities": {"festival": {"start_time": 5, "end_time": 4102358400, "found": 9}},
        "collect_machine": {"790000": {"collect_chance": [{"plant": {"0": 1.0}}]}})"));
    player.pass(2s);
    // The first tap on the crop brings out the sickle, and the second one cuts.
    player.tapObject(2);
    player.pass(1s);
    player.tapObject(2); // with the sickle
    player.pass(500ms);
    player.look("festival-balloon");
    player.saved("limitActivityAddDropMaterial");
    player.pass(3s);
    player.tap(400, 500); // puts the sickle away
    goTo(player, kActivityBuildingTag);
    player.pass(2s);
    player.look("festival-house");
    tapBuilding(player, kActivityBuildingTag);
    player.waitFor("10 of 10 balloons");
    player.pass(1s);
    player.look("festival");
    player.tap("Take");
    // The trade costs all ten: 10 less 10 leaves 0.
    player.waitFor("0 of 10 balloons");
    player.pass(2s);
    player.saved("tradeBalloons");
    EXPECT_EQ(findDisagreement(player), "");
}

TEST(OuterBuildingsPlay, TheLighthouseShowsWhatLiesFarAway)
{
    Player player;
    player.pass(1s);
    player.tap(HUDTag::menu);
    player.tap("Lookout");
    player.waitFor("The sea");
    player.pass(1s);
    player.look("lighthouse");
    // Each name is the entry in the lookout's list, and each tag is the building that the camera
    // should reach from it.
    const struct
    {
        const char* name;
        int tag;
    } places[] = {{"The sea", kFishingWharfTag}, {"The island", kShipTag}, {"Skill lab", kLabTag}};
    for (const auto& [name, tag] : places)
    {
        // The list is opened anew in each round, straight through its script, because looking at a
        // place leads away from it.
        player.ask([]
                   { CLuaHelper::executeGlobalFunction("lighthouse/controller.lua", "LightHouseController_openUI"); });
        player.pass(1s);
        player.tapBeside(name, "Look");
        player.pass(2s);
        const engine::Point place = player.ask(
            [](int building) { return Hands::toSurface(findBuilding(building)->convertToWorldSpaceAR({})).value(); },
            tag);
        // The building may lie up to 200 points from the middle, so x from 440 to 840 and y from
        // 160 to 560 count as found.
        EXPECT_NEAR(place.x, 640, 200) << name;
        EXPECT_NEAR(place.y, 360, 200) << name;
    }
}
