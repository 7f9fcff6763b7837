/*
 * Plays pollination by bees and butterflies, from the choice of a plant to the message that is
 * saved about it. The bee tests run on the default farm, the butterfly tests on farms with just a
 * house and one object to fly to. What only the running game knows, such as the chosen plant, is
 * looked up by a function handed to the player.
 */
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Objects/Plants/Plant.h"
#include "Tests/Play/FarmAround.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
constexpr int beehive = 45;

/// The plant that bees have chosen, null while they look for one.
Plant* findChosenPlant()
{
    for (AreaBase* const object : mapOnScreen()->getObjects())
        if (auto* const plant = dynamic_cast<Plant*>(object); plant && plant->m_bBeeTargeted)
            return plant;
    return nullptr;
}
}

TEST(BeesPlay, PollinatesAFlowerAndBringsHoney)
{
    Player player;
    // findObject goes by item id and tapObject by object id, so the hive's oid is kept for the
    // flight and for the tap after the restart.
    const Json hive = player.findObject(beehive);
    player.pass(8s);
    const Json flight = player.saved("pollinate")["objects"][0];
    EXPECT_EQ(flight["oid"], hive["oid"].number());
    player.look("bees-pollinated");

    // On the way home the game ends. The honey is ready the next day.
    player.restart();
    player.leave(5min);
    player.pass(2s);
    player.look("bees-honey");
    player.tapObject(static_cast<int>(hive["oid"].number()));
    EXPECT_EQ(player.saved("collect_product")["items"][0]["last_product"], 46);
}

TEST(BeesPlay, LookForAnotherFlowerWhenTheirsIsGone)
{
    Player player;
    // The wait for a choice comes first, so that the 2.5 seconds after it count from a flight that
    // has a target.
    player.waitFor([] { return findChosenPlant() != nullptr; });
    player.pass(2.5s); // they have left the hive
    // As when a skill fells the tree
    EXPECT_TRUE(player.ask(
        []
        {
            Plant* const plant = findChosenPlant();
            mapOnScreen()->removeObject(plant);
            // The pointer is only compared here, not followed, because the plant has just left the
            // map. False would mean that no plant was chosen any more.
            return plant != nullptr;
        }));
    player.pass(20s);
    player.saved("pollinate");
}

TEST(BeesPlay, ButterfliesDoTheSame)
{
    constexpr int house = 1;
    Player player(farmAround(R"({"oid": 1, "itemid": 2147, "x": 24, "y": 24},
                                      {"oid": 2, "itemid": 18, "x": 30, "y": 24, "start_time": -600})"));
    player.pass(5s);
    player.look("butterflies-flying");
    player.pass(10s);
    EXPECT_EQ(player.saved("pollinate")["objects"][0]["oid"], house);
}

TEST(BeesPlay, ButterfliesMoveInWhenTheirHouseIsBuilt)
{
    constexpr int site = 1;
    constexpr int fromBarn = 3; ///< the button beside a material that the barn has
    Player player(farmAround(R"({"oid": 1, "itemid": 2147, "x": 24, "y": 24, "under_construction": 1},
        {"oid": 2, "itemid": 18, "x": 30, "y": 24, "start_time": -600})",
                             R"("storage": {"8018": 5})"));
    player.pass(1s);
    player.look("butterfly-site");
    player.tapObject(site);
    // The site asks for 2, and the storage above starts with 5.
    player.waitFor("0 / 2");
    player.tap(fromBarn);
    player.tap("OK");
    player.pass(0.3s);
    player.look("butterfly-rises");
    player.pass(15s);
    EXPECT_EQ(player.saved("pollinate")["objects"][0]["oid"], site);
    EXPECT_EQ(player.findObject(2147)["under_construction"], 0);
}
