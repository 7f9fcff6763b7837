/*
 * Goes through the inbox tab by tab: requests, gifts, messages and news. Taps go by the visible
 * words, so each tab or entry has to be on the screen before its buttons can be found.
 */
#include "Game/HUD/HUDTag.h"
#include "Game/Message/MessageWindowParts.h"
#include "Tests/Play/Player.h"

using namespace std::chrono_literals;

TEST(InboxPlay, AnswersFriendsAndTheGame)
{
    Player player;
    player.pass(2s);
    player.tap(HUDTag::message);
    player.waitFor("Tansy");
    player.look("inbox-requests");
    player.tap("Accept");
    player.pass(1s);
    // The same word again, now for the next request; the second in between lets the list change.
    player.tap("Accept");
    player.pass(2s);
    player.look("inbox-requests-2");

    player.tap("Gifts");
    player.waitFor("Gifts for you");
    player.look("inbox-gifts");
    player.tap("Accept");
    player.pass(1s);
    player.look("inbox-gifts-2");

    player.tap("Messages");
    player.tap("The fair is near");
    player.pass(2s);
    player.look("inbox-notice");
    player.tap("Basil");
    player.look("inbox-like");
    player.tap("Two questions");
    player.look("inbox-survey");
    player.tap("Welcome!");
    player.look("inbox-message");
    player.tap("Take it");
    player.pass(1s);
    player.look("inbox-message-taken");
    // Taking the gift has to be saved under the id of its message.
    EXPECT_EQ(player.saved("addSystemMesageGift")["id"], "welcome");
    player.tap("News");
    player.look("inbox-news");
}
