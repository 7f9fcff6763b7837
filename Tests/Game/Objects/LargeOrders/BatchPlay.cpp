/*
 * Plays large orders, in which a machine makes ten of a product in one go, from the drawer at the
 * lower rim of the screen. The drawer is opened with its handle, a machine is tapped, the amount
 * is raised and the order started; later it is finished for a price or collected at the machine.
 * The handle also closes the drawer, so the tests count on knowing which state it is in. Other
 * cases follow an order to the island, into the warehouse and through a long absence.
 */
#include "Engine/Base/Array.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Farm/Scene/SceneType.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Objects/LargeOrders/CBatchProducingController.h"
#include "Game/Objects/LargeOrders/CBatchProducingLayer.h"
#include "Game/Objects/LargeOrders/CBatchProducingState.h"
#include "Game/UI/Panel/FindNode.h"
#include "Tests/Game/Farm/Island/GoToIsland.h"
#include "Tests/Play/FarmAround.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/TapNode.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
constexpr int cow = 1;

/// The drawer at the lower rim of the screen.
engine::Node* getDrawer()
{
    // Relies on the drawer being the layer's first child; it has to be looked up within the game,
    // as the helpers below do in their lambdas.
    return static_cast<engine::Node*>(CBatchProducingLayer::getInstance()->getChildren()->first());
}

void tapHandle(Player& player)
{
    tapNode(player, [] { return findNode(getDrawer(), {2}); });
}

void tapButton(Player& player, int tag)
{
    tapNode(
        player,
        [](int button) {
            // The buttons lie one level deeper than the handle, inside the node with tag 10. The
            // button's own tag is passed on as an argument, so the lambda captures nothing.
            return findNode(getDrawer(), {10, button});
        },
        tag);
}

/// The drawer explains itself.
void readHelp(Player& player)
{
    constexpr int questionMark = 2;
    player.pass(1s);
    tapButton(player, questionMark);
    player.pass(1s);
    player.look("batch-help");
    player.back();
    player.pass(1s);
}
}

// Carries one order from its start to the collected goods, then checks that the cow works normally
// again.
TEST(BatchPlay, MakesManyOfOneProductAtAStretch)
{
    constexpr int lightning = 0;
    Player player(farmAround(R"({"oid": 1, "itemid": 5, "x": 14, "y": 15})",
                             R"("level": 16, "experience": 6100, "op": 100, "storage": {"2003": 20, "2105": 0})"));
    tapHandle(player);
    readHelp(player);
    player.pass(4s); // what to tap has been said
    player.tapObject(cow);
    player.waitFor("A large order");
    player.tap("+10");
    player.pass(1s);
    player.look("batch-setup");
    player.tap("Start");
    Json started = player.saved("start_batch_product");
    // Ten products take ten of the 20 in storage, one for each. The amount is sent as text.
    EXPECT_EQ(started["qty"], "10");
    EXPECT_EQ(player.getFarm()["storage"]["2003"].number(), 10);
    player.pass(3s);

    player.restart();
    // The drawer is closed again after a restart, while the order goes on.
    tapHandle(player);
    player.pass(5min);
    player.look("batch-half");
    tapButton(player, lightning);
    player.pass(2min); // the price falls, but this one was agreed to
    player.tap("OK");
    // The call must carry the price shown before the two minutes passed, although a new
    // calculation would give less.
    EXPECT_EQ(player.saved("fast_batch_product")["op"], "5");
    player.pass(3s);
    player.look("batch-ready");
    player.tapObject(cow);
    EXPECT_EQ(player.saved("end_batch_product")["last_product"], "2105");
    EXPECT_EQ(player.getFarm()["storage"]["2105"].number(), 10);
    player.pass(2s);

    // Closes the drawer, so that the next tap gives the cow its usual work instead of a large
    // order.
    tapHandle(player);
    player.pass(1s);
    player.tapObject(cow); // which works on as usual
    player.pass(70s);
    player.tapObject(cow);
    player.pass(5s);
    EXPECT_EQ(player.saved("collect_product")["items"][0]["last_product"], "2105");
    // Ten from the order and one from the usual work make eleven.
    EXPECT_EQ(player.getFarm()["storage"]["2105"].number(), 11);
}

TEST(BatchPlay, AnOrderIsFoundFromTheIsland)
{
    // Used both as a value to ask for and as a condition to wait for.
    const auto isHome = [] { return currentScene() == SceneTypeDefault; };
    Player player(farmAround(R"({"oid": 1, "itemid": 5, "x": 14, "y": 15})",
                             R"("level": 16, "experience": 6100, "op": 100, "storage": {"2003": 20})"));
    tapHandle(player);
    player.pass(1s);
    player.tapObject(cow);
    player.tap("+10");
    player.tap("Start");
    player.pass(3s);
    // The drawer is closed for the journey and opened anew on the island, where the order must be
    // listed too.
    tapHandle(player);
    player.pass(1s);
    goToIsland(player);
    tapHandle(player);
    player.pass(1s);
    player.tap("0/10");
    player.waitFor("This order runs on the farm.");
    player.look("batch-elsewhere");
    // Staying must not change the scene. The same entry is then tapped a second time and the OK
    // leads back to the farm.
    player.tap("Stay");
    player.pass(1s);
    EXPECT_FALSE(player.ask(isHome));
    player.tap("0/10");
    player.tap("OK");
    player.waitFor(isHome);
}

TEST(BatchPlay, AnOrderWaitsWhileItsMachineIsStored)
{
    constexpr int patisserie = 1;
    // Counts finished orders, not single products.
    const auto countReady = []
    { return controllers()->getBatchProducingController()->getContext()->getCurrentFinished(); };
    Player player(farmAround(R"({"oid": 1, "itemid": 2205, "x": 12, "y": 24},
                                      {"oid": 2, "itemid": 30005, "x": 34, "y": 34, "upgrade_level": 1})",
                             R"("level": 16, "experience": 6100, "op": 100, "storage": {"2111": 20})"));
    tapHandle(player);
    player.pass(1s);
    player.tapObject(patisserie);
    player.tap("+10");
    player.tap("Start");
    player.pass(2s);
    tapHandle(player);
    player.pass(1s);
    player.tap(HUDTag::tools);
    player.tap(HUDTag::storage);
    player.tapObject(patisserie);
    player.tap("Done");
    player.pass(1s);
    tapHandle(player);
    player.pass(5s); // what to tap has been said
    player.tap("0/10");
    player.waitFor("It stands in the warehouse.");
    player.pass(1s);
    player.look("batch-stored");
    // Sixteen minutes are enough for the same order when the machine stands on the farm, as the
    // test of its mastery shows. In the warehouse it must not advance.
    player.pass(16min);
    EXPECT_EQ(player.ask(countReady), 0);
}

// Two fingers touch the start button and a product at the same moment. The second touch must not
// alter the order that the first has just begun.
TEST(BatchPlay, AnOrderThatHasBegunStaysAsItIs)
{
    Player player(farmAround(R"({"oid": 1, "itemid": 5, "x": 14, "y": 15})",
                             R"("level": 16, "experience": 6100, "op": 100, "storage": {"2003": 10})"));
    tapHandle(player);
    readHelp(player);
    player.tapObject(cow);
    player.waitFor("A large order");
    player.tap("+10");
    player.pass(1s);
    player.ask(
        []
        {
            constexpr engine::Point product(640, 297);
            // Start has to be visible here, because the result of the search is used without a
            // check.
            Hands::get().tapTwo(*Hands::get().find(std::string("Start")), product);
        });
    const auto countOrdered = []
    {
        const engine::Array* const orders = controllers()->getBatchProducingController()->getContext()->getStateList();
        // There is one order in the list, so the first is the one just started.
        return static_cast<CBatchProducingState*>(orders->first())->getProductCount();
    };
    EXPECT_EQ(player.ask(countOrdered), 10);
}

// Mastery starts at 1 and grows by the ten products of the order to 11. The absence also covers
// the message that tells the player the order is ready.
TEST(BatchPlay, TeachesTheMachineAsMuchAsItMade)
{
    constexpr int patisserie = 1;
    Player player(farmAround(
        R"({"oid": 1, "itemid": 2205, "x": 12, "y": 12})",
        R"("level": 16, "experience": 6100, "op": 100, "storage": {"2111": 20, "2221": 0}, "machine_mastery": {"2205": 1})"));
    tapHandle(player);
    readHelp(player);
    player.tapObject(patisserie);
    player.waitFor("A large order");
    player.tap("+10");
    player.tap("Start");
    player.leave(16min);
    EXPECT_THAT(player.takeCalls(), testing::Contains(testing::HasSubstr("The large order is ready: Patisserie")));
    player.restart();
    player.pass(3s);
    player.look("batch-cupcakes");
    // The order of ten counts as one that is ready.
    const auto countReady = []
    { return controllers()->getBatchProducingController()->getContext()->getCurrentFinished(); };
    EXPECT_EQ(player.ask(countReady), 1) << "the player sees that the order is ready";
    player.tapObject(patisserie);
    // The mastery is compared after the order was collected, in the game as well as on the saved
    // farm.
    player.saved("end_batch_product");
    EXPECT_EQ(player.ask([] { return GlobalData::instance()->getPlayerData()->getMachineMastery(2205); }), 11);
    EXPECT_EQ(player.getFarm()["machine_mastery"]["2205"].number(), 11);
}
