/*
 * Plays the inbox as a player uses it, by tapping what is on the screen, and compares the game's
 * gift counts with those the server holds. Requests, gifts, wishes, notices and a survey are
 * answered in one long run. The other tests disturb this: list entries out of reach, two fingers
 * at once, a second inbox on top, a reload and a server that fails. Accepted gifts may reach the
 * server later than the tap, so the counts are compared after closing or reloading.
 */
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Players/Inbox/MessageLayer.h"
#include "Game/Players/Inbox/MessageWindowParts.h"
#include "Game/Session/Application/CDeepLinkHandler.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/TapNode.h"

using namespace std::chrono_literals;

namespace
{
constexpr int giftOfCoins = 2801;
constexpr int nail = 3201;
constexpr int plank = 3202;
constexpr int brick = 3203;
constexpr int closeButton = 114;
constexpr int helpButton = 115;

int countGifts(Player& player, int itemId)
{
    // The game's own count. countOnServer() gives the other side, and the two may differ until the
    // game has saved.
    return player.ask([](int id) { return CGiftService::instance()->getGiftItemCountById(id, false); }, itemId);
}

int64_t countOnServer(Player& player, int itemId)
{
    return player.getFarm()["gifts"][std::to_string(itemId).c_str()].number();
}

void openInbox(Player& player)
{
    player.pass(2s);
    player.tap(HUDTag::message);
}

void tapTwo(Player& player, const std::string& first, const std::string& second)
{
    // Both places are found before either is touched, so the two taps reach the game together and
    // the first cannot change the screen before the second.
    player.ask([](const engine::Point& a, const engine::Point& b) { return Hands::get().tapTwo(a, b), 0; },
               waitForPlace(player, first), waitForPlace(player, second));
}

/// The last one in the list, which is Clover's.
void acceptGiftOfCoins(Player& player)
{
    openInbox(player);
    player.tap("Gifts");
    player.waitFor("2 × Nail for you");
    // Scrolls the list up by 150 so that its last entry can be tapped.
    player.drag({{600, 600}, {600, 450}});
    player.pass(1s);
    player.tap("Thank you!");
}
}

TEST(InboxPlay, AnswersFriendsAndTheGame)
{
    Player player;
    const int planks = countGifts(player, plank);
    openInbox(player);
    player.waitFor("Tansy");
    player.look("inbox-requests");
    player.tap(helpButton);
    player.pass(1s);
    player.look("inbox-help");
    player.tap("OK");
    player.pass(1s);
    for (int i = 0; i < 6; ++i)
    {
        player.tap("Accept");
        // Gives the list time to close the gap, so that the next tap meets a new request.
        player.pass(1s);
    }
    player.waitFor("Find friends");
    player.look("inbox-no-requests");
    EXPECT_EQ(player.saved("answerFamilyInvite")["id"], 12);

    player.tap("Gifts");
    player.waitFor("Gifts for you");
    player.look("inbox-gifts");
    player.tap("Accept all");
    // Backing out leaves the gifts where they were: the loop below accepts three of them one by
    // one.
    player.back();
    player.pass(1s);
    for (int i = 0; i < 3; ++i)
    {
        constexpr int accept = 11;
        tapIn<MessageLayer>(player, accept); // from the garden, the mine and the game itself
        player.pass(1s);
    }
    player.tap("Thank you!");
    player.pass(1s);
    player.drag({{600, 600}, {600, 250}});
    player.pass(1s);
    player.look("inbox-wishes");
    player.tap("Show more");
    player.waitFor("Juniper");
    player.tap("Send");
    player.pass(1s);
    // "Send" answers Juniper's wish, which came into reach with "Show more", so the gift sent is
    // the brick.
    EXPECT_EQ(player.saved("sendgift")["giftid"], brick);
    const Json sent = player.getFarm()["server"]["sent"]["gifts"];
    EXPECT_TRUE(sent[0]) << "who wished for a brick";
    EXPECT_FALSE(sent[1]) << "who was thanked can still have a present today";

    player.tap("Messages");
    player.tap("The fair is near");
    player.pass(2s);
    player.look("inbox-notice");
    player.tap("Basil");
    player.tap("Two questions");
    player.pass(1s);
    player.look("inbox-survey");
    player.tap("Answer");
    player.waitFor("What do you like best?");
    player.pass(1s);
    player.look("inbox-question");
    player.tapBeside("Carrot", "This one");
    player.waitFor("What do you lack most?");
    player.pass(1s);
    player.tapBeside("Plank", "This one");
    player.waitFor("Thank you for your answers!");
    openInbox(player);
    player.tap("Messages");
    player.tap("Two questions");
    player.pass(1s);
    player.tap("Welcome!");
    player.pass(3s); // until the thanks have gone
    player.look("inbox-message");
    player.tap("Take it");
    player.pass(1s);
    EXPECT_EQ(player.saved("addSystemMesageGift")["id"], "welcome");
    player.tap("News");
    player.look("inbox-news");
    // Closing the inbox makes the game save, and the two seconds let the request finish before
    // both sides are compared.
    player.tap(closeButton);
    player.pass(2s);
    EXPECT_EQ(countGifts(player, plank), planks + 2);
    for (const int item : {nail, plank, brick, giftOfCoins})
        EXPECT_EQ(countGifts(player, item), countOnServer(player, item)) << item;
}

TEST(InboxPlay, WishesThatTheServerStillHoldsStayInReachUntilAllAreAccepted)
{
    // Two tests start with these 700 points, and in both "Accept all" takes effect at once. In
    // AnswersFriendsAndTheGame the player backs out of it.
    Player player(R"({"vip": {"data": {"point": 700}}, "server": {"inbox": {
        "gifts": [{"itemid": 3201, "uid": "basil", "username": "Basil", "request_id": "gift-1"}],
        "wishes": [{"itemid": 3202, "uid": "basil", "username": "Basil", "request_id": "wish-1"},
                   {"itemid": 3201, "uid": "clover", "username": "Clover", "request_id": "wish-2"},
                   {"itemid": 3203, "uid": "juniper", "username": "Juniper", "request_id": "wish-3"}]}}})");
    openInbox(player);
    player.tap("Gifts");
    // Answers the wishes of Basil and Clover. Juniper's is still behind "Show more".
    for (int i = 0; i < 2; ++i)
    {
        player.tap("Send");
        player.pass(1s);
    }
    // Changing tabs and coming back must not lose the third wish, nor the button that leads to it.
    player.tap("Messages");
    player.tap("Gifts");
    player.waitFor("Show more");
    player.tap("Show more");
    player.waitFor("Juniper");

    // Takes Basil's gift and also answers Juniper's wish, which makes three gifts sent.
    player.tap("Accept all");
    player.waitFor("No gifts today");
    player.tap(closeButton);
    player.pass(2s);
    EXPECT_EQ(player.getFarm()["server"]["sent"]["gifts"].size(), 3u) << "Juniper's wish is answered, too";
    // After a restart the list comes from the server, so this shows that nothing was merely hidden
    // on the screen.
    player.restart();
    openInbox(player);
    player.tap("Gifts");
    player.waitFor("No gifts today");
}

TEST(InboxPlay, TwoFingersAnswerAMessageOnce)
{
    Player player(R"({"vip": {"data": {"point": 700}}, "server": {"inbox": {
        "mine_data": [{"itemid": 3202, "snsid": "basil", "time": 1600000000}],
        "wishes": [{"itemid": 3201, "uid": "clover", "username": "Clover", "request_id": "wish-1"}]}}})");
    const int planks = countGifts(player, plank);
    openInbox(player);
    player.tap("Gifts");
    // One finger answers the wish while the other leaves the tab. Afterwards the wish has to be
    // gone and the gift from the mine still there.
    tapTwo(player, "Send", "Requests");
    player.pass(1s);
    player.tap("Gifts");
    player.waitFor("Thank you!");
    EXPECT_FALSE(player.sees("Send"));

    // Either tap alone would accept the plank; together they may credit it just once, in the game
    // and on the server.
    tapTwo(player, "Accept all", "Thank you!");
    player.waitFor("No gifts today");
    EXPECT_EQ(countGifts(player, plank), planks + 1);
    EXPECT_EQ(countOnServer(player, plank), planks + 1);
}

TEST(InboxPlay, ALinkOpensASecondInboxAndLeavesTheFirstWhole)
{
    Player player;
    openInbox(player);
    player.waitFor("Tansy");
    player.ask([] { CDeepLinkHandler::showInbox(9, 1); }); // there is no such tab
    player.pass(2s);
    player.waitFor("Tansy");
    player.tapBeside("Tansy", "Accept");
    player.pass(1s);
    // Closes the second inbox. The first, which has been open beneath it, must have dropped the
    // request that was answered above and still switch tabs.
    player.back();
    player.pass(1s);
    EXPECT_FALSE(player.sees("Tansy")) << "who was answered in the other one";
    player.tap("Gifts");
    player.waitFor("2 × Nail for you");
}

TEST(InboxPlay, AnAcceptedGiftIsThePlayersThoughTheGameReloads)
{
    Player player;
    const int before = countGifts(player, giftOfCoins);
    acceptGiftOfCoins(player);
    // The inbox is still open here, so the gift must be saved without the closing that other tests
    // rely on. Ten minutes away are enough for the farm to load anew.
    player.leave(10min);
    player.waitForFarm();
    player.pass(1s);
    EXPECT_EQ(countGifts(player, giftOfCoins), before + 1);
    EXPECT_EQ(countOnServer(player, giftOfCoins), before + 1);
}

TEST(InboxPlay, AGiftIsCreditedOnceThoughItsRequestFails)
{
    Player player;
    const int before = countGifts(player, giftOfCoins);
    acceptGiftOfCoins(player);
    // The server goes away between accepting and closing, so the request that fails is the
    // saveState sent on closing. The log entry has to be announced before the tap that causes it.
    player.setServer(Player::Server::Away);
    player.expectInLog("type=saveState");
    player.tap(closeButton);
    player.waitFor("Try again");
    // While the request has failed, the gift is not yet counted.
    EXPECT_EQ(countGifts(player, giftOfCoins), before);

    player.setServer(Player::Server::Well);
    player.tap("Try again");
    player.waitForFarm();
    player.waitFor([] { return CGiftService::instance()->getGiftItemCountById(giftOfCoins, false) > 0; });
    player.waitFor("It lies in your gift box");
    // One more, not two: neither the failed attempt nor the second one may add the gift again.
    EXPECT_EQ(countGifts(player, giftOfCoins), before + 1);
    EXPECT_EQ(countOnServer(player, giftOfCoins), before + 1);
}
