#include "Host/GameServer.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(SavePlay, AHarvestIsSavedThoughTheServerAnswersWithNothing)
{
    constexpr int corn = 4;
    Player player;
    player.expectInLog("ErrorCode: 1030000");
    const Json plot = player.findObject(corn);
    const int64_t before = player.getFarm()["storage"]["2004"].number();
    player.getServer().answer("/mobilegateway.php", {.status = 200, .body = "null"});
    player.tapObject(static_cast<int>(plot["oid"].number()));
    player.pass(1s);
    const engine::Point place = player.getPlace(static_cast<int>(plot["oid"].number()));
    player.drag({place, place});
    player.waitFor("Try again");
    player.look("save-failed");

    player.getServer().answer("/mobilegateway.php", {.times = 0});
    player.tap("Try again");
    player.saved("collect_product");
    EXPECT_EQ(player.getFarm()["storage"]["2004"].number(), before + 1);
}
