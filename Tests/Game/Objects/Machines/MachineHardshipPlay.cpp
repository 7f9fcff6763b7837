/*
 * Puts working machines through long absences, restarts, a stay in the warehouse and a broken
 * description file, and checks that no material or product is lost or made twice. Goods in the
 * storage are read from the saved farm, products in a tray from the live map inside the game. Most
 * tests therefore restart before they count, so that what they see has gone through saving and
 * loading.
 */
#include "Engine/Base/Array.h"
#include "Engine/Files/Files.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Popups/MoveRingTags.h"
#include "Tests/Play/FarmAround.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

#include <stdexcept>

using namespace std::chrono_literals;

namespace
{
// These are the object ids of the farm below, which taps and saved requests use. The trays are
// looked up by item id instead, for example 10 for the bakery.
enum Object : int
{
    Bakery = 1,
    Cow = 2,
    Dairy = 3,
    Warehouse = 4
};
const std::string farm = farmAround(
    R"({"oid": 1, "itemid": 10, "x": 12, "y": 24}, {"oid": 2, "itemid": 5, "x": 24, "y": 24},
    {"oid": 3, "itemid": 2201, "x": 12, "y": 34}, {"oid": 4, "itemid": 30005, "x": 12, "y": 12, "upgrade_level": 1})",
    R"("storage": {"2003": 9, "2105": 3, "2110": 0, "2211": 0})");
constexpr const char* wheat = "2003";
constexpr const char* milk = "2105";
constexpr const char* bread = "2110";
constexpr const char* cheese = "2211";

// Reads the farm as it was saved, not the live game, so the player has to have sent his changes
// before the count is right.
int countGoods(Player& player, const char* itemId)
{
    return static_cast<int>(player.getFarm()["storage"][itemId].number());
}

/// What lies in the tray of the first object of an item.
int countProducts(Player& player, int itemId)
{
    // The lambda runs in the game and can't capture anything from the test, so the item id is
    // handed over as an argument.
    return player.ask(
        [](int id)
        {
            GameMap* const map = mapOnScreen();
            return map->getSpecifiedIndexObjects(0, id)->m_areaData->curr_products->count();
        },
        itemId);
}

/// As often as an impatient finger does it.
void tapOften(Player& player, int object)
{
    // Five taps are more than a machine takes in: the wheat falls from 9 to 3 when bakery and cow
    // are fed, three for each. The surplus taps must do no harm, and the pause lets the filling
    // and collecting finish.
    for (int i = 0; i < 5; ++i)
        player.tapObject(object);
    player.pass(15s);
}
}

TEST(MachineHardshipPlay, HoursAwayMakeWhatWasFedAndNoMore)
{
    Player player(farm);
    player.pass(1s);
    for (const int object : {Bakery, Cow, Dairy})
        tapOften(player, object);
    EXPECT_EQ(countGoods(player, wheat), 3);
    EXPECT_EQ(countGoods(player, milk), 0);
    player.leave(5h);
    player.pass(10s);
    player.look("machines-after-hours");
    EXPECT_EQ(countProducts(player, 10), 3);
    EXPECT_EQ(countProducts(player, 5), 3);
    // This count serves the message alone. The dairy is judged after the restart, and a failure
    // then tells whether the products were missing before it.
    const int before = countProducts(player, 2201);
    player.restart();
    player.pass(1s);
    EXPECT_EQ(countProducts(player, 10), 3);
    EXPECT_EQ(countProducts(player, 5), 3);
    EXPECT_EQ(countProducts(player, 2201), 3) << "there were " << before << " before the restart";
    // The same taps now empty the trays, since the machines have nothing left to work on.
    for (const int object : {Bakery, Cow, Dairy})
        tapOften(player, object);
    player.restart();
    EXPECT_EQ(countGoods(player, bread), 3);
    EXPECT_EQ(countGoods(player, cheese), 3);
}

TEST(MachineHardshipPlay, AnotherStartFindsTheWorkWhereItWas)
{
    Player player(farm);
    player.pass(1s);
    player.tapObject(Bakery);
    player.tapObject(Bakery);
    player.pass(100s); // the first loaf is ready, and the second one needs 20 seconds more
    // Takes the first loaf out, so the one counted at the end can only be the second. It needed 20
    // seconds more, and 25 pass after the restart.
    player.tapObject(Bakery);
    player.restart();
    player.pass(25s);
    EXPECT_EQ(countProducts(player, 10), 1);
}

TEST(MachineHardshipPlay, AMachineStoredAtWorkLosesNothing)
{
    Player player(farm);
    player.pass(1s);
    for (int i = 0; i < 3; ++i)
        player.tapObject(Bakery);
    player.pass(1s); // two are still being filled in
    player.tap(HUDTag::tools);
    player.pass(1s);
    player.tap(HUDTag::storage);
    player.pass(1s);
    player.tapObject(Bakery);
    player.pass(1s);
    player.tap("Done");
    EXPECT_EQ(player.saved("move_to_storehouse")["oid"], Bakery);
    // The bakery lies in the warehouse while this time passes and the game restarts. Its three
    // portions have to come back with it.
    player.pass(30s);
    player.restart();
    player.pass(1s);

    player.ask([] { GameScene::sharedInstance()->showWarehouseLayer(10); });
    player.pass(1s);
    player.tap("Take out");
    player.pass(1s);
    player.tap(MoveRingTag::tick);
    // Two loaves take 120 seconds in the test above, so three need 180, and four minutes are
    // enough even if the work starts from the beginning.
    player.pass(4min);
    player.look("machine-taken-out");
    EXPECT_EQ(countProducts(player, 10), 3);
    tapOften(player, Bakery);
    player.restart();
    EXPECT_EQ(countGoods(player, bread), 3);
}

TEST(MachineHardshipPlay, AFlockIsNoSlowerAfterAnotherStart)
{
    constexpr int henHouse = 1;
    Player player(
        farmAround(R"({"oid": 1, "itemid": 11, "x": 24, "y": 24, "animals": 3})", R"("storage": {"2004": 3})"));
    player.pass(1s);
    tapOften(player, henHouse);
    // With the 15 seconds in tapOften about 95 have passed. That is enough for three eggs at 30
    // seconds each, but at the pace of a single hen there would be two, as the third one comes
    // after 120.
    player.pass(80s); // three hens lay an egg in 30 seconds, one in 40
    player.restart();
    player.pass(1s);
    EXPECT_EQ(countProducts(player, 11), 3);
}

TEST(MachineHardshipPlay, ADamagedMachineStandsStillAndTheFarmGoesOn)
{
    Player player(farm);
    player.ask(
        []
        {
            const std::string file = QMUtils::getResourcePath() + "/10/maker.json";
            // Without this check a wrong path would leave the real description in use, and the
            // test would pass without having damaged anything.
            if (!engine::Files::exists(file))
                throw std::runtime_error("the bakery has no description to damage");
            engine::Files::replace(file,
                                   R"({"machine_inputs": [7, [1], ["x", "1", "-3", "9"]], "machine_parts": {"1": 2},
                    "machine_animation": [["1", "0", "5", "77", []], ["1", "1", "5", "1"]], "machine_outputs": ["1"]})");
        });
    // The restart makes the game load the broken description: entries of the wrong type, a
    // negative number and lists that are too short.
    player.restart();
    player.pass(1s);
    player.tapObject(Bakery);
    player.pass(5s);
    tapOften(player, Cow);
    // Of 9 portions the cow ate three. The broken bakery took none, although it was tapped first.
    EXPECT_EQ(countGoods(player, wheat), 6);
}
