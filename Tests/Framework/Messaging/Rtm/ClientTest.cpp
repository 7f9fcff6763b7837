#include "Framework/Messaging/Rtm/Client.h"

#include "Framework/Messaging/Rtm/IPushCallback.h"
#include "Host/MessagingServer.h"

#include <gtest/gtest.h>
#include <netinet/in.h>
#include <sys/socket.h>
#include <unistd.h>

#include <condition_variable>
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
    /// Waits until the words end so.
    std::string upTo(const std::string& end)
    {
        std::unique_lock lock(m_lock);
        m_changed.wait_for(lock, std::chrono::seconds(10), [&] { return m_words.ends_with(end + " "); });
        return m_words;
    }

private:
    std::mutex m_lock;
    std::condition_variable m_changed;
    std::string m_words;
};

void logNothing(int, const char*, ...) {}

class ClientTest : public testing::Test
{
protected:
    std::unique_ptr<Client> connect(int port, int timeout = 1)
    {
        const auto onChange = [this](Client*, ConnState state, const ConnError&)
        {
            constexpr const char* words[] = {"connected", "error", "closed", "silent"};
            heard.add(words[static_cast<int>(state)]);
        };
        auto client = std::make_unique<Client>("LocalHost", port, &callback, onChange, timeout, &logNothing);
        EXPECT_EQ(client->connect(), 0);
        return client;
    }
    Client::Completion say(const std::string& word)
    {
        return [this, word](ClientReceiveState&& state) { heard.add(word + (state.payload ? "" : "-lost")); };
    }

    IPushCallback callback;
    Heard heard;
    MessagingServer server;
};
}

TEST_F(ClientTest, EveryCallIsAnsweredOnce)
{
    const auto client = connect(server.getPort(), 2);
    client->bye(say("early"));
    EXPECT_EQ(heard.upTo("connected"), "early-lost connected ");
    client->bye(say("bye"));
    client->join_group(say("join"), 3);
    EXPECT_EQ(heard.upTo("join"), "early-lost connected bye join ");

    // While the gate answers pings it may still forget a call.
    server.ignore("bye");
    client->schedulePingTimer(1);
    client->bye(say("forgotten"));
    EXPECT_EQ(heard.upTo("forgotten-lost"), "early-lost connected bye join forgotten-lost ");

    client->bye(say("cut"));
    client->join_group(say("join"), 3);
    heard.upTo("join");
    server.cut();
    EXPECT_EQ(heard.upTo("cut-lost"), "early-lost connected bye join forgotten-lost join closed cut-lost ");

    server.answer();
    client->reconnect(0);
    client->reconnect(0);
    heard.upTo("connected");
    client->bye(say("again"));
    EXPECT_EQ(heard.upTo("again"),
              "early-lost connected bye join forgotten-lost join closed cut-lost connected again ");
}

TEST_F(ClientTest, ReportsWhyItIsNotConnected)
{
    server.ignore("which");
    auto client = connect(server.getPort());
    EXPECT_EQ(heard.upTo("silent"), "silent ");
    server.answer();
    server.refuse("which", 1, "");
    client->reconnect(0);
    EXPECT_EQ(heard.upTo("error"), "silent error ");
    server.answer();
    server.setClosed(true);
    client->reconnect(0);
    EXPECT_EQ(heard.upTo("closed"), "silent error connected closed ");
    server.setClosed(false);
    client->reconnect(0);
    heard.upTo("connected");
    EXPECT_EQ(heard.upTo("silent"), "silent error connected closed connected silent ");

    EXPECT_EQ(Client("nowhere.invalid", 1, &callback, nullptr, 1).connect(), -1);
    EXPECT_EQ(Client("localhost", 65536, &callback, nullptr, 1).connect(), -1);
}

TEST_F(ClientTest, NeverCallsAfterItWasStopped)
{
    for (int i = 0; i < 50; ++i)
    {
        auto client = connect(server.getPort());
        heard.upTo("connected");
        std::atomic<bool> isStopped{false};
        for (int call = 0; call < 20; ++call)
            client->bye([&](ClientReceiveState&&) { EXPECT_FALSE(isStopped); });
        std::this_thread::sleep_for(std::chrono::microseconds(20 * i));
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
    getsockname(listener, reinterpret_cast<sockaddr*>(&address), &length);

    const auto client = connect(ntohs(address.sin_port));
    const int peer = accept(listener, nullptr, nullptr);
    EXPECT_EQ(write(peer, "\xff\xff\xff\xfcxxxx", 8), 8);
    EXPECT_EQ(heard.upTo("error"), "error ");
    close(peer);
    close(listener);
}
