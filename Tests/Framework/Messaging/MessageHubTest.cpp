/*
 * Runs the message hub against a messaging server within the test program and compares what the
 * game hears with what the server was asked. The client works beside the main thread, while
 * results reach the game as runFrame updates the scene, so tests wait with comesTrue, which keeps
 * running frames. Game writes down deliveries and states, and answers each new connection by
 * signing in; the fixture's connect waits until that is through. MessagingServer can ignore,
 * refuse, delay or cut, which brings about the failures under test. The hub is a shared instance,
 * so the fixture disconnects it after each test.
 */
#include "Framework/Messaging/MessageHub.h"

#include "Engine/Scene/Director.h"
#include "Engine/Script/LuaEngine.h"
#include "Engine/Script/LuaStack.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Messaging/ChatMessages.h"
#include "Framework/Messaging/ContactMessages.h"
#include "Framework/Messaging/MessageEntry.h"
#include "Framework/Messaging/Notifications.h"
#include "Framework/Messaging/Rtm/Client.h"
#include "Framework/Messaging/Rtm/IPushCallback.h"
#include "Framework/Messaging/SessionMessages.h"
#include "Host/MessagingServer.h"
#include "Tests/Support/Services.h"

#include <gmock/gmock.h>

#include <chrono>
#include <future>
#include <thread>

using namespace Zentik;
using engine::Ref;
using testing::AnyOf;
using testing::Contains;
using testing::ElementsAre;
using testing::Not;
using testing::StartsWith;

namespace
{
constexpr int64_t me = 7;
constexpr int64_t friendOfMine = 8;

void runFrame()
{
    // Delivers what the hub has gathered, before the drain frees what was autoreleased.
    engine::Director::instance()->updateScene(0.016f);
    engine::AutoreleasePool::drain();
    std::this_thread::sleep_for(std::chrono::milliseconds(1));
}

template <class F> bool comesTrue(F condition, int milliseconds = 60'000)
{
    const auto end = std::chrono::steady_clock::now() + std::chrono::milliseconds(milliseconds);
    // The condition is asked before the first frame, so one that already holds runs no frame at
    // all. A condition that never holds makes this a plain wait.
    while (!condition())
    {
        if (std::chrono::steady_clock::now() > end)
            return false;
        runFrame();
    }
    return true;
}

/// What a connection that is cut looks like depends on what was on its way.
bool isLoss(int state)
{
    return state == ConnectionState_Closed || state == ConnectionState_Broken;
}
const auto lost = AnyOf(ConnectionState_Closed, ConnectionState_Broken);

/// Hears everything that the hub delivers, and signs in whenever it is connected.
class Game : public engine::has_slots
{
public:
    Game()
    {
        // These signals are static and belong to the message classes, so pushes arrive here
        // whoever caused them. Answers to a single request are connected in prepare.
        PushMessage::onReceivedCallback.connect(this, &Game::onPush);
        PushGroupMessage::onReceivedCallback.connect(this, &Game::onGroupPush);
        PushBroadcastMessage::onReceivedCallback.connect(this, &Game::onBroadcast);
        UserStatusChanged::onReceivedCallback.connect(this, &Game::onStatus);
        ConnectionStateChanged::onReceivedCallback.connect(this, &Game::onState);
    }

    template <class T> void onAnswer(T* message)
    {
        // T names the request, which gives lines such as "SendMessage failed".
        add(std::string(T::scriptName) + (message->isSuccess() ? " done" : " failed"));
    }

    bool heard(const std::string& line)
    {
        // Found lines stay in the list, so a test has to clear it before it waits for the same
        // line a second time.
        return comesTrue([&] { return std::find(lines.begin(), lines.end(), line) != lines.end(); });
    }

    std::vector<std::string> lines;
    std::vector<int> states;

private:
    void add(const std::string& line) { lines.push_back(line); }
    void add(const char* kind, MessageEntry* message)
    {
        // Kind, conversation, sender, type and text: a group message reads "group 100 8 61
        // bread?", with the group's number as the conversation.
        add(std::string(kind) + " " + std::to_string(message->getXId()) + " " + std::to_string(message->getFromId()) +
            " " + std::to_string(message->getMessageType()) + " " + message->getMessage());
    }
    void onPush(PushMessage* push) { add("player", push->getMessage()); }
    void onGroupPush(PushGroupMessage* push) { add("group", push->getMessage()); }
    void onBroadcast(PushBroadcastMessage* push) { add("all", push->getMessage()); }
    void onStatus(UserStatusChanged* change)
    {
        const auto* const status = static_cast<UserStatus*>(change->getNewStatus()->first());
        add(std::to_string(status->m_lUserId) + (status->m_bOnline ? " came" : " left"));
    }
    void onState(ConnectionStateChanged* change)
    {
        states.push_back(change->getCurrentState());
        // Reconnections pass here too, so the sign-in is repeated without help from the test.
        if (change->getCurrentState() == ConnectionState_Connected)
            MessageHub::instance()->authorize();
    }
};

class MessageHubTest : public testing::Test
{
protected:
    ~MessageHubTest() override
    {
        // Requests still open fail now, and the frame lets the game hear of it while it is alive.
        // The members are destroyed only after this body.
        hub.disconnect();
        runFrame();
    }

    void connect(int64_t user = me)
    {
        EXPECT_TRUE(hub.connect("localhost", server.getPort(), user, "token", 1));
        EXPECT_TRUE(comesTrue([&] { return hub.isReady(); }));
        runFrame();
    }

    /// The server may hear of some only after the game.
    std::vector<std::string> takeCalls(size_t count)
    {
        std::vector<std::string> calls;
        const auto take = [&]
        {
            // Calls gather over several frames, and more than asked for may come back. After a
            // timeout the list is short, and the caller's comparison fails.
            for (std::string& call : server.takeCalls())
                calls.push_back(std::move(call));
            return calls.size() >= count;
        };
        comesTrue(take);
        return calls;
    }

    /// Waits until the client has heard all that the gate said so far. No frame runs meanwhile.
    void letClientHear()
    {
        std::promise<void> heard;
        // Answers come in the order of the calls, so the answer to this one arrives behind
        // everything sent earlier. It goes past the hub, whose news waits for the next runFrame.
        hub.getClient()->join_group([&](rtm::ClientReceiveState&&) { heard.set_value(); }, 100);
        heard.get_future().wait();
    }

    template <class T> T* prepare(T* message)
    {
        message->onReceivedCallback.connect(&game, &Game::onAnswer<T>);
        return message;
    }
    void say(const std::string& text)
    {
        auto* const message = prepare(new SendMessage);
        message->setMessage(MessageEntry::create());
        message->getMessage()->setXId(friendOfMine);
        message->getMessage()->setMessageId(42);
        message->getMessage()->setMessageType(55);
        message->getMessage()->setMessage(text);
        message->send();
    }

    Services services;
    MessagingServer server;
    MessageHub& hub = *MessageHub::instance();
    Game game;
};
}

TEST_F(MessageHubTest, SendsOneMessageAfterTheOtherAndReportsWhatWasLost)
{
    say("one");
    say("two");
    say("three");
    // The three messages wait in the hub until it is connected. The first then stays without an
    // answer, which holds back the two behind it.
    server.ignore("send_msg");
    connect();
    EXPECT_THAT(game.states, ElementsAre(ConnectionState_Connected, ConnectionState_Authorized));
    // A message that doesn't wait its turn shows that the others do.
    auto* const values = prepare(new AddVariable);
    values->getMap()->addEntry("name", "Rosa");
    values->send();
    EXPECT_TRUE(game.heard("AddVariable done"));
    EXPECT_THAT(takeCalls(4),
                ElementsAre(StartsWith("which(rtmGated, TCP, 1.0)"), "auth(1, 7, token, 1.10, k1=v1, k2=v2)",
                            "send_msg(8, 42, 55, one)", "add_variable(name=Rosa)"));

    game.lines.clear();
    // The server answers again from here on. "one" was already sent and fails with the connection;
    // "two" and "three" were not, so they go out over the next one.
    server.answer();
    server.cut();
    EXPECT_TRUE(comesTrue([&] { return game.lines.size() == 3; }));
    EXPECT_THAT(game.lines, ElementsAre("SendMessage failed", "SendMessage done", "SendMessage done"));
    EXPECT_THAT(game.states, ElementsAre(ConnectionState_Connected, ConnectionState_Authorized, lost,
                                         ConnectionState_Connected, ConnectionState_Authorized));
    EXPECT_THAT(takeCalls(4), ElementsAre(StartsWith("which"), StartsWith("auth"), "send_msg(8, 42, 55, two)",
                                          "send_msg(8, 42, 55, three)"));

    server.ignore("send_msg");
    say("four");
    say("five");
    game.lines.clear();
    // One message is on its way and one still waits. Both fail, and the game has heard of it by
    // the end of the next frame.
    hub.disconnect();
    EXPECT_STREQ(hub.getConnectionStateStr(), "ConnectionState_Unknown");
    runFrame();
    EXPECT_THAT(game.lines, ElementsAre("SendMessage failed", "SendMessage failed"));
}

TEST_F(MessageHubTest, BringsNewsToTheGame)
{
    // Sent before the player signs in, so it is the one message that CheckOfflineMessage finds
    // later.
    server.sendMessage(friendOfMine, me, 55, "while you were away");
    connect();
    server.takeCalls();
    server.sendMessage(friendOfMine, me, 130, "hello");
    EXPECT_TRUE(game.heard("player 8 8 130 hello"));
    prepare(new CreateGroup("bakers", 100))->send();
    EXPECT_TRUE(game.heard("CreateGroup done"));
    server.sendGroupMessage(friendOfMine, 100, 61, "bread?");
    server.sendBroadcast(3, 51, "fair!");
    EXPECT_TRUE(game.heard("group 100 8 61 bread?"));
    EXPECT_TRUE(game.heard("all 3 3 51 fair!"));
    EXPECT_THAT(takeCalls(4),
                ElementsAre("push_msg", "create_group(100, bakers)", "push_group_msg", "push_broadcast_msg"));

    auto* const offline = new CheckOfflineMessage;
    // Without this the message could be gone by the time its list is read, since waiting for the
    // answer drains the pool.
    const Ref<CheckOfflineMessage> keptOffline(offline);
    prepare(offline)->send();
    EXPECT_TRUE(game.heard("CheckOfflineMessage done"));
    ASSERT_EQ(offline->getList()->count(), 1);
    const auto* const missed = static_cast<MessageView*>(offline->getList()->first());
    EXPECT_EQ(missed->fromXid, friendOfMine);
    EXPECT_EQ(missed->msgNum, 1);

    auto* const history = new GetHistoryMessage;
    const Ref<GetHistoryMessage> keptHistory(history);
    history->getMessageView()->msgViewType = missed->msgViewType;
    history->getMessageView()->fromXid = missed->fromXid;
    // In a missed view this counts the messages; in a request it is the most to fetch. Ten are
    // allowed and two exist, the newest first.
    history->getMessageView()->msgNum = 10;
    prepare(history)->send();
    EXPECT_TRUE(game.heard("GetHistoryMessage done"));
    ASSERT_EQ(history->getMessageView()->msgList->count(), 2);
    const auto* const latest = static_cast<MessageEntry*>(history->getMessageView()->msgList->first());
    EXPECT_EQ(latest->getMessage(), "hello");
    EXPECT_EQ(latest->getMessageType(), 130);
    EXPECT_EQ(latest->getXId(), friendOfMine);

    // Who leaves upon a message hears nothing more, even when the next one has come with it.
    struct Leaver : engine::has_slots
    {
        void onPush(PushMessage*) { MessageHub::instance()->disconnect(); }
    } leaver;
    // Connected after Game, so Game writes down "one" before the hub is disconnected.
    PushMessage::onReceivedCallback.connect(&leaver, &Leaver::onPush);
    game.lines.clear();
    server.sendMessage(friendOfMine, me, 55, "one");
    server.sendMessage(friendOfMine, me, 55, "two");
    // Both messages must be with the client before the single frame runs; otherwise the second
    // might simply not have come yet.
    letClientHear();
    runFrame();
    EXPECT_THAT(game.lines, ElementsAre("player 8 8 55 one"));
}

TEST_F(MessageHubTest, LosesNothingThatComesInAPause)
{
    connect();
    server.takeCalls();
    hub.pause();
    letClientHear();
    // A frame would bring the hub back, so this waits without comesTrue.
    while (server.isOnline(me))
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
    server.sendMessage(friendOfMine, me, 55, "where are you?");
    std::this_thread::sleep_for(std::chrono::milliseconds(20));
    EXPECT_THAT(server.takeCalls(), Not(Contains("push_msg")));

    // Nothing resumes the hub explicitly; running frames again is enough to restore the
    // connection.
    runFrame();
    EXPECT_TRUE(comesTrue([&] { return hub.isReady(); }));
    auto* const offline = new CheckOfflineMessage;
    const Ref<CheckOfflineMessage> kept(offline);
    prepare(offline)->send();
    EXPECT_TRUE(game.heard("CheckOfflineMessage done"));
    EXPECT_EQ(offline->getList()->count(), 1);
}

TEST_F(MessageHubTest, SendsNothingInTheNameOfTheNextPlayer)
{
    EXPECT_FALSE(hub.connect("", 1, friendOfMine, "token", 1));
    // The message is kept for later, as the failed connect has left no connection. The disconnect
    // has to drop it, or it would go out once the other player has signed in.
    say("secret");
    hub.disconnect();
    connect();
    EXPECT_THAT(game.lines, ElementsAre("SendMessage failed"));
    EXPECT_THAT(server.takeCalls(), Not(Contains(StartsWith("send_msg"))));
}

TEST_F(MessageHubTest, KeepsContacts)
{
    connect();
    server.takeCalls();
    prepare(new AddFriend(friendOfMine))->send();
    prepare(new RemoveFriend(9))->send();
    prepare(new AddToGroup(friendOfMine, 100))->send();
    prepare(new RemoveFromGroup(9, 100))->send();
    prepare(new DeleteGroup(100))->send();
    auto* const online = new CheckUserStatus;
    const Ref<CheckUserStatus> kept(online);
    online->addUser(me);
    online->addUser(9);
    prepare(online)->send();
    // The server takes requests in turn, so the last answer means that it has seen the earlier
    // ones too.
    EXPECT_TRUE(game.heard("CheckUserStatus done"));
    EXPECT_THAT(server.takeCalls(),
                ElementsAre("friend_changed(1, [(7, 8)])", "friend_changed(2, [(7, 9)])", "group_changed(1, 100, [8])",
                            "group_changed(2, 100, [9])", "delete_group(100)", "get_online_users([7, 9])"));
    ASSERT_EQ(online->getNewStatus()->count(), 1);
    EXPECT_EQ(static_cast<UserStatus*>(online->getNewStatus()->first())->m_lUserId, me);

    {
        // Declared before the client that points to it, so it is destroyed after it. The end of
        // the block closes the client, and that is what brings "8 left".
        rtm::IPushCallback callback;
        const auto signIn = [](rtm::Client* client, rtm::ConnState, const rtm::ConnError&)
        { client->auth({}, 1, friendOfMine, "", "", {}); };
        rtm::Client other("localhost", server.getPort(), &callback, signIn, 60);
        other.connect();
        EXPECT_TRUE(game.heard("8 came"));
    }
    EXPECT_TRUE(game.heard("8 left"));

    server.refuse("create_group", 12, "taken");
    auto* const group = new CreateGroup("bakers", 100);
    const Ref<CreateGroup> keptGroup(group);
    prepare(group)->send();
    EXPECT_TRUE(game.heard("CreateGroup failed"));
    EXPECT_EQ(group->getGroupId(), 100);
}

TEST_F(MessageHubTest, ComesBackWithGrowingPausesUnlessItIsUnwanted)
{
    connect();
    // New connections are hung up on as well, so each attempt ends in another loss.
    server.setClosed(true);
    const auto start = std::chrono::steady_clock::now();
    server.cut();
    // It comes back at once, after one second, and after two more. Timers may be a little early.
    EXPECT_TRUE(comesTrue([&] { return std::count_if(game.states.begin(), game.states.end(), isLoss) >= 4; }));
    // The cut is the first loss and three attempts bring the others, the last after about 0 + 1 +
    // 2 = 3 seconds. The limit of 2.5 leaves room for early timers.
    EXPECT_GT(std::chrono::steady_clock::now() - start, std::chrono::milliseconds(2500));
    hub.onNetworkStateChanged(false);
    EXPECT_FALSE(hub.tryReconnect());
    server.setClosed(false);
    hub.onNetworkStateChanged(true);
    EXPECT_TRUE(comesTrue([&] { return hub.isReady(); }));

    server.kickout(me);
    EXPECT_TRUE(comesTrue([&] { return isLoss(hub.getConnectionState()); }));
    // The kickout is followed by a loss, so it is looked for in the history instead of the current
    // state.
    EXPECT_THAT(game.states, Contains(ConnectionState_Kickout));
    EXPECT_FALSE(hub.authorize());

    connect();
    prepare(new Bye)->send();
    EXPECT_TRUE(game.heard("Bye done"));
    // After a Bye the end of the connection is wanted, so tryReconnect has to decline.
    server.cut();
    EXPECT_TRUE(comesTrue([&] { return isLoss(hub.getConnectionState()); }));
    EXPECT_FALSE(hub.tryReconnect());
}

TEST_F(MessageHubTest, TellsARefusedPlayerFromALostConnection)
{
    const struct
    {
        int code;
        int state;
    } cases[] = {{601, ConnectionState_Authorized}, {600, ConnectionState_Authorize_Failed}};
    for (const auto& [code, state] : cases)
    {
        server.refuse("auth", code, "no");
        EXPECT_TRUE(hub.connect("localhost", server.getPort(), me, "token", 1));
        // A C++17 lambda can't capture a structured binding, so the state is copied into a
        // variable of its own.
        EXPECT_TRUE(comesTrue([&, state = state] { return hub.getConnectionState() == state; })) << code;
        // Code 601 still counts as signed in and allows a reconnection, whereas 600 rules it out.
        EXPECT_EQ(hub.tryReconnect(), state == ConnectionState_Authorized);
        hub.disconnect();
    }

    // The connection goes while the gate thinks about it: the next one signs in.
    server.answer();
    server.ignore("auth");
    EXPECT_TRUE(hub.connect("localhost", server.getPort(), me, "token", 1));
    // The cut has to wait until the server holds the unanswered sign-in. Answers are switched on
    // before it, so that the next attempt succeeds.
    EXPECT_TRUE(comesTrue([&] { return testing::Value(server.takeCalls(), Contains(StartsWith("auth"))); }));
    server.answer();
    server.cut();
    EXPECT_TRUE(comesTrue([&] { return hub.isReady(); }));

    // The gate refuses and hangs up, all within a frame.
    hub.disconnect();
    server.refuse("auth", 600, "no");
    game.states.clear();
    EXPECT_TRUE(hub.connect("localhost", server.getPort(), me, "token", 1));
    // The frame that reports the connection also sends the sign-in. From here on no frame runs
    // until refusal and cut have both reached the client.
    EXPECT_TRUE(comesTrue([&] { return !game.states.empty(); }));
    letClientHear();
    std::promise<void> cut;
    // Without an answer, the next call can end only through the cut, so its completion shows that
    // the client has noticed it.
    server.ignore("join_group");
    hub.getClient()->join_group([&](rtm::ClientReceiveState&&) { cut.set_value(); }, 100);
    server.cut();
    cut.get_future().wait();
    EXPECT_TRUE(comesTrue([&] { return game.states.size() >= 3; }));
    comesTrue([] { return false; }, 200); // and nothing more
    EXPECT_THAT(game.states, ElementsAre(ConnectionState_Connected, ConnectionState_Authorize_Failed, lost));

    // The connection is there, but no frame has told so yet.
    EXPECT_TRUE(hub.connect("localhost", server.getPort(), me, "token", 1));
    std::this_thread::sleep_for(std::chrono::milliseconds(100));
    // This has to discard the waiting news, or a later frame could still report a connection that
    // is gone.
    hub.disconnect();
    EXPECT_EQ(hub.getConnectionState(), ConnectionState_Unknown);

    // Ports end at 65535, so this fails at once and leaves no client behind.
    EXPECT_FALSE(hub.connect("localhost", 65536, friendOfMine, "token", 1));
    EXPECT_EQ(hub.getClient(), nullptr);
}

TEST_F(MessageHubTest, ScriptsSendAndListen)
{
    engine::LuaEngine& lua = *engine::LuaEngine::instance();
    engine::ScriptEngine::setCurrent(&lua);
    engine::openScriptModule(lua.getStack()->getState(), "Game");
    const std::string connecting =
        "assert(MessageHub:instance():connect('localhost', " + std::to_string(server.getPort()) + ", 7, 'token', 1))";
    ASSERT_EQ(lua.executeString(connecting.c_str()), 0);
    EXPECT_TRUE(comesTrue([&] { return hub.isReady(); }));
    server.delay(20);
    // Player 7 writes to himself, so the script gets both a push and an answer. The requests are
    // dropped and collected right after sending, and yet the message's callback has to run. It
    // disconnects the second listener by its id.
    ASSERT_EQ(lua.executeString(R"(
        heard = ""
        function onPush(push) heard = heard .. "push " .. push:getMessage():getMessageStr() .. ";" end
        PushMessage.onReceivedCallbackLua:connect("", "onPush")
        local id = PushMessage.onReceivedCallbackLua:connect(function(push) heard = heard .. push:getResult() .. ";" end)

        local message = SendMessage()
        local entry = MessageEntry:create()
        entry:setXId(7)
        entry:setMessageType(55)
        entry:setMessageStr('{"type":5}')
        message:setMessage(entry)
        message.onReceivedCallbackLua:connect(function(sent)
            heard = heard .. "sent " .. sent:getMessage():getChatType() .. ";"
            PushMessage.onReceivedCallbackLua:disconnect(id)
            MessageHub:instance():trySend(SendMessage(), true)
        end)
        message:send()
        message = nil
        local impatient = AddVariable()
        impatient:send()
        MessageHub:instance():onSent(impatient)
        impatient = nil
        collectgarbage()
    )"),
              0);
    EXPECT_TRUE(game.heard("player 7 7 55 {\"type\":5}"));
    server.sendMessage(friendOfMine, me, 55, "x");
    EXPECT_TRUE(game.heard("player 8 8 55 x"));
    // The first push reaches both listeners in the order they connected, giving the text and then
    // the result 0. The answer follows, and "x" then finds the named listener alone.
    EXPECT_EQ(lua.executeString("assert(heard == 'push {\"type\":5};0;sent 5;push x;', heard)"), 0);
    // The signal outlives this test, so its script listeners must go before the engine is unset.
    PushMessage::onReceivedCallbackLua.clear();
    engine::ScriptEngine::setCurrent(nullptr);
}
