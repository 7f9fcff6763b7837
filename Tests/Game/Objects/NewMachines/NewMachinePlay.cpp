/*
 * Plays the new machines through taps and passing time: choosing a product, feeding, collecting,
 * moving, selling, building and learning a recipe. Each test starts a player from JSON that sets
 * storage, gifts or map objects, lets time pass, and then compares the calls the game saved or the
 * farm that results. Time has to pass between taps, because work, animations and panels need it
 * before the next tap can find its target. The last test is different: it puts a demo kitchen
 * straight into the scene and counts the dishes in its node tree.
 */
#include "Engine/Base/Array.h"
#include "Engine/Scene/Director.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Objects/NewMachines/MachineDemo.h"
#include "Game/Objects/NewMachines/NewMachine.h"
#include "Game/Objects/NewMachines/NewMachineController.h"
#include "Game/Objects/Popups/MoveRingTags.h"
#include "Tests/Game/Objects/Machines/ChooseProduct.h"
#include "Tests/Play/Agreement.h"
#include "Tests/Play/FarmAround.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
constexpr int dairy = 2201;
constexpr const char* goatsMilk = "2137";
constexpr const char* cheese = "2211";
constexpr const char* butter = "2213";
}

TEST(NewMachinePlay, MakesWhatIsChosen)
{
    Player player(R"({"storage": {"2137": 3}})");
    player.pass(1s);
    // The starting JSON places no dairy, so the one on the default farm is looked up by item
    // number. Taps need its oid, which is a different number from the item number.
    const int machine = static_cast<int>(player.findObject(dairy)["oid"].number());
    // Taken before the waiting cheese is collected, so that the final check can expect exactly one
    // more cheese than here.
    const Json before = player.getFarm();
    player.pass(70s); // what was in work when the farm was left
    player.tapObject(machine);
    player.pass(1s);
    EXPECT_EQ(player.saved("collect_product")["items"][0]["last_product"], cheese);

    // The choice is set on the controller directly and not through the panel. Option 1 is the one
    // that makes butter, as the last collection shows. It has to be set before the next tap, since
    // that tap feeds the machine for the chosen product.
    player.ask(
        []
        {
            auto* const map = mapOnScreen();
            static_cast<NewMachine*>(map->getSpecifiedIndexObjects(0, dairy))->getController()->changeOptionIndex(1);
        });
    player.tapObject(machine);
    player.pass(1s);
    player.look("dairy-fed");
    EXPECT_EQ(player.saved("select_raw_material")["objects"][0]["current_raw_materials"], goatsMilk);
    EXPECT_EQ(player.saved("feed_object")["objects"][0]["raw_material"], goatsMilk);

    // The restart comes between feeding and collecting, so the butter can only come from what was
    // saved and not from objects still in memory.
    player.restart();
    player.pass(1s);
    player.pass(95s);
    player.tapObject(machine);
    player.pass(8s);
    EXPECT_EQ(player.saved("collect_product")["items"][0]["last_product"], butter);
    EXPECT_EQ(player.getFarm()["storage"][butter].number(), 1);
    EXPECT_EQ(player.getFarm()["storage"][cheese].number(), before["storage"][cheese].number() + 1);
    // Three goat's milk at the start less the one that was fed leaves 2. A second feeding by the
    // collecting tap would show up here as 1.
    EXPECT_EQ(player.getFarm()["storage"][goatsMilk].number(), 2);
}

TEST(NewMachinePlay, PressesJuiceWhileItIsMoved)
{
    // This is the oid from the map below, for taps and places. The lookups further down use 2202,
    // the item number of the same machine.
    constexpr int juicer = 1;
    Player player(R"({"storage": {"2048": 5, "2060": 5}, "map": {"map": [
        {"oid": 1, "itemid": 2202, "x": 12, "y": 24}, {"oid": 2, "itemid": 2203, "x": 24, "y": 24}]}})");
    player.pass(1s);
    player.tapObject(juicer);
    player.pass(1s);

    player.tap(HUDTag::tools);
    player.tap(HUDTag::move);
    player.tapObject(juicer);
    player.pass(1s);
    // The machine's working time runs out while the move is still unconfirmed, which is the case
    // this test is about.
    player.pass(70s);
    player.drag({player.getPlace(juicer), player.getPlace(juicer) + engine::Point(0, 160)});
    player.pass(1s);
    player.tap(MoveRingTag::tick);
    player.pass(1s);
    // The move tool is put down first, because with it in hand a tap on the juicer is meant for
    // moving and not for collecting.
    player.tap(HUDTag::state);
    player.pass(1s);
    player.tapObject(juicer);
    player.pass(8s);
    EXPECT_EQ(player.saved("collect_product")["items"][0]["last_product"], "2212");
    EXPECT_NE(player.findObject(2202)["x"], 12);

    // The juicer was emptied above, so this tap sets it to work again and the sale falls into its
    // working time. The 70 seconds then run past the moment at which that work would have ended.
    player.tapObject(juicer);
    player.ask(
        []
        {
            auto* const map = mapOnScreen();
            map->sellObject(map->getSpecifiedIndexObjects(0, 2202), true);
        });
    player.pass(70s); // nobody misses a machine that was sold while it worked
    EXPECT_FALSE(player.findObject(2202));
}

TEST(NewMachinePlay, IsBuiltAndWorksAtOnce)
{
    constexpr int parlour = 1;
    constexpr int fromBarn = 3; ///< the button beside a material that the barn has
    Player player(farmAround(R"({"oid": 1, "itemid": 2204, "x": 12, "y": 24, "under_construction": 1})",
                             R"("storage": {"8018": 5, "2105": 5})"));
    player.pass(1s);
    player.tapObject(parlour);
    // The button below exists only once the building panel is open, so its text is awaited before
    // the tap.
    player.waitFor("0 / 3");
    player.tap(fromBarn);
    player.tap("OK");
    // Kept short so that the picture catches the parlour while it rises. The longer pass after it
    // lets the rising end before the next tap.
    player.pass(0.3s);
    player.look("parlour-rises");
    player.pass(3s);
    player.tapObject(parlour);
    player.pass(8s);
    player.look("parlour-works");
    const Json built = player.findObject(2204);
    EXPECT_EQ(built["under_construction"], 0);
    // The single tap after building put in one material, so the first list holds one entry.
    EXPECT_EQ(built["raw_materials"][0].size(), 1u);
}

TEST(NewMachinePlay, LearnsARecipeFromTheGiftBox)
{
    constexpr int machine = 1;
    constexpr const char* honey = "46";
    // The recipe lies in the first row of the gift box.
    Player player(farmAround(R"({"oid": 1, "itemid": 2201, "x": 12, "y": 24})",
                             R"("gifts": {"2212": 0, "2215": 0, "2217": 0, "2223": 0, "2224": 0, "2237": 1},
                                "storage": {"46": 1})"));
    player.pass(1s);
    player.tap(HUDTag::giftBox);
    player.waitFor("Gifts/");
    player.tap("All");
    player.pass(1s);
    player.tapBeside("Recipe for honey cream", "Use");
    player.pass(1s);
    player.look("recipe-learnt");
    // The option button hangs on the machine in the map, so its place is asked from the machine
    // and turned into a point on the surface that can be tapped.
    const engine::Point choice = player.ask(
        []
        {
            auto* const map = mapOnScreen();
            auto* const object = static_cast<NewMachine*>(map->getSpecifiedIndexObjects(0, dairy));
            return Hands::toSurface(object->getMachineOptionScreenPosition()).value_or(engine::Point());
        });
    player.tap(choice.x, choice.y);
    player.pass(2s);
    player.look("recipe-offered");
    // The product has its own number. The recipe in the gift box is item 2237.
    constexpr int honeyCream = 2238;
    chooseProduct(player, honeyCream);
    player.waitFor("Honey cream");
    player.back();
    player.pass(1s);
    player.tapObject(machine);
    player.pass(2s);
    EXPECT_EQ(player.saved("feed_object")["objects"][0]["raw_material"], honey);
    player.pass(100s);
    player.tapObject(machine);
    player.pass(8s);
    EXPECT_EQ(player.getFarm()["storage"]["2238"].number(), 1);
    EXPECT_EQ(findDisagreement(player), "");
}

TEST(NewMachinePlay, AShowKitchenCooksTheChosenDish)
{
    // A tag for the kitchen, by which the count below finds it again among the scene's children.
    constexpr int demo = 5000;
    Player player;
    player.ask(
        []
        {
            MachineDemo* const kitchen = MachineDemo::create();
            const engine::Size window = engine::Director::instance()->getWindowSize();
            kitchen->setPosition(window.width / 2, window.height / 2);
            GameScene::sharedInstance()->addChild(kitchen, 1000, demo);
        });
    constexpr int choice = 1;
    constexpr int inputs[] = {2, 3, 4};
    player.tap(choice);
    for (const int input : inputs)
        player.tap(input);
    // The first input is tapped a second time, after each of the three has had one tap.
    player.tap(inputs[0]);
    player.pass(3s);
    player.pass(5s);
    // Walks from the kitchen to its first child, the layout, then to the tray by tag, and counts
    // what lies in the tray's first child. Two of these steps rely on the order of children, so a
    // node added in front would change what is counted.
    const auto countDishes = []
    {
        constexpr int tray = 7;
        const engine::Node* const layout =
            static_cast<engine::Node*>(GameScene::sharedInstance()->childByTag(demo)->getChildren()->first());
        return static_cast<engine::Node*>(layout->childByTag(tray)->getChildren()->first())->getChildren()->count();
    };
    EXPECT_EQ(player.ask(countDishes), 1);
}
