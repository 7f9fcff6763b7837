/*
 * Takes a friendship tree from building site to level 2: it is finished for gems, watered, helped
 * by a friend and given a tonic from the gifts. Each step waits for the text that the one before
 * it brings up, so a step that fails stops the play at its own place.
 */
#include "Tests/Game/Goods/GiftBox/UseGift.h"
#include "Tests/Play/Agreement.h"
#include "Tests/Play/FarmAround.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(CloseFriendTreePlay, IsBuiltAndGrowsWithCare)
{
    constexpr int tree = 1;
    // One friend was there on the day of the play.
    Player player(farmAround(R"({"itemid": 23000, "oid": 1, "x": 30, "y": 24, "under_construction": 1})",
                             R"("gifts": {"23010": 1}, "friend_tree": {"day": 18518, "help": 2})"));
    player.pass(2s);
    player.look("friend-tree-planned");
    player.tapObject(tree);
    player.pass(1s);
    player.look("friend-tree-materials");
    player.tap("Finish for gems");
    player.tap("OK");
    player.saved("finish_invite_object");
    player.pass(3s);
    player.look("friend-tree");

    player.tapObject(tree);
    player.waitFor("0 of 5");
    player.pass(1s);
    player.look("friend-tree-care");
    player.tap("Water");
    player.waitFor("1 of 5");
    player.pass(1s);
    player.tap("Thank them");
    player.waitFor("3 of 5");
    player.pass(1s);
    player.tap("Use");
    player.waitFor("Gifts/");
    player.pass(1s);
    useFirstGift(player);
    player.waitFor("Which tree is it for?");
    player.pass(1s);
    player.look("friend-tree-tonic");
    constexpr int target = 2;
    player.tap(target); // there is only this one
    player.waitFor("Your friendship tree has reached level 2!");
    player.pass(1s);

    // After the restart the tree is shown from what was saved, not from what the screen still
    // held.
    player.restart();
    player.pass(2s);
    player.look("friend-tree-grown");
    player.tapObject(tree);
    // The count runs on across the level: it was 3 before the tonic and is 8 now, so the tonic
    // gave 5.
    player.waitFor("8 of 15");
    EXPECT_EQ(findDisagreement(player), "");
}
