#include "Library/Net/TCP/CTcpClient.h"

#include "Library/Net/TCP/EventReactor.h"
#include "Library/Net/TCP/ServerEventHandler.h"

#include <arpa/inet.h>
#include <gmock/gmock.h>
#include <sys/socket.h>
#include <unistd.h>

#include <chrono>
#include <condition_variable>
#include <memory>
#include <mutex>

using testing::AllOf;
using testing::Contains;
using testing::ElementsAre;
using testing::Ge;

namespace
{
constexpr std::chrono::minutes patience{2};
constexpr unsigned long noTimeout = 3'600'000'000;

unsigned portOf(int socket)
{
    sockaddr_in address{};
    socklen_t size = sizeof(address);
    getsockname(socket, reinterpret_cast<sockaddr*>(&address), &size);
    return ntohs(address.sin_port);
}

std::string frame(const std::string& text)
{
    const uint32_t length = htonl(static_cast<uint32_t>(text.size()));
    return std::string(reinterpret_cast<const char*>(&length), sizeof(length)) + text;
}

/// A client that writes down what it hears.
class Client : public CTcpClientDelegate
{
public:
    Client(EventReactor* reactor, unsigned port) : tcp(this, reactor, "127.0.0.1", port) { tcp.init(); }

    void onConnected() override
    {
        note("connected");
        tcp.start();
    }
    void onConnectError() override { note("error"); }
    void onClose() override { note("closed"); }
    void onTimeOut() override { note("silence"); }
    void onReceiveMsg(const char* text) override { note(text); }

    /// The notes since the last time, as soon as there are so many.
    std::vector<std::string> take(size_t count)
    {
        std::unique_lock lock(m_mutex);
        EXPECT_TRUE(m_noted.wait_for(lock, patience, [&] { return m_notes.size() >= count; }));
        return std::exchange(m_notes, {});
    }

private:
    void note(const std::string& text)
    {
        const std::lock_guard lock(m_mutex);
        m_notes.push_back(text);
        m_noted.notify_all();
    }

    std::mutex m_mutex;
    std::condition_variable m_noted;
    std::vector<std::string> m_notes;

public:
    CTcpClient tcp;
};

/// A client and the server's end of its connection.
class CTcpClientTest : public testing::Test
{
protected:
    CTcpClientTest()
    {
        sockaddr_in address{};
        address.sin_family = AF_INET;
        address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
        bind(listening, reinterpret_cast<sockaddr*>(&address), sizeof(address));
        const int small = 4096;
        setsockopt(listening, SOL_SOCKET, SO_RCVBUF, &small, sizeof(small));
        listen(listening, 1);
        client = std::make_unique<Client>(&reactor, portOf(listening));
        server = accept(listening, nullptr, nullptr);
        EXPECT_THAT(client->take(1), ElementsAre("connected"));
    }
    ~CTcpClientTest() override
    {
        client.reset();
        close(server);
        close(listening);
    }

    void serve(const std::string& bytes) const
    {
        EXPECT_EQ(::send(server, bytes.data(), bytes.size(), MSG_NOSIGNAL), static_cast<ssize_t>(bytes.size()));
    }
    std::string receive(size_t count) const
    {
        std::string bytes(count, 0);
        bytes.resize(static_cast<size_t>(std::max<ssize_t>(0, recv(server, bytes.data(), count, MSG_WAITALL))));
        return bytes;
    }

    EventReactor reactor{noTimeout};
    std::unique_ptr<Client> client;
    int listening = socket(AF_INET, SOCK_STREAM, 0);
    int server = -1;
};
}

TEST_F(CTcpClientTest, ExchangesWholeMessagesUntilTheEnd)
{
    client->tcp.send("cow");
    EXPECT_EQ(receive(7), std::string("\0\0\0\3cow", 7));

    serve(frame("a").substr(0, 2));
    serve(frame("a").substr(2) + frame("") + frame("bc"));
    EXPECT_THAT(client->take(2), ElementsAre("a", "bc"));

    // Far more than is kept at a time.
    const std::string longest(8188, 'x');
    std::vector<std::string> expected;
    for (int i = 0; i < 50; ++i)
    {
        expected.push_back(longest.substr(static_cast<size_t>(i * 37)));
        serve(frame(expected.back()));
    }
    serve(frame("last"));
    close(std::exchange(server, -1));
    expected.insert(expected.end(), {"last", "closed"});
    EXPECT_EQ(client->take(expected.size()), expected);
    EXPECT_FALSE(client->tcp.isConnected());
    client->tcp.send("nobody hears it");
}

TEST_F(CTcpClientTest, ClosesWhenTheServerAnnouncesTooMuch)
{
    serve(frame("a") + "\xFF\xFF\xFF\xFFtext");
    EXPECT_THAT(client->take(2), ElementsAre("a", "closed"));
    EXPECT_EQ(receive(1), "");
}

TEST_F(CTcpClientTest, DropsWholeMessagesWhenTheServerIsSlow)
{
    constexpr int sent = 1500;
    const std::string text(8000, 'y');
    testing::internal::CaptureStderr();
    for (int i = 0; i < sent; ++i)
        client->tcp.send(text.c_str());
    const std::string log = testing::internal::GetCapturedStderr();
    const auto dropped = std::count(log.begin(), log.end(), '\n');
    EXPECT_GT(dropped, 0);

    for (auto i = dropped; i < sent; ++i)
        ASSERT_TRUE(receive(8004) == frame(text)) << i;
    client->tcp.send(std::string(8189, 'z').c_str());
    client->tcp.send("end");
    EXPECT_EQ(receive(7), frame("end"));
}

TEST(CTcpClient, TellsOfSilenceAndFailure)
{
    EventReactor reactor(50'000);
    const int port = socket(AF_INET, SOCK_STREAM, 0);
    sockaddr_in address{};
    address.sin_family = AF_INET;
    bind(port, reinterpret_cast<sockaddr*>(&address), sizeof(address));
    EXPECT_THAT(Client(&reactor, portOf(port)).take(1), ElementsAre("error")) << "nobody listens yet";

    listen(port, 1);
    Client client(&reactor, portOf(port));
    EXPECT_THAT(client.take(3), AllOf(Contains("connected").Times(1), Contains("silence").Times(Ge(2))));
    close(port);
}

namespace
{
/// Passes what it hears on to everyone.
class Square : public ServerEventHandler
{
public:
    explicit Square(EventReactor* reactor) : ServerEventHandler(reactor, 0) {}
    ~Square() override { stop(); }

    std::atomic<int> guests{0};

private:
    void onConnectionAccepted(int) override { ++guests; }
    int onConnectionReadable(int fd) override
    {
        char bytes[100];
        const ptrdiff_t count = read(fd, bytes, sizeof(bytes));
        if (count > 0)
            broadcast(bytes, static_cast<size_t>(count));
        return 0;
    }
    void onConnectionClosed(int) override { --guests; }
};
}

TEST(ServerEventHandler, ServesSeveralClients)
{
    EventReactor reactor(noTimeout);
    Square square(&reactor);
    ASSERT_TRUE(square.init());
    reactor.start();
    Client first(&reactor, portOf(square.getHandle()));
    auto second = std::make_unique<Client>(&reactor, portOf(square.getHandle()));
    while (square.guests < 2)
        usleep(1000);
    first.tcp.send("hello");
    EXPECT_THAT(first.take(2), ElementsAre("connected", "hello"));
    EXPECT_THAT(second->take(2), ElementsAre("connected", "hello"));
    second.reset();
    while (square.guests > 1)
        usleep(1000);
    first.tcp.send("alone");
    EXPECT_THAT(first.take(1), ElementsAre("alone"));
}
