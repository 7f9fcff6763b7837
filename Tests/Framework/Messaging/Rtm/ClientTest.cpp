/*
 * Drives the network client against a local messaging server and checks that calls, losses and
 * states are reported once and in order. Callbacks arrive on the client's thread, so Heard
 * collects them as words under a lock, and the test's thread waits in upTo. Each wait takes away
 * the words up to the awaited one, which leaves later ones for the next. The last test concerns
 * the event loop by itself.
 */
#include "Framework/Messaging/Rtm/Client.h"

#include "Framework/Messaging/Rtm/EventLoop.h"
#include "Framework/Messaging/Rtm/IPushCallback.h"
#include "Host/MessagingServer.h"

#include <gmock/gmock.h>
#include <netinet/in.h>
#include <sys/socket.h>
#include <unistd.h>

#include <condition_variable>
#include <csignal>
#include <future>
#include <mutex>
#include <thread>

using namespace rtm;

namespace
{
/// What the client says on its thread, as words in their order.
class Heard
{
public:
    void add(const std::string& word)
    {
        const std::lock_guard lock(m_lock);
        m_words += word + " ";
        m_changed.notify_all();
    }
    /// Waits for the word. Answers it with those before it, as far as they are new.
    std::string upTo(const std::string& word)
    {
        std::unique_lock lock(m_lock);
        size_t found = 0;
        const auto hasCome = [&] { return (found = m_words.find(word + " ")) != std::string::npos; };
        // Each word ends with a space. For "join" in "bye join " the length is 4 + 4 + 1 = 9.
        // After a timeout everything comes back, so a failed comparison shows what did arrive.
        const size_t length =
            m_changed.wait_for(lock, std::chrono::seconds(60), hasCome) ? found + word.size() + 1 : m_words.size();
        const std::string words = m_words.substr(0, length);
        m_words.erase(0, length);
        return words;
    }

private:
    std::mutex m_lock;
    std::condition_variable m_changed;
    std::string m_words;
};

/// No machine is so busy that its own servers take so long.
constexpr int patient = 60;

void logNothing(int, const char*, ...) {}

class ClientTest : public testing::Test
{
protected:
    std::unique_ptr<Client> make(int port, int timeout = patient)
    {
        const auto onChange = [this](Client*, ConnState state, const ConnError&)
        {
            // In the order of ConnState's values, which serve as the index.
            constexpr const char* words[] = {"connected", "error", "closed", "silent"};
            heard.add(words[static_cast<int>(state)]);
        };
        return std::make_unique<Client>("LocalHost", port, &callback, onChange, timeout, &logNothing);
    }
    Client::Completion say(const std::string& word)
    {
        // A missing payload marks a call that ended without an answer.
        return [this, word](ClientReceiveState&& state) { heard.add(word + (state.payload ? "" : "-lost")); };
    }

    IPushCallback callback;
    Heard heard;
    MessagingServer server;
};
}

TEST_F(ClientTest, EveryCallIsAnsweredOnce)
{
    const auto client = make(server.getPort());
    // There is no connection yet, so the call is given up before "connected" is heard.
    client->bye(say("early"));
    EXPECT_EQ(client->connect(), 0);
    EXPECT_EQ(heard.upTo("connected"), "early-lost connected ");
    client->bye(say("bye"));
    client->join_group(say("join"), 3);
    EXPECT_EQ(heard.upTo("join"), "bye join ");

    server.ignore("bye");
    for (const char* word : {"one", "two", "three"})
        client->bye(say(word));
    client->join_group(say("join"), 3);
    // Unanswered calls don't hold up the join behind them, and when the connection goes they fail
    // in the order they were made.
    EXPECT_EQ(heard.upTo("join"), "join ");
    server.cut();
    EXPECT_EQ(heard.upTo("three-lost"), "closed one-lost two-lost three-lost ");

    server.answer();
    client->reconnect(0);
    // A second call while the first is under way must add nothing: no further "connected" may
    // stand before "again".
    client->reconnect(0);
    heard.upTo("connected");
    client->bye(say("again"));
    EXPECT_EQ(heard.upTo("again"), "again ");
}

TEST_F(ClientTest, ReportsWhyItIsNotConnected)
{
    const auto client = make(server.getPort());
    server.refuse("which", 1, "");
    client->connect();
    EXPECT_EQ(heard.upTo("error"), "error ");
    server.answer();
    server.setClosed(true);
    client->reconnect(0);
    EXPECT_EQ(heard.upTo("closed"), "connected closed ");

    EXPECT_EQ(Client("", 1, &callback, nullptr, 1).connect(), -1);
    EXPECT_EQ(Client("localhost", 65536, &callback, nullptr, 1).connect(), -1);
}

TEST_F(ClientTest, GivesUpWhoStaysSilent)
{
    server.ignore("which");
    const auto client = make(server.getPort(), 1);
    client->connect();
    EXPECT_EQ(heard.upTo("silent"), "silent ");

    // On a busy machine the dispatch server may still be too slow at first.
    server.answer();
    std::string words = "silent ";
    for (int attempt = 0; attempt < 20 && words == "silent "; ++attempt)
    {
        client->reconnect(0);
        words = heard.upTo("silent");
    }
    EXPECT_EQ(words, "connected silent ");
}

TEST_F(ClientTest, GivesUpACallThatTheGateForgot)
{
    server.ignore("bye");
    const auto client = make(server.getPort(), 2);
    client->connect();
    heard.upTo("connected");
    client->schedulePingTimer(1); // the answers keep the connection
    client->bye(say("forgotten"));
    // The call has a time limit of its own, so it is given up although the connection itself never
    // falls silent.
    EXPECT_THAT(heard.upTo("forgotten-lost"), testing::EndsWith("forgotten-lost "));
}

TEST_F(ClientTest, NeverCallsAfterItWasStopped)
{
    for (int i = 0; i < 20; ++i)
    {
        const auto client = make(server.getPort());
        client->connect();
        heard.upTo("connected");
        // Completions may still run while stop works, but not after it returns; the flag they
        // refer to is gone soon after.
        std::atomic<bool> isStopped{false};
        for (int call = 0; call < 20; ++call)
            client->bye([&](ClientReceiveState&&) { EXPECT_FALSE(isStopped); });
        // Waits of 0 to 950 microseconds let stop meet the calls at different stages.
        std::this_thread::sleep_for(std::chrono::microseconds(50 * i));
        client->stop();
        isStopped = true;
    }
}

TEST_F(ClientTest, GivesUpAPeerThatAnnouncesTooMuch)
{
    const int listener = socket(AF_INET, SOCK_STREAM, 0);
    sockaddr_in address{};
    address.sin_family = AF_INET;
    address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    socklen_t length = sizeof(address);
    ASSERT_EQ(bind(listener, reinterpret_cast<sockaddr*>(&address), length), 0);
    ASSERT_EQ(listen(listener, 1), 0);
    // Binding to port 0 let the system choose a free port; this finds out which.
    getsockname(listener, reinterpret_cast<sockaddr*>(&address), &length);

    const auto client = make(ntohs(address.sin_port));
    client->connect();
    const int peer = accept(listener, nullptr, nullptr);
    // As a length, the first four bytes announce about 4 GiB, while just four more follow.
    EXPECT_EQ(write(peer, "\xff\xff\xff\xfcxxxx", 8), 8);
    EXPECT_EQ(heard.upTo("error"), "error ");
    close(peer);
    close(listener);
}

TEST(EventLoop, OutlivesAPeerThatHangsUp)
{
    // Zeroed, this asks for the default action, under which a SIGPIPE ends the process. The loop
    // has to keep the signal away, so that write fails with EPIPE instead.
    struct sigaction fatal = {};
    struct sigaction before = {};
    sigaction(SIGPIPE, &fatal, &before);
    int ends[2];
    ASSERT_EQ(socketpair(AF_UNIX, SOCK_STREAM, 0, ends), 0);
    close(ends[1]);
    std::promise<int> error;
    EventLoop loop;
    // errno belongs to the thread that wrote, so it is read there.
    loop.post([&] { error.set_value(write(ends[0], "x", 1) < 0 ? errno : 0); });
    EXPECT_EQ(error.get_future().get(), EPIPE);
    close(ends[0]);
    sigaction(SIGPIPE, &before, nullptr);
}
