/*
 * Plays a farm whose bakery and dairy are switched to automatic work and then left alone until the
 * operation points run out. The tools menu leads to the automation mode, where a tap on a machine
 * switches it, and the restart shows that the switch was saved with the farm.
 */
#include "Game/HUD/HUDTag.h"
#include "Game/UI/Widget/LayerButton.h"
#include "Tests/Play/FarmAround.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/TapNode.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

/// Each material and each product costs one operation point.
TEST(AutomationPlay, MachinesWorkByThemselvesWhileTheyArePaid)
{
    constexpr int bakery = 1;
    constexpr int dairy = 2;
    constexpr const char* bread = "2110";
    Player player(
        farmAround(R"({"oid": 1, "itemid": 10, "x": 12, "y": 24}, {"oid": 2, "itemid": 2201, "x": 24, "y": 24})",
                   R"("op": 5, "storage": {"2003": 9, "2105": 9, "2110": 0, "2211": 0})"));
    player.pass(1s);
    player.tap(HUDTag::tools);
    player.tap(HUDTag::automation);
    player.pass(1s);
    player.look("automation");
    tapFirst<LayerButton>(player); // the question mark
    player.waitFor("Machines that work by themselves");
    player.pass(1s);
    player.look("automation-explained");
    player.back();
    player.pass(1s);
    player.tapObject(bakery);
    player.tapObject(dairy);
    player.pass(1s);
    player.saved("toggle_automation");
    // Objects are looked up by item here, 10 for the bakery and 2201 for the dairy, while taps go
    // by object id.
    EXPECT_EQ(player.findObject(10)["automatic"], 1);
    EXPECT_EQ(player.findObject(2201)["automatic"], 1);
    player.tap(HUDTag::state);
    player.pass(3s);
    player.restart();
    player.leave(2min); // the farm is loaded anew

    player.pass(75s); // a loaf is baked, taken and paid, and the next one begun
    player.look("automation-works");
    EXPECT_EQ(player.getFarm()["storage"][bread].number(), 1);
    player.pass(200s);
    // With no points left nothing more is taken out, so the bread stays at the one loaf counted
    // 200 seconds earlier.
    EXPECT_EQ(player.getFarm()["op"].number(), 0);
    EXPECT_EQ(player.getFarm()["storage"][bread].number(), 1);
}
