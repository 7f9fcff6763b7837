/*
 * Plays the construction of a building through its panel and compares what the player reads with
 * what the farm has saved. A test starts a Player with some farm values replaced, taps the site by
 * its oid, waits for texts and lets time pass so that windows can open and answers can arrive.
 * Materials reach the site from the barn, as gifts or for gems, and the last one missing ends the
 * construction. Where a test needs the game's own objects, it passes a lambda to player.ask, which
 * hands back the result.
 */
#include "Engine/Menu/Menu.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Goods/Barn/BarnController.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Objects/Construction/IncompleteBuilding.h"
#include "Game/Objects/Construction/IncompleteBuildingCell.h"
#include "Game/Offers/Promotion/LimitPromotionController.h"
#include "Game/Players/Neighbours/CNeighborList.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Session/GameState/ServerSeconds.h"
#include "Game/UI/Panel/FindNode.h"
#include "Game/UI/Widget/IconNode.h"
#include "Tests/Play/Agreement.h"
#include "Tests/Play/FarmAround.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/Purse.h"
#include "Tests/Play/TapNode.h"

#include <gtest/gtest.h>

#include <cstdlib>

using namespace std::chrono_literals;

namespace
{
constexpr int jamKitchen = 2130;
constexpr int brick = 3203;
// Kept as text because it is a key of the saved storage; the one call that wants a number converts
// it with std::atoi.
constexpr const char* wood = "8018";
constexpr int fromBarn = 3; ///< the button beside a material that the barn has
// With these gift counts at zero, nothing in the gift box can fill the site, so a test has to
// bring or pay for what is missing.
constexpr const char* noMaterials = R"({"gifts": {"3201": 0, "3202": 0, "3203": 0}})";
}

// Two nails and a brick are bought, then two pieces of wood come from the barn. The wood goes in
// last, so the OK after it is what completes the building.
TEST(ConstructionPlay, BuildsFromMaterials)
{
    Player player(noMaterials);
    const int site = static_cast<int>(player.findObject(jamKitchen)["oid"].number());
    // Taken before anything is spent, because the wood is checked as a difference and not as a
    // fixed amount.
    const Json before = player.getFarm();
    player.tapObject(site);
    player.waitFor("0 / 2");
    player.pass(1s);
    player.look("construction");
    tapNode(player, [] { return findVisible<IconNode>(findCell<IncompleteBuildingCell>("Nail")); });
    player.waitFor("friends send it");
    player.look("construction-tip");

    // Nail stands here twice because one purchase brings one piece and the site takes two.
    for (const char* const piece : {"Nail", "Nail", "Brick"})
    {
        player.buy(piece);
        player.tap("OK");
        player.pass(3s);
    }

    player.tap(fromBarn);
    player.pass(1s);
    player.look("construction-question");
    player.tap("OK");
    player.pass(1s);
    // The amount is sent as text, hence "2" and not 2. The storage below holds numbers and must
    // have fallen by the same two.
    EXPECT_EQ(player.saved("use_barn_item")["num"], "2");
    EXPECT_EQ(player.getFarm()["storage"][wood].number(), before["storage"][wood].number() - 2);
    const Json built = player.findObject(jamKitchen);
    EXPECT_EQ(built["under_construction"], 0);
    EXPECT_EQ(built["upgrade_level"], 1);
    EXPECT_EQ(built["obtained_materials"].size(), 0u) << "nothing counts for the next level";

    // After a restart the panel can show only what was saved. A finished building no longer asks
    // for material, so the count must be absent.
    player.restart();
    player.tapObject(site);
    player.pass(1s);
    EXPECT_FALSE(player.sees("0 / 2"));
}

// Asks all friends for bricks, lets a day go by and collects the answers from the inbox, which
// starts empty.
TEST(ConstructionPlay, FriendsSendByTheNextDayWhatTheyAreAskedFor)
{
    Player player(R"({"gifts": {"3201": 0, "3202": 0, "3203": 0}, "server": {"inbox": {}}})");
    const int site = static_cast<int>(player.findObject(jamKitchen)["oid"].number());
    player.tapObject(site);
    player.waitFor("0 / 2");
    player.pass(1s);
    player.tap("Friends");
    player.waitFor("Clover");
    player.pass(2s);
    player.tap("All");
    player.tap("Ask");
    // The choice is cleared once the request is out, so this text shows that Ask has gone through.
    player.waitFor("Chosen: 0");
    player.back();
    player.pass(1s);
    EXPECT_TRUE(player.sees("0 / 2")) << "the next material can be asked for";

    player.pass(24h);
    player.restart();
    player.pass(2s);
    player.tap(HUDTag::message);
    player.tap("Gifts");
    // The number of friends comes from the game, so the message and the gift count are compared
    // with the same figure.
    const int friends = player.ask([] { return CNeighborList::sharedNeighborList()->getPermanentNeighborsCount(); });
    player.waitFor(std::to_string(friends) + " × Brick for you");
    player.tap("Thank you!");
    player.pass(1s);
    player.back();
    // The gifts may arrive some time after the tap. Waiting for the first one keeps the exact
    // comparison below from running too early; since the count began at zero, it must then equal
    // the number of friends.
    player.waitFor([] { return CGiftService::instance()->getGiftItemCountById(brick, false) > 0; });
    EXPECT_EQ(player.ask([] { return CGiftService::instance()->getGiftItemCountById(brick, false); }), friends);
    EXPECT_EQ(findDisagreement(player), "");
}

// The wood is given from the barn first, so the gems pay for the nails and the brick alone: 35 at
// the start, less 6, leaves 29.
TEST(ConstructionPlay, FinishesForGems)
{
    Player player(noMaterials);
    const int site = static_cast<int>(player.findObject(jamKitchen)["oid"].number());
    player.tapObject(site);
    player.tap(fromBarn);
    player.tap("OK");
    player.tap("Finish for gems");
    player.pass(1s);
    player.tap("OK");
    player.pass(1s);
    player.saved("finish_invite_object");
    EXPECT_EQ(player.findObject(jamKitchen)["upgrade_level"], 1);
    EXPECT_EQ(player.ask(getGems), 35 - 6);
}

// A price that was shown under an offer must not be charged, nor silently replaced by a higher
// one, when the offer ends before the player agrees. This is tried on the price for finishing and
// on that of a single brick.
TEST(ConstructionPlay, TakesNothingForAPriceThatHasRisen)
{
    const auto offerBrickForOneGem = []
    {
        // The time is read when the lambda runs, so the second use below starts a fresh minute. An
        // offer left from before is cleared first.
        const int now = static_cast<int>(getServerSeconds());
        LimitPromotionController::getInstance()->clear();
        LimitPromotionController::getInstance()->onItemActived(brick, now, now + 60, "rc", 1, 0, 1);
    };
    Player player(noMaterials);
    const int site = static_cast<int>(player.findObject(jamKitchen)["oid"].number());
    const int gems = player.ask(getGems);
    player.ask(offerBrickForOneGem);
    player.tapObject(site);
    player.tap(fromBarn);
    player.tap("OK");
    // The offer makes the total 5 instead of 6. It lasts 60 seconds, so after two minutes the OK
    // meets a price that no longer holds, and the panel has to come back with 6 and leave the gems
    // alone.
    player.tap("Finish for gems: 5");
    player.pass(2min);
    player.tap("OK");
    player.waitFor("Finish for gems: 6");
    EXPECT_EQ(player.ask(getGems), gems);
    player.back();
    player.pass(2s);

    player.ask(offerBrickForOneGem);
    player.tapObject(site);
    player.pass(1s);
    player.buy("Brick");
    // Again the minute runs out between the price shown and the OK, so the purchase must not take
    // even the one gem.
    player.waitFor("Price in gems: 1");
    player.pass(2min);
    player.tap("OK");
    player.pass(1s);
    EXPECT_EQ(player.ask(getGems), gems);
}

// Four different items under construction go through the same panel. They get the oids 1 to 4,
// which lets the loop tap them by number.
TEST(ConstructionPlay, WhateverIsBuiltOpensItsPanelUntilItIsDone)
{
    Player player(
        farmAround(R"({"itemid": 100249, "oid": 1, "x": 4, "y": 4, "under_construction": 1},
                                      {"itemid": 2411, "oid": 2, "x": 26, "y": 24, "under_construction": 1},
                                      {"itemid": 2403, "oid": 3, "x": 26, "y": 34, "under_construction": 1},
                                      {"itemid": 650027, "oid": 4, "x": 4, "y": 34, "under_construction": 1})",
                   R"("reward_points": 500, "gifts": {"3201": 0, "3202": 0, "3203": 0, "3204": 0, "3205": 0})"));
    player.pass(2s);
    player.look("construction-sites");
    for (int site = 1; site <= 4; ++site)
    {
        player.tapObject(site);
        player.tap("Finish for gems");
        player.tap("OK");
        player.pass(4s);
    }
    player.restart();
    player.pass(2s);
    EXPECT_EQ(findDisagreement(player), "");
    // A finished building answers a tap with its own content instead of the construction panel,
    // also after the restart.
    player.tapObject(4);
    player.waitFor("Pick fruit");
}

TEST(ConstructionPlay, AStoryThatWaitsForItBeginsAlsoWhileItsPanelIsClosed)
{
    Player player(R"({"machine_story": {"2130": "105"}})");
    // Nothing has been tapped, so no panel is open while the services put in the wood and the
    // gifts. Story 105, tied to the building by machine_story, must begin all the same.
    player.ask(
        []
        {
            AreaBase* const site = CGameMapHelper::getArea(jamKitchen);
            controllers()->getBarnController()->useBarnItemToMachine(std::atoi(wood), site, nullptr);
            for (const char* const piece : {"3201", "3203"})
                CGiftService::instance()->useGiftToMachine(piece, site, nullptr);
        });
    EXPECT_TRUE(player.ask([] { return CTaskService::instance()->getStory(105) != nullptr; }));
}

TEST(ConstructionPlay, CountsDownToTheEndOfAnEvent)
{
    // The game starts at about 1600000000, which leaves 10000 seconds: 2 hours, 46 minutes and 40
    // seconds. A minute later the text has to begin with 2:45.
    Player player(R"({"activity_construction_panel": {"2130": {
        "start_time": 1, "end_time": 1600010000, "frame_id": "construction_event.png"}}})");
    player.tapObject(static_cast<int>(player.findObject(jamKitchen)["oid"].number()));
    player.waitFor("2:46:");
    player.pass(1s);
    player.look("construction-event");
    player.pass(60s);
    EXPECT_TRUE(player.sees("2:45:"));

    // The question mark has no text to tap, so it is reached by tags: first the menu inside the
    // visible panel, then the button within it.
    tapNode(player,
            []
            {
                constexpr int menu = 0;
                constexpr int questionMark = 3;
                return findNode(findTagged<engine::Menu>(findVisible<IncompleteBuilding>(), menu), {questionMark});
            });
    player.waitFor("before the time is over");
    player.pass(1s);
    player.look("construction-event-help");
}
