/*
 * Taps the well and waits for the text that explains it.
 */
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(WaterWellPlay, TellsWhatItIsFor)
{
    constexpr int well = 2310;
    Player player;
    const Json objects = player.getFarm()["map"]["map"];
    int found = 0;
    // Walks the map's entries until one is missing and keeps the oid of the last well.
    for (int i = 0; const Json object = objects[i]; ++i)
        if (object["itemid"] == well)
            found = static_cast<int>(object["oid"].number());
    player.pass(1s);
    player.look("well-farm");
    player.tapObject(found);
    player.waitFor("The well gives water");
    player.look("well-told");
}
