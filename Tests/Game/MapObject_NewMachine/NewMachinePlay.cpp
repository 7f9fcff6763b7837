/*
 * Plays two machines through their cycle of work, collecting and feeding. A tap does what the
 * machine's state allows: a finished one hands out its product, an empty one takes in raw
 * material.
 */
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(NewMachinePlay, MakesCheeseAndButter)
{
    constexpr int dairy = 2201;
    constexpr const char* milk = "2105";
    constexpr const char* cheese = "2211";
    Player player;
    player.pass(1s);
    const int machine = static_cast<int>(player.findObject(dairy)["oid"].number());
    player.look("dairy");
    // The stock before collecting, so that the check below asks for one cheese more and not for a
    // fixed number.
    const Json before = player.getFarm();

    player.pass(70s); // what was in work when the farm was left
    player.look("dairy-done");
    player.tapObject(machine);
    player.pass(1s);
    player.look("dairy-collected");
    EXPECT_EQ(player.saved("collect_product")["items"][0]["last_product"], cheese);
    EXPECT_EQ(player.getFarm()["storage"][cheese].number(), before["storage"][cheese].number() + 1);

    // The first tap emptied the machine, so this one feeds it.
    player.tapObject(machine);
    player.pass(3s);
    player.look("dairy-fed");
    EXPECT_EQ(player.saved("feed_object")["objects"][0]["raw_material"], milk);
}

TEST(NewMachinePlay, PressesJuice)
{
    constexpr int juicer = 2202;
    // The juicer starts empty here, so its fruit has to be in the storage before the first tap.
    Player player(R"({"storage": {"2048": 5, "2060": 5}})");
    player.pass(1s);
    const int machine = static_cast<int>(player.findObject(juicer)["oid"].number());
    player.tapObject(machine);
    player.pass(3s);
    player.look("juicer-fed");
    player.pass(70s);
    player.look("juicer-done");
    player.tapObject(machine);
    player.pass(1s);
    player.look("juicer-collected");
    EXPECT_EQ(player.saved("collect_product")["items"][0]["last_product"], "2212");
}
