/*
 * Plays the chat through the whole game against a MessagingServer that the test itself runs. The
 * server has to exist first, because each player's start-up document names its port. Messages
 * pushed from there are checked on the screen and in the count of stored messages, also across a
 * restart. The second test has the server throw the player out and then connects again through the
 * chat's launcher script.
 */
#include "Framework/Messaging/MessageHub.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Players/Chat/Chat.h"
#include "Game/Players/Chat/ChatSession.h"
#include "Host/MessagingServer.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
constexpr int player = 1001;
constexpr int basil = 2001;
constexpr int ordinary = 55;

int countMessages(Player& player)
{
    return player.ask([] { return ChatSession::getCurrentSession()->getChat(1, basil)->getDataBaseCount(); });
}
}

TEST(ChatPlay, FriendsWriteToThePlayer)
{
    MessagingServer messaging;
    // Sent before the game starts, so this message is already waiting for the player, while the
    // next two arrive over an open line.
    messaging.sendMessage(basil, player, ordinary, "Are you there?");
    Player rosalie(R"({"chat": {"service": "127.0.0.1:)" + std::to_string(messaging.getPort()) + R"("}})");
    rosalie.pass(1s);
    rosalie.waitFor([] { return ChatSession::getCurrentSession()->getChat(1, basil)->getDataBaseCount() == 1; });

    messaging.sendMessage(basil, player, ordinary, "Our corn is ripe. Do you want some?");
    rosalie.waitFor("Basil: Our corn");
    rosalie.look("chat-message");

    // Quotes, markup, a format specifier, a backslash, SQL and bytes that are not valid UTF-8 must
    // pass from the line to the database and the screen as mere text.
    messaging.sendMessage(basil, player, ordinary,
                          "It's \"<b>corn</b>\" day! \xff\xc3 %s \\n '); DROP TABLE p2p_chat_2001; --");
    rosalie.waitFor("Basil: It's");
    EXPECT_EQ(countMessages(rosalie), 3);
    rosalie.restart();
    rosalie.pass(1s);
    // Still 3: the stored messages outlive the restart, and none is stored a second time.
    EXPECT_EQ(countMessages(rosalie), 3);
}

TEST(ChatPlay, WhoWasThrownOutIsBackWithTheNextFarm)
{
    MessagingServer messaging;
    Player rosalie(R"({"chat": {"service": "127.0.0.1:)" + std::to_string(messaging.getPort()) + R"("}})");
    rosalie.waitFor([] { return Zentik::MessageHub::instance()->isReady(); });
    messaging.kickout(player);
    // Without this wait the last one could be met by the old connection, before the kickout has
    // taken effect.
    rosalie.waitFor([] { return !Zentik::MessageHub::instance()->isReady(); });
    rosalie.ask([] { return CLuaHelper::executeGlobalFunction("chat/launcher.lua", "launchChat"); });
    rosalie.waitFor([] { return Zentik::MessageHub::instance()->isReady(); });
}
