/*
 * Finds the greenhouse on the farm, drags it into view and taps it open.
 */
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(GreenHousePlay, OpensItsCover)
{
    constexpr int greenhouse = 93;
    Player player;
    const Json objects = player.getFarm()["map"]["map"];
    int found = 0;
    // The loop ends at the first index without an entry; of several greenhouses the last would be
    // taken.
    for (int i = 0; const Json object = objects[i]; ++i)
        if (object["itemid"] == greenhouse)
            found = static_cast<int>(object["oid"].number());
    player.pass(1s);
    player.drag({{700, 300}, {600, 270}});
    player.pass(1s);
    player.look("greenhouse-closed");
    player.tapObject(found);
    player.pass(1s);
    player.look("greenhouse-open");
}
