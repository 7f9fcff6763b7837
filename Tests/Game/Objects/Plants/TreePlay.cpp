/*
 * Plays trees that bear fruit or give wood: harvest, watering, a friend's help, felling, and how
 * trees and their tools lie on the screen. Tests that count stock read the farm before and after
 * and compare the two, so they don't depend on what the default farm holds. Tests about the screen
 * ask the running game for nodes and touches, on farms with one or two objects whose ids they set
 * themselves.
 */
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Map/AreaBaseManager.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Plants/NewFertilizeUI.h"
#include "Game/Objects/Plants/Plant.h"
#include "Game/Objects/Popups/AreaBaseStatusUI.h"
#include "Game/Objects/Popups/BubbleAboveArea.h"
#include "Game/UI/Widget/Pieces.h"
#include "Tests/Game/Farm/Island/GoToIsland.h"
#include "Tests/Play/Agreement.h"
#include "Tests/Play/FarmAround.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
constexpr int appleTree = 48;
constexpr const char* applesInBarn = "2048";
constexpr int spruce = 8017;
constexpr const char* woodInBarn = "8018";

/// The first object of a kind, in the order in which they stand on the farm.
Json findObject(const Json& farm, int item, int skipped = 0)
{
    const Json objects = farm["map"]["map"];
    // The loop ends at the first index without an object. skipped goes down only at objects of the
    // right kind, as && stops before it at others: with 1, the first match turns it to 0 and the
    // second is returned.
    for (int i = 0; const Json object = objects[i]; ++i)
        if (object["itemid"] == item && skipped-- == 0)
            return object;
    return {};
}

int numberOf(const Json& object)
{
    return static_cast<int>(object["oid"].number());
}
}

TEST(TreePlay, GivesItsFruitAndGrowsAgain)
{
    Player player;
    player.pass(1s);
    const Json before = player.getFarm();
    // The default farm has to hold two of these trees, the first ripe and the second still
    // growing.
    const int ripe = numberOf(findObject(before, appleTree));
    const int growing = numberOf(findObject(before, appleTree, 1));

    player.tapObject(ripe);
    // Short, so that the picture catches the harvest under way; the count in the barn is read only
    // after 2 more seconds.
    player.pass(200ms);
    player.look("tree-harvest");
    EXPECT_EQ(player.saved("collect_product")["items"][0]["oid"], ripe);
    player.pass(2s);
    EXPECT_EQ(player.getFarm()["storage"][applesInBarn].number(), before["storage"][applesInBarn].number() + 1);

    player.tapObject(growing);
    player.pass(1s);
    player.look("tree-panel");
    // Fetches the farm anew at each call, so the same question can be put before and after the
    // watering.
    const auto startTime = [&player](int item, int skipped)
    { return findObject(player.getFarm(), item, skipped)["start_time"].number(); };
    const int64_t start = startTime(appleTree, 1);
    player.tap("15"); // watering cans
    player.pass(600ms);
    EXPECT_EQ(player.saved("water_tree")["objects"][0]["tree_oid"], growing);
    // Watering makes the tree older by moving its start back: 90 / 4 is 22.5, which becomes 23
    // whole seconds.
    EXPECT_EQ(startTime(appleTree, 1), start - 23) << "a quarter of 90 seconds";
}

TEST(TreePlay, AFriendsHelpEndsWithTheHarvest)
{
    Player player(farmAround(R"({"oid": 1, "itemid": 48, "x": 24, "y": 24, "start_time": 1599990000,
        "friend_fert_time": 1, "friend_fert_name": "clover", "friend_fertilize_info": "+10%"})"));
    const auto showsHelper = []
    {
        auto* const tree = static_cast<Plant*>(AreaBaseManager::sharedInstance(0)->getAreaBaseWithoutCreating(1));
        // Either sign is enough for true, so the false expected after the harvest means that both
        // the bubble and the time in the record are gone.
        return tree->getBubble()->getBubbleBackGround() || tree->m_areaData->getFriendFertilizerTime() > 0;
    };
    player.pass(1s);
    EXPECT_TRUE(player.ask(showsHelper));
    player.tapObject(1);
    player.saved("collect_product");
    player.pass(2s);
    player.look("tree-helped-harvested");
    EXPECT_FALSE(player.ask(showsHelper));
}

TEST(TreePlay, HidesThePlotBehindItOnlyWhenItHasGrown)
{
    Player player(farmAround(R"({"oid": 1, "itemid": 1, "x": 24, "y": 24},
                                      {"oid": 2, "itemid": 48, "x": 29, "y": 27, "start_time": 1600000000})"));
    const auto findTouched = []
    {
        // The plot's own origin, turned into a point on the screen. Both touches use it, so only
        // the tree's growth can change the answer.
        const engine::Point middle =
            AreaBaseManager::sharedInstance(0)->getAreaBaseWithoutCreating(1)->convertToWorldSpace({});
        return mapOnScreen()->getTouchedAreaBase(middle.x, middle.y, "", false)->getObjectId();
    };
    EXPECT_EQ(player.ask(findTouched), 1);
    // The full growth of this kind of tree, the 90 seconds from which a quarter is taken in the
    // watering test.
    player.pass(90s);
    EXPECT_EQ(player.ask(findTouched), 2);
}

TEST(TreePlay, IsCutForItsWood)
{
    Player player;
    const Json before = player.getFarm();
    const int tree = numberOf(findObject(before, spruce));
    player.pass(1s);
    player.drag({{500, 300}, {500, 380}});
    player.pass(1s);
    player.tapObject(tree);
    player.pass(1s);
    player.look("wood-panel");
    player.tap("5"); // saws
    player.pass(300ms);
    player.look("wood-cut");
    EXPECT_EQ(player.saved("collect_product")["items"][0]["saw"], 1);
    EXPECT_EQ(player.getFarm()["storage"][woodInBarn].number(), before["storage"][woodInBarn].number() + 1);
    player.pass(1s);
    // The farm's data was checked above; this reads the game's own record of the tree, which has
    // to count the cut as well.
    const auto countUses = [](int id) { return GlobalData::instance()->getAreaData(id)->getTimesUsed(); };
    EXPECT_EQ(player.ask(countUses, tree), 1);
    player.look("wood-after");
}

TEST(TreePlay, ItsWoodCountsOnceWhenThePlayerLeavesAtOnce)
{
    Player player;
    player.pass(1s);
    player.drag({{500, 300}, {500, 380}});
    player.pass(1s);
    player.tapObject(numberOf(findObject(player.getFarm(), spruce)));
    player.pass(1s);
    player.tap("5"); // saws
    // No time passes between the saw and the departure, so the cut is still under way. Wood
    // counted twice, or not at all, would show as a disagreement on the island or back home.
    goToIsland(player);
    EXPECT_EQ(findDisagreement(player), "");
    goHome(player);
    EXPECT_EQ(findDisagreement(player), "");
}

TEST(TreePlay, ItsToolsStayInSightBesideTheScreensEdges)
{
    Player player(farmAround(R"({"oid": 1, "itemid": 48, "x": 24, "y": 24})"));
    player.pass(2s);
    player.tapObject(1); // its fruit
    // The first tap only takes the fruit. The tree must be growing again before a tap opens its
    // panel.
    player.pass(3s);
    // The tree is placed close to the left edge and then close to the right, as shares of the
    // screen's width.
    for (const float edge : {0.04f, 0.91f})
    {
        player.ask([](float x) { sceneMoveToNode(CGameMapHelper::findMapObjectByItemId(appleTree), x, 0.5f, 0.5f, 0); },
                   edge);
        player.pass(2s);
        player.tapObject(1);
        player.pass(1s);
        player.look(edge < 0.5f ? "tree-panel-left" : "tree-panel-right");
        const auto cornerAt = [](float part)
        {
            // The panel has to be open when this runs. A part of 0 gives the left corner of the
            // tools and 1 the right one, as x on the screen.
            const engine::Node* const tools = AreaBaseStatusUI::getOpen()->getTools();
            return tools->convertToWorldSpace({part * tools->getContentSize().width, 0}).x;
        };
        EXPECT_GE(player.ask(cornerAt, 0.f), -1);
        EXPECT_LE(player.ask(cornerAt, 1.f), player.ask([] { return getWindow().width; }) + 1);
        // Closes the panel, so that the second round also starts with a tap that opens it.
        player.back();
        player.pass(1s);
    }
}
