/*
 * Plays the picker of friends and the pages of gifts by tapping labels and waiting for texts. The
 * screen shows "Friends: N" and "Chosen: N", so waiting for a count tells when a choice has been
 * taken in. Some steps reach the picker through the menus, while open() shows it straight from the
 * scene for a purpose and a level of close friends.
 */
#include "Engine/Scroll/EditBox.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Players/Neighbours/CNeighborList.h"
#include "Game/Players/SendGifts/CSendGiftTipsLayer.h"
#include "Game/Players/SendGifts/SelectFriendLayer.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/TapNode.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
constexpr int sprinkler = 142;

// Clover's name marks the list as filled, so a test may call this only while Clover is still on
// it.
void open(Player& player, int purpose, int level)
{
    player.ask(
        [](int kind, int closeFriendLevel)
        {
            GameScene::sharedInstance()->showSelectFriendLayerForSpecial(kind, std::to_string(sprinkler).c_str(),
                                                                         closeFriendLevel, 0, 0, true, nullptr);
            return true;
        },
        purpose, level);
    player.waitFor("Clover");
    player.pass(2s);
}
}

TEST(FriendPickerPlay, AsksEachFriendOnceADay)
{
    Player player;
    constexpr int well = 2310;
    player.tapObject(static_cast<int>(player.findObject(well)["oid"].number()));
    player.tap("More");
    player.tap("Friends");
    player.waitFor("Clover");
    player.pass(2s);
    // Clover is left out, because open() below waits for that name and friends already asked today
    // drop off the list.
    for (const char* const friendsName : {"Hazel", "Olive", "Ginger", "Bay", "Ivy"})
        player.tap(friendsName);
    player.waitFor("Chosen: 5");
    player.look("friend-picker-chosen");
    player.tap("Ask");
    player.waitFor("Chosen: 0");
    player.back();

    open(player, kFromTypeWishGift, 0);
    // Hazel was asked from the well, yet is missing here as well: one ask uses up the day for
    // wishes too.
    EXPECT_FALSE(player.sees("Hazel"));
    player.tap("All");
    player.waitFor("Friends: 0");
    player.tap("None");
    player.waitFor("Chosen: 0");
    tapFirst<engine::EditBox>(player); // for names
    // Capitals and a space at the end still find Juniper, and All then chooses just the one friend
    // the search has left.
    player.type("JUN ");
    player.pass(1s);
    EXPECT_FALSE(player.sees("Clover"));
    player.tap("All");
    player.waitFor("Chosen: 1");
    player.tap("Ask");
    player.pass(1s);
    // Only saved data survives a restart, so Juniper's absence shows that the ask was kept.
    player.restart();
    open(player, kFromTypeWishGift, 0);
    EXPECT_FALSE(player.sees("Juniper"));
}

TEST(FriendPickerPlay, SendsAPresentToAllFriends)
{
    Player player;
    player.pass(1s);
    player.tap(HUDTag::menu);
    player.pass(1s);
    player.look("feature-menu");
    player.tap("Gifts");
    player.waitFor("Gifts for friends");
    player.pass(1s);
    player.look("free-gifts");
    // This Send opens the picker; the one after All sends the gifts.
    player.tap("Send");
    player.waitFor("Clover");
    player.pass(2s);
    player.tap("All");
    player.waitFor("Friends: 0");
    player.tap("Send");
    player.waitFor("Your friends will be glad!");
    player.pass(1s);
    const int friends = player.ask([] { return CNeighborList::sharedNeighborList()->getPermanentNeighborsCount(); });
    EXPECT_EQ(player.getFarm()["server"]["sent"]["gifts"].size(), friends);
}

TEST(FriendPickerPlay, OffersSpecialGiftsToCloseFriendsOfTheLevel)
{
    Player player;
    player.pass(1s);
    open(player, kFromTypeSendSpecialGift, 2);
    // Clover is listed but can't be chosen at level 2, and All chooses no more than two.
    player.tap("Clover");
    player.pass(1s);
    EXPECT_TRUE(player.sees("Chosen: 0"));
    player.tap("All");
    player.waitFor("Chosen: 2");
    EXPECT_TRUE(player.sees("Hazel"));
    player.pass(2s);
}

TEST(FriendPickerPlay, ASearchLeavesTheOrderOfCloseFriends)
{
    Player player(R"({"server": {"closeFriends": {"basil": true}}})"); // who hasn't reached the level
    player.pass(1s);
    open(player, kFromTypeSendSpecialGift, 1);
    tapFirst<engine::EditBox>(player); // for names
    player.type("CLO");
    player.pass(1s);
    EXPECT_FALSE(player.sees("Basil"));
    constexpr int cross = 1;
    tapIn<SelectFriendLayer>(player, cross); // beside the field
    // Moss doesn't match CLO, so this name comes back only when the search is cleared.
    player.waitFor("Moss");
    player.tap("All");
    player.waitFor("Friends: 0");
    EXPECT_TRUE(player.sees("Basil"));
}

TEST(FriendPickerPlay, FreeGiftsAreExplainedOnFourPages)
{
    Player player;
    player.pass(1s);
    player.ask(
        []
        {
            GameScene::sharedInstance()->addChild(CSendGiftTipsLayer::create(), 100);
            return true;
        });
    player.pass(1s);
    for (const std::string& page : {"Send a gift", "Ask for what", "Tomorrow you", "With more friends"})
    {
        player.waitFor(page);
        // Dragging 600 to the left turns to the next page; after the fourth there is no further
        // text to wait for.
        player.drag({{900, 300}, {300, 300}});
        player.pass(1s);
    }
    player.look("free-gifts-help");
    player.tap("Close");
    player.pass(1s);
    EXPECT_FALSE(player.sees("With more friends"));
}
