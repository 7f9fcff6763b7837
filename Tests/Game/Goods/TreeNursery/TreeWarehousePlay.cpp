/*
 * Plays the tree nursery: trees are stored in it, bear fruit and are collected there, and are
 * taken out again, and its level is raised. The first test takes the trees through these steps in
 * one session with a restart in between, and each step needs the state that the one before it
 * left. The other two start from farm data of their own, to reach a story's count and a new level
 * quickly.
 */
#include "Game/Objects/Popups/MoveRingTags.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Tests/Play/Agreement.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
int findId(Player& player, int itemId)
{
    return static_cast<int>(player.findObject(itemId)["oid"].number());
}
}

TEST(TreeWarehousePlay, TreesLiveInTheNurseryUntilTheyAreTakenOut)
{
    constexpr int nursery = 650000;
    constexpr int appleTree = 48;
    constexpr int orangeTree = 60;
    Player player;
    player.pass(1s);
    const int tree = findId(player, orangeTree);
    // The farm has to hold an apple tree, for back() on an empty list is undefined.
    const int youngTree = findObjects(player.getFarm(), appleTree).back();
    for (const int stored : {youngTree, tree})
    {
        // One tick stores one tree, so each round starts from the nursery's window again.
        player.tapObject(findId(player, nursery));
        player.pass(1s);
        player.tap("Store a tree");
        player.pass(1s);
        player.tapObject(stored);
        player.pass(1s);
        player.look("nursery-storing");
        player.tap(MoveRingTag::tick);
        player.pass(1s);
    }
    EXPECT_EQ(findDisagreement(player), "");

    player.restart();
    // After the restart the game has only what was saved. Stored trees are keyed by their oid,
    // written as text.
    EXPECT_TRUE(player.getFarm()["tree_warehouse"]["trees"][std::to_string(tree).c_str()]);
    player.pass(1s);
    player.tapObject(findId(player, nursery));
    player.pass(1s);
    player.look("nursery-window");
    // Time for the fruits that are collected below.
    player.pass(4min);
    player.tap(nursery); // the window's close button has its number
    player.pass(1s);
    player.look("nursery-bubble");
    player.tapObject(findId(player, nursery));
    player.pass(1s);
    // Two trees are stored, so the button is chosen by the name beside it.
    player.tapBeside("Orange tree", "Collect");
    player.pass(1s);
    EXPECT_EQ(player.saved("treeNurseryCollect")["oid"], tree);
    EXPECT_EQ(player.getFarm()["storage"]["2060"], 1);
    player.tap("More room");
    player.pass(1s);
    player.look("nursery-level");
    player.back();
    player.pass(1s);
    player.tapObject(findId(player, nursery));
    player.pass(1s);
    player.tapBeside("Orange tree", "Take out");
    player.pass(1s);
    player.look("nursery-placing");
    player.tap(MoveRingTag::rotate);
    player.tap(MoveRingTag::tick);
    player.pass(1s);
    EXPECT_EQ(player.saved("treeNurseryMoveOut")["oid"], tree);
    // Taking the tree out has to remove the key that was there after the restart.
    EXPECT_FALSE(player.getFarm()["tree_warehouse"]["trees"][std::to_string(tree).c_str()]);
    EXPECT_EQ(player.findObject(orangeTree)["f"], 1) << "it was turned";
    EXPECT_EQ(findDisagreement(player), "");
}

TEST(TreeWarehousePlay, FruitsFromTheNurseryCountForStories)
{
    // Here it is the oid from the JSON below, ready for tapObject(), and not the item id 650000 as
    // in the other tests.
    constexpr int nursery = 2;
    // Tree 1 is on the map and also listed in "tree_warehouse", which makes it a stored one. Its
    // start_time lies so far back that it can be collected right away.
    Player player(R"({"story_data": {"105": {}}, "tree_warehouse": {"trees": {"1": 1}}, "map": {"map": [
        {"itemid": 48, "oid": 1, "x": 20, "y": 24, "start_time": 1}, {"itemid": 650000, "oid": 2, "x": 43, "y": 12}]}})");
    player.pass(1s);
    player.tapObject(nursery);
    player.tap("Collect");
    player.saved("treeNurseryCollect");
    // The fruit has to count in the running game and, on the next line, in the farm's data as
    // well.
    EXPECT_EQ(player.ask([] { return CTaskService::instance()->getStory(105)->getCollected(1); }), 1);
    EXPECT_EQ(player.getFarm()["story_data"]["105"]["1"], 1);
}

TEST(TreeWarehousePlay, PotsMakeRoomOnceFruitsWereCollected)
{
    constexpr int nursery = 650000;
    constexpr int useButton = 3;
    // Gives both things the new level asks for: fruits collected earlier and the gifts to pay
    // with, which is why the saved type is "use_gift".
    Player player(R"({"gifts": {"9665": 5}, "tree_warehouse": {"collected": 2}})");
    player.pass(1s);
    player.tapObject(findId(player, nursery));
    player.pass(1s);
    player.tap("More room");
    player.pass(1s);
    player.tap(useButton);
    player.pass(1s);
    player.tap("OK");
    player.pass(2s);
    EXPECT_EQ(player.saved("treeWarehouseUpgrade")["type"], "use_gift");
    EXPECT_EQ(player.getFarm()["tree_warehouse"]["level"], 2);
}
