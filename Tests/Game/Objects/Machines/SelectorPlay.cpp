/*
 * Plays the choice of a machine's product at the classic popcorn stand, at the newer patisserie
 * and in a simple popup. The place of the icon is asked from the live map, a tap there opens the
 * selector, and sliding a product into its frame makes the choice, which is saved as the raw
 * material of that product. The tests then check that the choice survives a restart, the
 * warehouse, locked recipes, a sale and a change of scene, and that a limited offer from a Lua
 * script shows up and goes away.
 */
#include "Engine/Script/LuaEngine.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Objects/Machines/MachineInput.h"
#include "Game/Objects/Machines/MachineMultiSelectorPopup.h"
#include "Game/Objects/Machines/MakerUI.h"
#include "Game/Objects/NewMachines/INewMachineView.h"
#include "Game/Objects/NewMachines/NewMachine.h"
#include "Game/Objects/NewMachines/NewMachineController.h"
#include "Game/Objects/Popups/MoveRingTags.h"
#include "Tests/Game/Farm/Island/GoToIsland.h"
#include "Tests/Game/Objects/Machines/ChooseProduct.h"
#include "Tests/Play/FarmAround.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/TapNode.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
// Honey is the material of both the sweet and the honey cake, so either choice is saved as this
// id.
constexpr const char* honey = "46";

// These are the item ids by which findProduct looks for a cell, and under which the finished goods
// lie in the storage.
enum Product : int
{
    Sweet = 2122,
    Cupcake = 2221,
    HoneyCake = 2222,
    ApplePie = 2223
};

/// The same at a newer machine.
engine::Point getPlaceOfRecipe(Player& player)
{
    return player.ask(
        []
        {
            // The cast is unchecked, so item 2205 has to be a machine of the newer kind and has to
            // stand on the map already. The view gives the position of its recipe icon.
            auto* const machine = static_cast<NewMachine*>(mapOnScreen()->getSpecifiedIndexObjects(0, 2205));
            INewMachineView* const view = machine->getController()->getView();
            return Hands::toSurface(view->getMachineOptionScreenPosition()).value_or(engine::Point());
        });
}

/// Honey sweets are on offer until somebody ends it.
constexpr const char* offer = R"(
    require "limited_product.launcher"
    isOfferOn = true
    limited_product_dispatch = function(command, arguments)
        local answers = {
            isReady = isOfferOn,
            isInBarnTipPeriod = false,
            isLimitedItem = arguments[1] == 2122,
            isActiveLimitedItem = isOfferOn and arguments[1] == 2122,
            isInLimitedList = arguments[1] == 2120,
            getLeftTimeStr = "01:00:00",
            getLimitedItemList = "2122,46,2211,2221,2222,2223,2601,2605,",
        }
        if command == "initLabel" then arguments[1]:setString("Only this week!") end
        if command == "updateCountDown" then arguments[1]:setString("01:00:00") end
        if command == "initLimitedCell" then
            arguments[2]:childByTag(2):setString(GlobalData:instance():getStoreData(arguments[1]):getName())
            arguments[2]:childByTag(3):setString("Double price")
        end
        return 1, answers[command]
    end)";
}

TEST(SelectorPlay, AClassicMachineMakesWhatIsChosen)
{
    constexpr int stand = 1;
    Player player(farmAround(R"({"oid": 1, "itemid": 2120, "x": 12, "y": 24})", R"("storage": {"46": 2})"));
    player.pass(1s);
    // Kept for the comparison after the selector has closed, when the icon has to be back at the
    // same place.
    const engine::Point choice = getPlaceOfChoice(player);
    player.tap(choice.x, choice.y);
    player.waitFor("Popcorn stand");
    player.pass(1s);
    player.look("selector");
    // This tap is for the tip. The choice itself is made further down by sliding the product into
    // the frame.
    tapNode(player, [] { return findProduct(Sweet); });
    player.pass(0.5s);
    player.look("selector-tip");
    player.pass(4s);

    chooseProduct(player, Sweet);
    // The request names the material and not the product: sweet 2122 is chosen, honey 46 is sent.
    EXPECT_EQ(player.saved("select_raw_material")["objects"][0]["current_raw_materials"], honey);
    player.back();
    player.pass(1s);
    EXPECT_NEAR(getPlaceOfChoice(player).x, choice.x, 1) << "the camera stays away";
    // From here on the machine has to know its choice from the saved farm, as the selector isn't
    // opened again.
    player.restart();

    player.tapObject(stand);
    player.pass(2s);
    // The feeding proves that the choice counts for the work and not just for the icon.
    EXPECT_EQ(player.saved("feed_object")["objects"][0]["raw_material"], honey);
    player.pass(50s);
    player.tapObject(stand);
    player.pass(5s);
    EXPECT_EQ(player.saved("collect_product")["items"][0]["last_product"], Sweet);
    EXPECT_EQ(player.getFarm()["storage"][std::to_string(Sweet).c_str()].number(), 1);
}

TEST(SelectorPlay, AChoiceOutlastsTheWarehouse)
{
    constexpr int stand = 1;
    // This farm is given whole, as it needs a warehouse next to the stand for the machine to be
    // stored in.
    Player player(R"({"map": {"map": [{"oid": 1, "itemid": 2120, "x": 12, "y": 24},
        {"oid": 2, "itemid": 30005, "x": 34, "y": 34, "upgrade_level": 1}]}})");
    player.pass(1s);
    const engine::Point choice = getPlaceOfChoice(player);
    player.tap(choice.x, choice.y);
    player.waitFor("Popcorn stand");
    player.pass(1s);
    chooseProduct(player, Sweet);
    player.back();
    player.pass(1s);

    player.tap(HUDTag::tools);
    player.pass(1s);
    player.tap(HUDTag::storage);
    player.pass(1s);
    // In the storing mode this tap puts the stand away instead of feeding it.
    player.tapObject(stand);
    player.pass(1s);
    player.tap("Done");
    player.pass(1s);
    // Opens the warehouse at the stand's own item, so that the button to take it out belongs to
    // it.
    player.ask([] { GameScene::sharedInstance()->showWarehouseLayer(popcornStand); });
    player.pass(1s);
    player.tap("Take out");
    player.pass(1s);
    // The stand that was taken out still hangs in the move ring. The tick sets it down, and only
    // then is it looked up on the map again.
    player.tap(MoveRingTag::tick);
    player.pass(1s);
    const auto getChoice = []
    {
        auto* const maker = static_cast<MakerUI*>(mapOnScreen()->getSpecifiedIndexObjects(0, popcornStand));
        return maker->getMachineInputs().front()->getCurrentInputMaterialIndex();
    };
    // Materials are counted from 0, and honey is the second one, so a stand that had forgotten its
    // choice would fall back to another index.
    EXPECT_EQ(player.ask(getChoice), 1);
}

TEST(SelectorPlay, MasteryOfANewerMachineUnlocksItsRecipes)
{
    constexpr int patisserie = 1;
    constexpr int explanation = 1; ///< the button with the star
    // It takes 2 points for the honey cake, and 5 for the apple pie.
    Player player(farmAround(R"({"oid": 1, "itemid": 2205, "x": 12, "y": 24, "products": ["2221"]})",
                             R"("storage": {"46": 2}, "machine_mastery": {"2205": 1})"));
    player.pass(1s);
    player.tapObject(patisserie);
    player.pass(8s);
    // Collecting the cupcake brings the mastery from 1 to 2. That unlocks the honey cake at 2
    // points and leaves the apple pie at 5 locked.
    EXPECT_EQ(player.getFarm()["machine_mastery"]["2205"].number(), 2);

    const engine::Point choice = getPlaceOfRecipe(player);
    player.tap(choice.x, choice.y);
    player.waitFor("Patisserie");
    player.pass(1s);
    player.look("selector-mastery");
    player.tap(explanation);
    // The explanation counts towards the next recipe: 2 points are there and the apple pie takes
    // 5.
    player.waitFor("2/5");
    player.pass(1s);
    player.look("selector-mastery-explained");
    player.tap(640, 600); // beside it
    player.pass(1s);

    // The locked recipe can be slid into the frame as well. It comes first, so that the choice
    // saved afterwards has to be the honey cake's.
    chooseProduct(player, ApplePie);
    player.look("selector-locked");
    chooseProduct(player, HoneyCake);
    EXPECT_EQ(player.saved("select_raw_material")["objects"][0]["current_raw_materials"], honey);
    player.tap(640, 600); // beside it
    player.pass(1s);
    // Both the unlocked recipe and the choice have to come back from the saved farm before the
    // machine is fed.
    player.restart();

    player.tapObject(patisserie);
    player.pass(100s);
    player.look("selector-cake");
    player.tapObject(patisserie);
    player.pass(8s);
    EXPECT_EQ(player.getFarm()["storage"]["2222"].number(), 1);

    // Nobody can choose for a machine that was sold meanwhile.
    player.tap(choice.x, choice.y);
    player.waitFor("Patisserie");
    player.pass(1s);
    // Sells the machine while its selector is still open. The slide that follows then meets a
    // panel whose machine has left the map, and closing it has to work all the same.
    player.ask([] { mapOnScreen()->sellObject(mapOnScreen()->getSpecifiedIndexObjects(0, 2205), true); });
    chooseProduct(player, Cupcake);
    player.back();
    player.pass(1s);
    EXPECT_FALSE(player.sees("Patisserie"));
}

TEST(SelectorPlay, DoesNotWaitForThePlayersReturn)
{
    Player player(farmAround(R"({"oid": 1, "itemid": 2205, "x": 12, "y": 24})"));
    // The way to the island is taken twice, once before it is built and once after, as the change
    // of scene may take a different time.
    for (const bool isIslandBuilt : {false, true})
    {
        player.pass(2s);
        // One finger leads to the island, the other one would open the selector.
        player.ask([](const engine::Point& choice, const engine::Point& way)
                   { return Hands::get().tapTwo(way, choice), 0; },
                   getPlaceOfRecipe(player), waitForPlace(player, HUDTag::secondFarm));
        // Both fingers came down together. The test waits until the island has won before it goes
        // home and looks for a selector that was left open.
        player.waitFor([] { return isOn<SceneTypeSecondFarm>(); });
        player.pass(2s);
        goHome(player);
        EXPECT_FALSE(player.sees("Patisserie")) << isIslandBuilt;
    }
}

TEST(SelectorPlay, ASimplePopupOffersTheSame)
{
    Player player(farmAround(R"({"oid": 1, "itemid": 2120, "x": 12, "y": 24})", R"("storage": {"46": 2})"));
    player.pass(1s);
    const auto show = []
    {
        auto* const stand = static_cast<MakerUI*>(mapOnScreen()->getSpecifiedIndexObjects(0, popcornStand));
        // The popup is opened directly on the stand's first input, without a tap on the icon.
        MachineMultiSelectorPopup::show(stand->getMachineInputs().front());
    };
    player.ask(show);
    player.pass(1s);
    player.look("selector-simple");
    constexpr int second = 1;
    // The entries are tagged from 0, so tag 1 is the second one, the honey sweet.
    tapIn<MachineMultiSelectorPopup>(player, second);
    player.waitFor("Honey sweet:");
    EXPECT_EQ(player.saved("select_raw_material")["objects"][0]["current_raw_materials"], honey);
    player.tap("Go on");
    player.pass(1s);
    EXPECT_FALSE(player.sees("Honey sweet:"));

    // The back key gives the screen back as well.
    player.ask(show);
    player.pass(1s);
    player.back();
    player.pass(1s);
    // A popup that still held the touches would swallow this tap, and the store layer would not
    // open.
    player.tap(HUDTag::barn);
    player.waitFor([] { return GameScene::sharedInstance()->hasLayer("StoreLayer"); });
}

TEST(SelectorPlay, WhatIsOnOfferStandsFirstAndHasItsTabInTheBarn)
{
    constexpr int offerTab = 110;
    Player player(farmAround(R"({"oid": 1, "itemid": 2120, "x": 12, "y": 24})", R"("storage": {"46": 2})"));
    player.pass(1s);
    // The script has to run before the selector opens, since it replaces the function that answers
    // whether there is an offer.
    player.ask([] { engine::LuaEngine::instance()->executeString(offer); });
    const engine::Point choice = getPlaceOfChoice(player);
    player.tap(choice.x, choice.y);
    // The sweet is in sight without any sliding, which shows that the offer has moved it to the
    // front.
    player.waitFor("Honey sweet");
    player.pass(1s);
    player.look("selector-offer");
    player.back();
    player.pass(1s);

    player.tap(HUDTag::barn);
    player.pass(1s);
    player.tap(offerTab);
    player.waitFor("Double price");
    player.pass(1s);
    player.look("barn-offer");
    // The flag is a global of the script and the answers are put together anew at each call, so
    // changing it is enough to end the offer while the barn is open.
    player.ask([] { engine::LuaEngine::instance()->executeString("isOfferOn = false"); });
    player.pass(2s);
    EXPECT_FALSE(player.sees("Double price"));
}
