/*
 * Lets the server repeat the same message in answer after answer to a harvest that waits to be
 * saved, and checks that the player is told it once. The replies change from a maintenance notice
 * to two error codes and then to normal, and the harvest must still be saved exactly once.
 */
#include "Host/GameServer.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

#include <algorithm>

using namespace std::chrono_literals;

TEST(ServerWordPlay, TellsThePlayerOnceWhatEachAnswerRepeats)
{
    constexpr int corn = 4;
    constexpr const char* gateway = "/mobilegateway.php";
    Player player;
    player.expectInLog("ErrorCode: 77");
    const int plot = static_cast<int>(player.findObject(corn)["oid"].number());
    const int64_t before = player.getFarm()["storage"]["2004"].number();
    // Empties the list of calls, so the count below starts with the harvest.
    player.takeCalls();

    player.getServer().answer(gateway,
                              {.status = 200, .body = R"({"maintencing": 1, "title": "Works", "msg": "Until noon."})"});
    player.tapObject(plot);
    player.pass(1s);
    const engine::Point place = player.getPlace(plot);
    player.drag({place, place});
    player.pass(20s);
    const std::vector<std::string> calls = player.takeCalls();
    EXPECT_EQ(std::count(calls.begin(), calls.end(), "NQMUtils.showMessageBox(Works, Until noon., OK, , , -999)"), 1);

    player.getServer().answer(gateway, {.status = 200, .body = R"({"error_code": 2022})"});
    player.waitFor("This farm must be looked at first.");
    player.pass(20s);
    player.look("server-word");
    // The reply changes before OK is tapped, so the next answer brings another message and not the
    // old one again.
    player.getServer().answer(gateway, {.status = 200, .body = R"({"error_code": 77})"});
    player.tap("OK");
    player.waitFor("Try again");
    EXPECT_FALSE(player.sees("This farm must be looked at first."));

    player.getServer().answer(gateway, {.times = 0});
    player.tap("Try again");
    player.saved("collect_product");
    EXPECT_EQ(player.getFarm()["storage"]["2004"].number(), before + 1);
    player.pass(5s);
    EXPECT_FALSE(player.sees("Try again"));
}
