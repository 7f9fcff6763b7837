#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(MachinePlay, BakesWhatItIsFedWith)
{
    constexpr int bakery = 10;
    constexpr const char* wheat = "2003";
    constexpr const char* bread = "2110";
    Player player;
    player.pass(1s);
    player.look("machines");
    const int machine = static_cast<int>(player.findObject(bakery)["oid"].number());
    const Json before = player.getFarm();

    player.tapObject(machine); // the bread that lies in its tray
    player.pass(5s);
    EXPECT_EQ(player.saved("collect_product")["items"][0]["last_product"], bread);

    player.tapObject(machine);
    player.pass(5s);
    player.look("machine-fed");
    EXPECT_EQ(player.saved("feed_object")["objects"][0]["raw_material"], wheat);
    EXPECT_EQ(player.getFarm()["storage"][wheat].number(), before["storage"][wheat].number() - 1);

    player.pass(70s);
    player.look("machine-done");
    player.tapObject(machine);
    player.pass(5s);
    EXPECT_EQ(player.getFarm()["storage"][bread].number(), before["storage"][bread].number() + 2);
}

TEST(MachinePlay, TellsWhatIsMissing)
{
    constexpr int bakery = 1;
    Player player(R"({"storage": {"2003": 0}, "map": {"map": [{"oid": 1, "itemid": 10, "x": 12, "y": 24}]}})");
    player.pass(1s);
    player.tapObject(bakery);
    player.pass(0.5s);
    player.look("machine-without-wheat");
    EXPECT_TRUE(player.sees("Plant some first!"));
}
