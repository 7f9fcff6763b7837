#include "Tests/Play/Player.h"

#include <gmock/gmock.h>

#include <cstdlib>

using namespace std::chrono_literals;

// Phones of other kinds than the usual one.

namespace
{
/// What the phone is like, as an option of its Java side.
class Phone
{
public:
    explicit Phone(const std::string& option) { setenv("JAVA_TOOL_OPTIONS", ("-Dmeadowrun." + option).c_str(), 1); }
    ~Phone() { unsetenv("JAVA_TOOL_OPTIONS"); }
};
}

TEST(EditionPlay, TheChineseOneWantsTheAgreementFirst)
{
    constexpr int logIn = 3;
    const Phone phone("channel=8");
    Player player("", Player::Start::AtOnce);
    player.tap(logIn);
    player.waitFor("进入游戏前");
    player.tap("OK");
    player.pass(1s);
    player.look("edition-chinese");
    player.takeCalls();
    player.tap("隐私政策"); // the publisher's window, in which the player agrees
    player.pass(1s);
    EXPECT_THAT(player.takeCalls(), testing::Contains("QMSToraviSDK.showPrivacyWindow()"));
    player.tap(logIn);
    player.waitForFarm();
}

TEST(EditionPlay, AStoreWithoutANoticeOfItsOwnHasTheGamesOne)
{
    constexpr int logInByQQ = 1;
    const Phone phone("channel=4");
    Player player("", Player::Start::AtOnce);
    player.waitFor("Do you agree?");
    player.look("edition-privacy");
    player.tap("OK");
    player.pass(1s);
    player.look("edition-store");
    player.tap(logInByQQ);
    player.waitForFarm();
    player.restart();
    EXPECT_FALSE(player.sees("Do you agree?"));
}

TEST(EditionPlay, AMobileNetworkCostsOneQuestion)
{
    constexpr int playButton = 4;
    const Phone phone("wifi=false");
    Player player("", Player::Start::AtOnce);
    player.waitFor("You aren't on Wi-Fi");
    player.look("edition-mobile-network");
    player.tap("OK");
    player.tap(playButton);
    player.waitForFarm(); // which has fetched more
}
