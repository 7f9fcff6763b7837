#include "Library/Net/Ping/QMPing.h"

#include "Library/Net/Ping/QMIcmpDiagnosisHelper.h"
#include "Library/Net/Ping/QMPingRequest.h"
#include "Tests/Support/Frames.h"

#include <fcntl.h>
#include <gmock/gmock.h>
#include <net/if.h>
#include <netinet/in.h>
#include <sched.h>
#include <sys/ioctl.h>
#include <sys/socket.h>
#include <unistd.h>

#include <fstream>

using testing::Each;
using testing::ElementsAre;
using testing::Ne;

namespace
{
constexpr int noAnswer = 1000;

int openNetwork()
{
    return open("/proc/thread-self/ns/net", O_RDONLY | O_CLOEXEC);
}

void set(const std::string& setting, const char* value)
{
    std::ofstream("/proc/sys/net/ipv4/" + setting) << value;
}

/// Negative without the right to make one.
int makeNetwork()
{
    if (unshare(CLONE_NEWNET) != 0)
        return -1;
    const int any = socket(AF_INET, SOCK_DGRAM, 0);
    ifreq loopback{};
    loopback.ifr_name[0] = 'l';
    loopback.ifr_name[1] = 'o';
    loopback.ifr_flags = IFF_UP;
    ioctl(any, SIOCSIFFLAGS, &loopback);
    close(any);
    set("ping_group_range", "0 2147483647");
    return openNetwork();
}

/// While it lives, this thread and those that it starts are in a network with nothing but this machine, where everyone
/// may ping.
class PrivateNetwork
{
public:
    PrivateNetwork()
    {
        static const int network = makeNetwork();
        isPrivate = setns(network, CLONE_NEWNET) == 0;
    }
    ~PrivateNetwork()
    {
        setns(m_outer, CLONE_NEWNET);
        close(m_outer);
    }

    bool isPrivate;

private:
    const int m_outer = openNetwork();
};

class QMPingTest : public testing::Test
{
protected:
    void send(std::vector<std::string> hosts)
    {
        QMPing::getInstance()->sendPing(
            new QMPingRequest(std::move(hosts), [this](std::vector<int> times) { answers.push_back(times); }));
    }
    void waitForAnswers(size_t count)
    {
        runUntil([&] { return answers.size() >= count; });
        ASSERT_EQ(answers.size(), count);
    }

    PrivateNetwork network;
    std::vector<std::vector<int>> answers;
};
}

TEST_F(QMPingTest, MeasuresEachHostThatHasAnAddress)
{
    const int ping = socket(AF_INET, SOCK_DGRAM, IPPROTO_ICMP);
    if (ping < 0)
        GTEST_SKIP() << "nobody may ping here";
    close(ping);

    send({"https://127.0.0.1/", "no host", "http://localhost"});
    send({"no host", ""});
    waitForAnswers(2);
    EXPECT_THAT(answers[0], testing::AllOf(testing::SizeIs(2), Each(Ne(noAnswer))));
    EXPECT_THAT(answers[1], ElementsAre(noAnswer, noAnswer));

    if (!network.isPrivate)
        return;
    set("icmp_echo_ignore_all", "1");
    send({"127.0.0.1"});
    waitForAnswers(3);
    set("icmp_echo_ignore_all", "0");
    EXPECT_THAT(answers[2], ElementsAre(noAnswer));
}

TEST(QMIcmpDiagnosisHelper, TellsAnswersFromOtherPackets)
{
    const auto isValid = [](const std::string& packet)
    { return QMIcmpDiagnosisHelper::isValidPingResponseWithBuffer(packet.data(), packet.size()); };

    const auto request = QMIcmpDiagnosisHelper::constructPacketWithSeq(0, 8000);
    std::string packet(request.data(), request.size());
    EXPECT_EQ(packet.substr(0, 10), std::string("\x08\x00\xB5\x9C\x1F\x40\x00\x00\x41\x41", 10));
    EXPECT_FALSE(isValid(packet)) << "a question";

    // Without the 8 for a question the sum is smaller, and its complement larger.
    packet[0] = 0;
    packet[2] = static_cast<char>(packet[2] + 8);
    EXPECT_TRUE(isValid(packet));
    EXPECT_FALSE(isValid(packet.substr(0, 63)));
    packet[20] = 'B';
    EXPECT_FALSE(isValid(packet)) << "damaged";
}
