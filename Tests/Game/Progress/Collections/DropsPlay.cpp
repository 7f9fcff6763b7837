/*
 * Harvests a field of carrots by drag while a story is running, and checks the surprise that turns
 * up, its request and the story's progress.
 */
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Session/WebService/RequestToken.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(DropsPlay, AStoryLetsCloversTurnUpAmongCarrots)
{
    constexpr int carrots = 13;
    Player player(R"({"story_data": {"151": {}}})");
    player.pass(2s);
    const std::vector<int> plots = findObjects(player.getFarm(), carrots);
    player.tapObject(plots[0]);
    player.pass(1s);
    // The drag passes over the place of each plot, so one stroke harvests them all.
    std::vector<engine::Point> way;
    for (const int plot : plots)
        way.push_back(player.getPlace(plot));
    player.drag(way);
    player.pass(900ms);
    player.look("drop-clover");

    const Json saved = player.saved("collect_surprise")["items"][0];
    EXPECT_EQ(saved["id"], 790101);
    // The token is worked out anew from the player's id, the time sent and the item id, in that
    // order.
    const std::string expected =
        player.ask([](const std::string& values)
                   { return requestToken(GlobalData::instance()->getPlayerData()->getUid() + values); },
                   saved["time"].text() + "790101");
    EXPECT_EQ(saved["token"].text(), expected);
    player.pass(3s);
    player.look("drop-counted");
    const Json stories = player.getFarm()["story_data"];
    // Either the story has counted a clover, or it is complete and its successor is there.
    EXPECT_TRUE(stories["151"]["1"].number() >= 1 || stories["152"]) << "with three the next one begins";
}
