#include "Engine/Scroll/EditBox.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Players/SendGifts/CSendGiftTipsLayer.h"
#include "Game/Players/SendGifts/SelectFriendLayer.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/TapNode.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
constexpr int sprinkler = 142;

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
    player.look("friend-picker");
    player.tap("Basil");
    player.waitFor("Chosen: 1");
    player.look("friend-picker-chosen");
    player.tap("Ask");
    player.waitFor("Chosen: 0");
    player.look("friend-picker-sent");
    player.back();

    open(player, kFromTypeWishGift, 0);
    EXPECT_FALSE(player.sees("Basil"));
    player.tap("All");
    player.waitFor("Chosen: 3");
    player.tap("None");
    player.waitFor("Friends: 3");
    tapFirst<engine::EditBox>(player); // for names
    player.type("JUN ");
    player.pass(1s);
    EXPECT_FALSE(player.sees("Clover"));
    player.look("friend-picker-search");
    player.tap("All");
    player.waitFor("Chosen: 1");
    player.tap("Ask");
    player.pass(1s);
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
    player.tap("Send");
    player.waitFor("Clover");
    player.pass(2s);
    player.tap("All");
    player.waitFor("Chosen: 4");
    player.tap("Send");
    player.waitFor("Your friends will be glad!");
    player.pass(1s);
    const Json sent = player.getFarm()["server"]["sent"]["gifts"];
    EXPECT_TRUE(sent[3]) << "four farmers have got something";
    EXPECT_FALSE(sent[4]);
}

TEST(FriendPickerPlay, OffersSpecialGiftsToCloseFriendsOfTheLevel)
{
    Player player;
    player.pass(1s);
    open(player, kFromTypeSendSpecialGift, 5);
    player.tap("Clover");
    player.pass(0.5s);
    player.look("friend-picker-special");
    player.tap("All");
    player.pass(1s);
    EXPECT_TRUE(player.sees("Chosen: 0"));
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
    player.look("friend-picker-special-search");
    constexpr int cross = 1;
    tapIn<SelectFriendLayer>(player, cross); // beside the field
    player.waitFor("Basil");
    player.tap("All");
    player.waitFor("Chosen: 1");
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
        player.look("free-gifts-" + page.substr(0, 4));
        player.drag({{900, 300}, {300, 300}});
        player.pass(1s);
    }
    player.tap("Close");
    player.pass(1s);
    EXPECT_FALSE(player.sees("With more friends"));
}
