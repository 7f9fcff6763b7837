/*
 * Drives ChatSession, its chats and the MessageHub against a messaging server on localhost, with
 * Anna and Ben taking turns on one hub. enter() connects, authorizes and hooks Lua listeners to
 * the session; these write notes, which hears() waits for while it runs frames. read() turns a
 * stored conversation into one string, and leave() ends the sessions and the connection so that
 * the other player can enter. Some tests need no line and hand messages straight to the session or
 * the chat. The history lies in a folder that both players share within a test and that is emptied
 * before the next.
 */
#include "Game/Players/Chat/ChatSession.h"

#include "Engine/Scene/Director.h"
#include "Framework/Messaging/MessageEntry.h"
#include "Framework/Messaging/MessageHub.h"
#include "Framework/Messaging/Notifications.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Players/Chat/Chat.h"
#include "Host/MessagingServer.h"
#include "Library/Debugging/Logging.h"
#include "Tests/Support/ActionQueue.h"
#include "Tests/Support/Scripts.h"

#include <gmock/gmock.h>

#include <chrono>
#include <thread>

using namespace Zentik;
using engine::Ref;

namespace
{
constexpr int64_t anna = 107;
constexpr int64_t ben = 108;

/// The game of one player after the other, on the real line to a messaging server.
class ChatSessionTest : public ActionQueue
{
protected:
    ChatSessionTest()
    {
        // The folder is emptied before the cache root is set, so no test reads a history that an
        // earlier one has stored.
        std::filesystem::remove_all(folder);
        services->getDefaultLogger()->setCacheRootPath(folder.c_str());
    }
    ~ChatSessionTest() override
    {
        // Sessions, hub and switches are singletons and would carry over into the next test. This
        // body runs before the members are destroyed, so the server is still there while the line
        // is closed.
        leave();
        setSwitches("{}");
    }

    /// As the server has them.
    static void setSwitches(std::string document)
    {
        CJSONReader reader;
        // A failed ASSERT leaves only the function it stands in, so the calling test goes on; the
        // same holds for those in enter().
        ASSERT_TRUE(reader.parse(document.data(), document.size()));
        ServerStoredData::instance()->parseData(reader.getRootDataObject());
    }

    static void runFrame()
    {
        // A frame counts as 16 ms of game time but sleeps for just 1 ms, which gives the real
        // connection time to deliver. The pool is drained each frame, so autoreleased objects do
        // not last from one frame to the next.
        engine::Director::instance()->updateScene(0.016f);
        engine::AutoreleasePool::drain();
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    template <class F> static bool comesTrue(F condition)
    {
        // The limit is real time, not game time. The condition is checked before the first frame,
        // so one that already holds costs none; after that it is evaluated once per frame, and a
        // condition that takes things away as it looks has to collect them itself.
        const auto end = std::chrono::steady_clock::now() + std::chrono::minutes(2);
        while (!condition())
        {
            if (std::chrono::steady_clock::now() > end)
                return false;
            runFrame();
        }
        return true;
    }

    /// The player starts the game, and the chat's scripts come to life.
    void enter(int64_t player)
    {
        MessageHub& hub = *MessageHub::instance();
        ASSERT_TRUE(hub.connect("localhost", server.getPort(), player, "token", 1));
        ASSERT_TRUE(comesTrue([&] { return hub.getConnectionState() == ConnectionState_Connected; }));
        // Connected is not yet ready: the hub becomes ready after authorize(), which is why there
        // are two waits.
        hub.authorize();
        ASSERT_TRUE(comesTrue([&] { return hub.isReady(); }));
        // Leaves the session in the Lua global that read(), say() and the tests' own scripts use.
        // The listeners write notes such as "sent 1 0 one" (type, result, text), "got 1 four"
        // (type, text) and "missed 1 107 3" (type, sender, count).
        Scripts::run("session = ChatSession:getSession(" + std::to_string(player) + ") session:open() " + R"(
            session.onMessageSentLua:connect(function(type, result, message)
                note('sent', type, result, message:getMessage()) end)
            session.onMessageReceivedLua:connect(function(type, message) note('got', type, message:getMessage()) end)
            session.onGotOfflineMessages:connect(function(type, xid, count) note('missed', type, xid, count) end))");
    }
    /// The player ends the game.
    static void leave()
    {
        // The sessions go before the connection does, and the frame afterwards drains what both
        // calls have autoreleased.
        ChatSession::removeAllSessions();
        MessageHub::instance()->disconnect();
        runFrame();
    }
    bool hears(const std::string& notes)
    {
        std::string heard;
        // Notes may come in over several frames, so they are added up before the search. Those
        // that arrive together with the wanted one are used up as well, and a later hears() will
        // not find them.
        const bool isHeard = comesTrue([&] { return (heard += scripts.takeNotes()).find(notes) != std::string::npos; });
        EXPECT_TRUE(isHeard) << heard;
        return isHeard;
    }

    /// The whole conversation as the chat window would show it, the latest first.
    std::string read(int type, int64_t xid)
    {
        // Earlier notes are thrown away so that the result holds nothing but the conversation. The
        // callback has to run within the script call, since no frame passes before the notes are
        // taken. Each message becomes "sender text state;", as in "108 hi 3;".
        scripts.takeNotes();
        Scripts::run("local page = Array:create() session:getChat(" + std::to_string(type) + ", " +
                     std::to_string(xid) +
                     R"():getHistoryMessages(function(type, xid, found)
                         for i = 0, found:count() - 1 do
                             local message = found:objectAtIndex(i)
                             note(message:getFromId(), message:getMessage(), message:getMessageState())
                         end
                     end, page, 1000, 0))");
        return scripts.takeNotes();
    }
    static void say(const std::string& text)
    {
        // The receiver is whichever of the two is not logged in. The text is pasted into a quoted
        // Lua string, so it must contain no single quote or backslash.
        Scripts::run("session:getChat(ChatType_P2P, " +
                     std::to_string(MessageHub::instance()->getUserId() == anna ? ben : anna) + "):sendMessage('" +
                     text + "')");
    }

    // Declared before the scripts and the server, so it is destroyed after them and can still take
    // what they autorelease on the way out.
    engine::AutoreleasePool pool;
    const Scripts scripts{*services->getLuaService()};
    MessagingServer server;
    const std::string folder = engine::Files::getWritablePath() + "chat-test";
};
}

TEST_F(ChatSessionTest, TwoPlayersMissNothing)
{
    enter(anna);
    for (const char* const text : {"one", "two", "three"})
    {
        say(text);
        EXPECT_TRUE(hears(std::string("sent 1 0 ") + text));
    }
    leave();

    enter(ben);
    // These are no longer missed, but stand before the others in what the server answers.
    server.sendMessage(anna, ben, 55, "four");
    EXPECT_TRUE(hears("got 1 four"));
    say("hi");
    EXPECT_TRUE(hears("sent 1 0 hi"));
    Scripts::run("session:checkOfflineMessage()");
    // Ben's missed messages count as 3 although "four" is in the answer too, because that one was
    // kept when it came in live.
    EXPECT_TRUE(hears("missed 1 107 3"));
    // The three missed messages were stored after "hi", yet stand below it: the order follows the
    // time of sending, not of storing. State 3 marks Ben's own sent message, 0 those he received.
    const std::string conversation = "108 hi 3;107 four 0;107 three 0;107 two 0;107 one 0;";
    EXPECT_EQ(read(1, anna), conversation);
    leave();

    enter(ben);
    EXPECT_EQ(read(1, anna), conversation) << "after a restart";
    Scripts::run("session:checkOfflineMessage()");
    leave();

    enter(anna);
    Scripts::run("session:checkOfflineMessage()");
    EXPECT_TRUE(hears("missed 1 108 1"));
    // Times are seconds, and what was missed comes first in its own.
    std::string found = read(1, ben);
    // The place of Ben's answer among messages of the same second is not fixed, so it is cut out,
    // all 9 characters of "108 hi 0;", and the rest is compared in order.
    const size_t answer = found.find("108 hi 0;");
    ASSERT_NE(answer, found.npos) << found;
    found.erase(answer, 9);
    EXPECT_EQ(found, "107 three 3;107 two 3;107 one 3;");
}

TEST_F(ChatSessionTest, FetchesAgainWhatABrokenLineHasHeldBack)
{
    enter(anna);
    say("one");
    EXPECT_TRUE(hears("sent 1 0 one"));
    leave();

    enter(ben);
    // The server takes the request but does not answer it, so the line can be cut while the fetch
    // is still open.
    server.ignore("get_history_msg");
    Scripts::run("session:checkOfflineMessage()");
    std::string calls;
    ASSERT_TRUE(comesTrue(
        [&]
        {
            // takeCalls() hands over what has come in since the last time, so the calls are
            // gathered until the request shows up. Cutting earlier would test a request that was
            // never sent.
            for (const std::string& call : server.takeCalls())
                calls += call;
            return calls.find("get_history_msg") != std::string::npos;
        }));
    MessageHub& hub = *MessageHub::instance();
    server.cut();
    // The loss has to be noticed first, or the next wait could be met by the old connection. The
    // hub then connects again without a connect() from here, but still needs authorize().
    ASSERT_TRUE(comesTrue([&] { return !hub.isReady(); }));
    server.answer();
    ASSERT_TRUE(comesTrue([&] { return hub.getConnectionState() == ConnectionState_Connected; }));
    hub.authorize();
    ASSERT_TRUE(comesTrue([&] { return hub.isReady(); }));
    // This one stands before the missed one in what the server answers.
    server.sendMessage(anna, ben, ChatMessageOrdinary, R"({"type":3})");
    EXPECT_TRUE(hears(R"({"type":3})"));
    Scripts::run("session:checkOfflineMessage()"); // The service has told of the message before.
    EXPECT_TRUE(hears("missed 1 107 1"));
    // The message {"type":3} was announced to the scripts but is not kept, so the history holds
    // just the one that was fetched at the second try.
    EXPECT_EQ(read(1, anna), "107 one 0;");
}

TEST_F(ChatSessionTest, FetchesAllThatWasMissedWhateverBecomesOfOtherMessages)
{
    enter(anna);
    say("missed");
    EXPECT_TRUE(hears("sent 1 0 missed"));
    leave();

    enter(ben);
    // Runs after the listener from enter(), so the notes still show the text as sent. The change
    // reaches the history, where "rude" is read back as "****".
    Scripts::run(R"(session.onMessageReceivedLua:connect(function(type, message)
        last = message:getMessageId()
        message:setMessage('****')
    end))");
    for (const char* const text : {"rude", "to be deleted"})
    {
        server.sendMessage(anna, ben, ChatMessageOrdinary, text);
        EXPECT_TRUE(hears(std::string("got 1 ") + text));
    }
    // The variable last holds the id of the latest message, "to be deleted". A kept, a deleted and
    // an unkept message now follow the missed one, and none of them may hide it from the fetch or
    // come back with it.
    Scripts::run("chat = session:getChat(ChatType_P2P, 107) chat:deleteMsg(last) chat:sendPushMsg('not kept')");
    Scripts::run("session:checkOfflineMessage()");
    EXPECT_TRUE(hears("missed 1 107 1"));
    EXPECT_EQ(read(1, anna), "107 **** 0;107 missed 0;");
}

TEST_F(ChatSessionTest, KeepsWhatCouldNotBeSent)
{
    enter(anna);
    server.ignore("send_msg");
    say("hello?");
    // State 1 means that the server's answer is still awaited. Once the line is cut, the listener
    // gets result -1 and the state turns to 2, but the message stays in the history.
    EXPECT_EQ(read(1, ben), "107 hello? 1;");
    server.cut();
    EXPECT_TRUE(hears("sent 1 -1 hello?"));
    EXPECT_EQ(read(1, ben), "107 hello? 2;");
}

TEST_F(ChatSessionTest, RoutesWhatIsPushed)
{
    // The session is opened without enter(), so there is no connection and no listener; the unread
    // count below depends on that.
    Scripts::run("session = ChatSession:getSession(107)");
    ChatSession& session = *ChatSession::getSession(anna);
    session.open();
    session.block(66);
    // Builds a message by hand and calls onReceived() directly, which takes the same way into the
    // session without a server.
    const auto push = [](int64_t from, int type, const char* text)
    {
        PushMessage push;
        const auto message = Ref<MessageEntry>::adopt(new MessageEntry);
        message->setXId(from);
        message->setFromId(from);
        message->setMessageType(static_cast<uint8_t>(type));
        message->setMessage(text);
        push.setMessage(message);
        push.onReceived();
    };
    // A message of type 55 belongs to the chat with its sender, unless its text is {"type":2}:
    // then it goes to chat type 2 under the player's own id, 107. Type 62 goes to chat type 2
    // under the sender's id. The remaining rows name the chat where a message would turn up if it
    // were wrongly kept.
    const struct
    {
        int64_t from;
        int type;
        const char* text;
        int chatType; ///< of the chat that keeps it
        int64_t xid;
        bool isKept;
    } cases[] = {
        {ben, 55, "hello", 1, ben, true},
        {ben, 55, R"({"type":2})", 2, anna, true},
        {ben, 55, R"({"type":3})", 1, ben, false},
        {ben, 62, "of a group", 2, ben, true},
        {ben, 101, "of a group, for the scripts", 2, ben, false},
        {ben, 49, "too low", 1, ben, false},
        {2, 55, "nobody", 1, 2, false},
        {66, 55, "blocked", 1, 66, false},
    };
    for (const auto& c : cases)
    {
        Chat* const chat = session.getChat(c.chatType, c.xid);
        const int before = chat->getDataBaseCount();
        push(c.from, c.type, c.text);
        // Several rows share a chat, so the growth is compared, not the total; isKept counts as 1
        // or 0.
        EXPECT_EQ(chat->getDataBaseCount() - before, c.isKept) << c.text;
    }
    // Asking also resets the count, so the second call gives 0.
    EXPECT_EQ(session.getChat(1, ben)->checkUnreadMessageCount(), 1) << "no script listens";
    EXPECT_EQ(session.getChat(1, ben)->checkUnreadMessageCount(), 0);

    // The switch holds back type 55 but not type 62: Ben's first chat stays at 1, while the second
    // grows from 1 to 2.
    setSwitches(R"({"chat_switch_block_all": "1"})");
    push(ben, 55, "unwanted");
    push(ben, 62, "wanted");
    EXPECT_EQ(session.getChat(1, ben)->getDataBaseCount(), 1);
    EXPECT_EQ(session.getChat(2, ben)->getDataBaseCount(), 2);
}

TEST_F(ChatSessionTest, ScriptsMayEndTheChatThatCallsThem)
{
    enter(anna);
    // The listener removes the chat and its session while both are still delivering the message to
    // it, so the calling code must keep alive what it touches afterwards. pcall catches an error
    // from using the removed chat, and either outcome is accepted.
    Scripts::run(R"(
        session.onMessageReceivedLua:connect(function(type, message)
            local chat = session:getChat(type, message:getXId())
            session:removeChat(type, message:getXId())
            ChatSession:removeAllSessions()
            note('removed', tostring(pcall(function() chat:sendMessage('x') end)))
        end))");
    server.sendMessage(ben, anna, 55, "bye");
    EXPECT_TRUE(hears("removed"));
    EXPECT_EQ(ChatSession::getCurrentSession(), nullptr);
    // read() needs a new session in the global. That it finds "bye" shows that the message was
    // stored although the session ended during its delivery.
    Scripts::run("session = ChatSession:getSession(107)");
    EXPECT_EQ(read(1, ben), "108 bye 0;");
}

TEST_F(ChatSessionTest, WithoutAHistoryTheLatestStayInMemory)
{
    // With the folder gone after the cache root was set, the messages have no place on disk.
    std::filesystem::remove_all(folder);
    ChatSession& session = *ChatSession::getSession(anna);
    Chat& chat = *session.getChat(ChatType_P2P, ben);
    for (int i = 0; i < 150; ++i)
    {
        const auto message = Ref<MessageEntry>::adopt(new MessageEntry);
        chat.receiveMessage(message);
    }
    const auto page = Ref<engine::Array>::adopt(new engine::Array);
    chat.getHistoryMessages(0, page, 1000, 0);
    // Of the 150 messages memory holds the latest 100.
    EXPECT_EQ(page->count(), 100);
    // The page is not emptied between calls: skipping 90 of the 100 leaves 10, which are added to
    // the 100 already there.
    chat.getHistoryMessages(0, page, 1000, 90);
    EXPECT_EQ(page->count(), 110);
}
