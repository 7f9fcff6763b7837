/*
 * Follows the plain work of machines through the player's eyes: collect, feed, wait and collect
 * again, the message when material is lacking, and the button that finishes the work for an
 * operation point. The same tap does different things according to the machine's state, so the
 * order of taps and pauses matters. Results are read from the requests that were saved and from
 * the farm.
 */
#include "Tests/Play/Agreement.h"
#include "Tests/Play/FarmAround.h"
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
    const int machine = static_cast<int>(player.findObject(bakery)["oid"].number());
    // Taken before the first tap, because the loaf that already lies in the tray counts towards
    // the gain at the end.
    const Json before = player.getFarm();

    player.tapObject(machine); // the bread that lies in its tray
    player.pass(5s);
    EXPECT_EQ(player.saved("collect_product")["items"][0]["last_product"], bread);

    player.tapObject(machine);
    player.pass(5s);
    EXPECT_EQ(player.saved("feed_object")["objects"][0]["raw_material"], wheat);
    EXPECT_EQ(player.getFarm()["storage"][wheat].number(), before["storage"][wheat].number() - 1);

    player.pass(70s);
    player.look("machine-done");
    player.tapObject(machine);
    player.pass(5s);
    // One loaf lay in the tray at the start and one was baked from the wheat fed above, so the
    // storage gains two for one portion of wheat.
    EXPECT_EQ(player.getFarm()["storage"][bread].number(), before["storage"][bread].number() + 2);
}

TEST(MachinePlay, TellsWhatIsMissing)
{
    constexpr int bakery = 1;
    Player player(farmAround(R"({"oid": 1, "itemid": 10, "x": 12, "y": 24})", R"("storage": {"2003": 0})"));
    player.pass(1s);
    player.tapObject(bakery);
    player.pass(0.5s);
    player.look("machine-without-wheat");
    EXPECT_TRUE(player.sees("Plant some first!"));
}

TEST(MachinePlay, AnOperationPointFinishesTheWorkAtOnce)
{
    constexpr int hurry = 17; ///< the button at the end of the bar
    const struct
    {
        int machine;
        const char* product;
    } machines[] = {{1, "2110"}, {2, "2211"}, {3, "2212"}};
    // There is one portion of material for each machine and one point for each hurry, so a machine
    // that took more than its share would leave another one without.
    Player player(
        farmAround(R"({"oid": 1, "itemid": 10, "x": 12, "y": 24}, {"oid": 2, "itemid": 2201, "x": 24, "y": 24},
        {"oid": 3, "itemid": 2202, "x": 24, "y": 36})",
                   R"("op": 3, "storage": {"2003": 1, "2105": 1, "2048": 1, "2110": 0, "2211": 0, "2212": 0})"));
    player.pass(1s);
    for (const auto& [machine, product] : machines)
    {
        player.tapObject(machine); // feeds it
        player.pass(4s);
        // The machine is at work now, so this tap opens the bar with the hurry button.
        player.tapObject(machine);
        player.pass(1s);
        player.look("machine-hurried-" + std::to_string(machine));
        player.tap(hurry);
        player.pass(3s);
        player.tapObject(machine);
        player.pass(8s);
        EXPECT_EQ(player.getFarm()["storage"][product].number(), 1) << product;
    }
    // Three machines were hurried and three points were there, so each hurry cost exactly one.
    EXPECT_EQ(player.getFarm()["op"].number(), 0);
    EXPECT_EQ(findDisagreement(player), "");
}
