/*
 * Plays the warehouse from its building site to its windows: objects are stored, taken out and
 * sold, the warehouse is built and enlarged, and unfinished buildings kept in it are completed.
 * The tests mostly tap through the windows and then check the saved action, the farm's data or the
 * coins. Objects are looked up by item id but tapped by oid, so an object's oid is fetched before
 * it is stored. Several tests start from a farm written as JSON, where the oid ties an object on
 * the map to its entries in other sections.
 */
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/GameMapState.h"
#include "Game/Farm/Map/MapData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Warehouse/WarehouseController.h"
#include "Game/Goods/Warehouse/WarehousePanelLayer.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Objects/Popups/MoveRingTags.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Tests/Play/FarmAround.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/Purse.h"
#include "Tests/Play/TapNode.h"

#include <gtest/gtest.h>

#include <filesystem>

using namespace std::chrono_literals;

namespace
{
constexpr int ferrisWheel = 2410;
constexpr int dairy = 2201;
constexpr int warehouse = 30005;
constexpr int henHouse = 11;
constexpr int sheep = 36;
constexpr int beehive = 45;
constexpr int toadstool = 50;
constexpr int pumpkin = 1004;
constexpr int fountain = 2403;
constexpr int statue = 3004;

int findId(Player& player, int itemId)
{
    return static_cast<int>(player.findObject(itemId)["oid"].number());
}

// Leaves the storing mode on: a further tapObject() stores the next object at once, until "Done"
// is tapped.
void store(Player& player, int objectId)
{
    player.tap(HUDTag::tools);
    player.pass(1s);
    player.tap(HUDTag::storage);
    player.pass(1s);
    player.tapObject(objectId);
    player.pass(1s);
}
}

TEST(WarehousePlay, KeepsWhatIsStoredUntilItIsPlacedOrSold)
{
    Player player;
    player.pass(1s);
    const int wheelId = findId(player, ferrisWheel);
    const int dairyId = findId(player, dairy);
    const int warehouseId = findId(player, warehouse);
    player.tapObject(warehouseId);
    player.pass(1s);
    player.tap("Decorations");
    player.waitFor("You haven't stored any decorations.");
    player.back();
    player.pass(1s);
    store(player, wheelId);
    player.tapObject(dairyId);
    player.pass(1s);
    player.look("warehouse-stored");
    // The two kinds are saved by different actions: a decoration goes to the decoration warehouse,
    // a building to the storehouse.
    EXPECT_EQ(player.saved("decorationWarehouseMoveIn")["oid"], wheelId);
    EXPECT_EQ(player.saved("move_to_storehouse")["oid"], dairyId);
    // Goes through objects of other kinds while storing is still on. "Done" has to be there
    // afterwards.
    for (const int other : {henHouse, sheep, beehive, toadstool, pumpkin, fountain, statue})
    {
        player.tapObject(findId(player, other));
        player.pass(1s);
    }
    player.tap("Done");
    player.pass(1s);

    player.ask([] { controllers()->getWarehouseController()->mainWarehouseLevelUp(nullptr); });
    player.pass(1s);
    player.look("warehouse-level");
    player.back();
    player.pass(1s);
    player.ask([] { controllers()->getWarehouseController()->decorationWarehouseLevelUp(); });
    player.pass(1s);
    player.look("warehouse-decoration-level");
    player.tap("gems");
    player.tap("OK");
    // Leaves time for the new level to be saved before the farm's data is read.
    player.pass(8s);
    EXPECT_EQ(player.getFarm()["decoration_warehouse"]["level"], 1);

    // From here on the game has only what was saved, so the window has to show the stored objects
    // from the farm's data.
    player.restart();
    player.pass(1s);
    player.tapObject(warehouseId);
    player.pass(1s);
    player.tap("All");
    player.pass(1s);
    player.look("warehouse-window");
    player.back();
    player.pass(1s);
    // Part of a name is enough to find a stored item. The item id that comes back then opens the
    // window at that item.
    const int found = player.ask([] { return controllers()->getWarehouseController()->searchItem("dair"); });
    EXPECT_EQ(found, dairy);
    player.ask([](int itemId) { GameScene::sharedInstance()->showWarehouseLayer(itemId); }, found);
    player.pass(1s);
    player.tap("Take out");
    player.pass(1s);
    player.look("warehouse-placing");
    player.tap(MoveRingTag::tick);
    player.pass(1s);
    EXPECT_EQ(player.saved("use_storehouse_item")["oid"], dairyId);

    player.ask([](int itemId) { GameScene::sharedInstance()->showWarehouseLayer(itemId); }, found);
    player.pass(1s);
    player.tap("Take out"); // there is none left
    player.pass(1s);
    // Nothing is left to place, so the window has to stay open and not give way to a placing.
    EXPECT_TRUE(player.ask([] { return WarehousePanelLayer::getSavedWarehouseLayer() != nullptr; }));
    player.back();
    player.pass(1s);
    player.tapObject(warehouseId);
    player.pass(1s);
    EXPECT_TRUE(player.sees("There is nothing here."));
    player.look("warehouse-empty");
    player.tap("Decorations");
    player.pass(1s);
    player.tap("All");
    player.pass(1s);
    player.look("warehouse-decorations");
    player.tapBeside("Ferris wheel", "Sell");
    player.pass(1s);
    player.look("warehouse-selling");
    // Read just before the sale, so that nothing but its 450 coins lies between the two counts.
    const int before = player.ask(getCoins);
    player.tap("Sell for 450");
    player.pass(3s);
    EXPECT_EQ(player.ask(getCoins), before + 450);
    EXPECT_EQ(player.saved("warehouseSellItems")["oids"][0], wheelId);
    EXPECT_FALSE(player.sees("Ferris wheel"));
}

TEST(WarehousePlay, ABaseAndItsPartsAreStoredApart)
{
    // The oids used in the JSON below. There "super_decoration" says that base 1 carries object 2
    // in its place 1.
    enum Object : int
    {
        Stage = 1,
        Drummer = 2
    };
    Player player(R"({"map": {"map": [{"oid": 1, "itemid": 2245, "x": 14, "y": 24},
        {"oid": 2, "itemid": 2246, "x": 14, "y": 24}, {"oid": 5, "itemid": 30005, "x": 34, "y": 34, "upgrade_level": 1}],
        "super_decoration": {"data": {"1": {"1": 2}}}}})");
    player.pass(1s);
    // Storing the base alone sets off both actions: the drummer is detached under its own oid, and
    // the stage is moved in without it.
    store(player, Stage);
    EXPECT_EQ(player.saved("detachSuperDecoration")["component_oid"], Drummer);
    EXPECT_EQ(player.saved("decorationWarehouseMoveIn")["oid"], Stage);
}

TEST(WarehousePlay, DecorationsWithoutRoomGoToTheBuildingsOrMakeRoom)
{
    constexpr int postBox = 2408;
    constexpr int stage = 2245;
    // The first capacity is 1, so the Ferris wheel fills the decoration warehouse and the
    // decorations after it each bring up a question.
    Player player(R"({"decoration_warehouse": {"setting": {"capacity": [1, 2]}}})");
    player.pass(1s);
    const int postBoxId = findId(player, postBox);
    const int stageId = findId(player, stage);
    store(player, findId(player, ferrisWheel));
    player.tapObject(postBoxId);
    player.tap("Put it there");
    player.pass(1s);
    // The post box is a decoration, but with no room among those it is saved like a building.
    EXPECT_EQ(player.saved("move_to_storehouse")["oid"], postBoxId);
    // The post box took no place among the decorations, so there is still 1 place and it is taken.
    // Enlarging leads to the next capacity, 2.
    player.tapObject(stageId);
    player.tap("Enlarge");
    player.waitFor("Room for 2 decorations");
}

TEST(WarehousePlay, WhatCannotBeFetchedIsTakenOutOnTheNextTry)
{
    Player player;
    player.pass(1s);
    const int dairyId = findId(player, dairy);
    store(player, dairyId);
    player.tap("Done");
    player.pass(8s); // until it is saved
    player.ask(
        [](int itemId)
        {
            // Removes the item's downloaded files, so that they have to be fetched again when the
            // dairy is taken out.
            const std::string& folder = getApp()->getResourceManager()->getCacheRootPath();
            std::filesystem::remove_all(folder + "/" + std::to_string(itemId));
            GameScene::sharedInstance()->showWarehouseLayer(itemId);
        },
        dairy);
    player.pass(1s);

    // The server goes away only now that the storing is saved, so that fetching is what fails.
    player.setServer(Player::Server::Away);
    player.tap("Take out");
    player.waitFor("Try again");
    player.look("warehouse-not-fetched");
    player.setServer(Player::Server::Well);
    player.tap("Try again");
    // The second try leads straight to the placing, without another visit to the warehouse.
    player.tap(MoveRingTag::tick);
    player.pass(1s);
    EXPECT_EQ(player.saved("use_storehouse_item")["oid"], dairyId);
}

TEST(WarehousePlay, NothingIsFreeAfterAPlacingThatWasCancelled)
{
    constexpr int hayBale = 100; // for 40 coins
    Player player(R"({"coins": 50})");
    player.pass(1s);
    store(player, findId(player, dairy));
    player.tap("Done");
    player.pass(1s);
    player.ask([](int itemId) { GameScene::sharedInstance()->showWarehouseLayer(itemId); }, dairy);
    player.pass(1s);
    player.tap("Take out");
    player.pass(1s);
    player.tap(MoveRingTag::cross);
    player.pass(1s);

    player.ask(
        [](int itemId)
        {
            // Starts placing a bale without the shop, so that no step of the shop comes between
            // the cancelled placing and this one.
            mapOnScreen()->setSelectedItemId(itemId);
            GameUtil::publishGameMapStateEvent(GameMapState_ornament);
        },
        hayBale);
    player.pass(1s);
    const auto countBales = []
    { return GlobalData::instance()->getMapData(SceneTypeDefault)->getAreaDataCountByID(hayBale); };
    const int before = player.ask(countBales);
    player.tap(MoveRingTag::tick);
    player.pass(1s);
    player.tap(MoveRingTag::tick);
    player.pass(1s);
    // The first tick leaves 50 - 40 = 10 coins, too few for the second. If the cancelled dairy had
    // left placing free of charge, the second tick would add another bale.
    EXPECT_EQ(player.ask(countBales), before + 1);
}

TEST(WarehousePlay, WorkersBuildTheFirstOne)
{
    constexpr const char* hire = "2 tickets";
    constexpr const char* plank = "3202";
    // The planks among the gifts are needed at the end, where 5 of the 9 go into the next level.
    Player player(farmAround(R"({"oid": 1, "itemid": 1, "x": 10, "y": 10})", R"("gifts": {"3201": 9, "3202": 9})"));
    player.pass(1s);
    player.tap(HUDTag::shop);
    player.pass(1s);
    for (const char* const shelf : {"Supplies", "Trees", "Machines", "Buildings"})
    {
        player.tap(shelf);
        player.pass(1s);
    }
    player.look("warehouse-in-the-shop");
    player.buy("Warehouse");
    player.waitFor(MoveRingTag::tick);
    player.tap(MoveRingTag::tick);
    player.pass(8s); // until it is saved
    player.look("warehouse-site");
    // The site already has the warehouse's item id. What tells the finished building apart is its
    // upgrade_level, checked after the opening.
    const int site = findId(player, warehouse);
    player.tapObject(site);
    player.pass(1s);
    player.look("warehouse-workers");
    player.tap(hire);
    player.tap("OK");
    player.pass(1s);
    player.restart(); // the first one stays
    player.tapObject(site);
    player.pass(1s);
    EXPECT_TRUE(player.sees("Hired"));
    // One worker was hired before the restart, so two more make three.
    for (int worker = 0; worker < 2; ++worker)
    {
        player.tap(hire);
        player.tap("OK");
        player.pass(1s);
    }
    player.look("warehouse-all-workers");
    player.tap("Open the warehouse");
    player.pass(3s);
    player.look("warehouse-built");
    EXPECT_EQ(player.findObject(warehouse)["upgrade_level"], 1);

    player.ask([] { controllers()->getWarehouseController()->mainWarehouseLevelUp(nullptr); });
    player.pass(1s);
    player.tap(3); // gives all planks at once
    player.tap("OK");
    player.pass(1s);
    player.look("warehouse-grows");
    player.restart();
    // The planks given so far are kept with the warehouse itself, and the restart just before
    // shows that they were saved.
    EXPECT_EQ(player.findObject(warehouse)["obtained_materials"][plank], 5);
}

TEST(WarehousePlay, InvitedFriendsHaveBuiltItByTheNextDay)
{
    // "under_construction" makes this warehouse a site, so a tap on it offers to invite friends.
    Player player(farmAround(R"({"oid": 1, "itemid": 30005, "x": 12, "y": 24, "under_construction": 1})"));
    player.pass(1s);
    player.tapObject(1);
    player.pass(1s);
    player.tap("Invite friends");
    player.waitFor("All");
    player.pass(1s);
    player.tap("All");
    player.pass(1s);
    player.look("warehouse-inviting");
    player.tap("Ask");
    player.pass(1s);
    // 26 hours are more than a day, so the next day has begun at whatever hour the test starts.
    player.leave(26h);
    player.restart();
    player.pass(1s);
    player.tapObject(1);
    player.pass(1s);
    player.tap("Open the warehouse");
    player.pass(3s);
    EXPECT_EQ(player.findObject(warehouse)["upgrade_level"], 1);
}

namespace
{
// Finishes the second of two equal sites kept in the warehouse. The argument names the section of
// the farm's data that holds the material, "storage" or "gifts", and the outcome has to be the
// same for both.
void finishSite(const std::string& materials)
{
    constexpr int finished = 3;
    constexpr int parlour = 2204;
    constexpr int useButton = 3; ///< beside a material that the player has
    // The two sites share item id and place. Only their oids, 2 and 3, which "construction"
    // repeats, tell them apart.
    Player player(farmAround(R"({"oid": 1, "itemid": 30005, "x": 12, "y": 24, "upgrade_level": 1},
        {"oid": 2, "itemid": 2204, "x": 20, "y": 24, "under_construction": 1},
        {"oid": 3, "itemid": 2204, "x": 20, "y": 24, "under_construction": 1})",
                             '"' + materials + R"(": {"8018": 5})", R"("house": {"construction": {"2": 1, "3": 1}})"));
    player.pass(1s);
    player.tapObject(1);
    player.pass(1s);
    player.tap("Sites");
    player.pass(1s);
    player.back();
    player.tapObject(1); // opens where the player left it
    player.pass(1s);
    player.look("warehouse-sites");
    player.tap(11); // what stands second
    player.waitFor("0 / 3");
    EXPECT_FALSE(player.ask([] { return CGameMapHelper::getArea(parlour) != nullptr; })) << "it isn't on the farm";
    // The site lacks 3 and the player has 5, so a single use completes it and the placing follows
    // by itself.
    player.tap(useButton);
    player.tap("OK");
    player.waitFor(MoveRingTag::tick);
    player.tap(MoveRingTag::tick);
    player.pass(1s);
    // Oid 2 has the same item id and comes first, so choosing the site by item id alone could
    // place the wrong one.
    EXPECT_EQ(player.saved("plugWarehouseMoveOut")["oid"], finished);
    // Finishing one site must not finish the other.
    EXPECT_EQ(player.findObject(parlour)["under_construction"], 1);
}
}

TEST(WarehousePlay, OfTwoSitesTheFinishedOneIsPlaced)
{
    finishSite("storage");
}

TEST(WarehousePlay, WhatGiftsFinishIsPlacedAtOnce)
{
    finishSite("gifts");
}

TEST(WarehousePlay, OfTwoSitesTheChosenOneIsSold)
{
    // The sell buttons are numbered on from 100000 in the order of the sites, so the second one
    // belongs to oid 3.
    constexpr int firstSellButton = 100000;
    constexpr int secondSellButton = 100001;
    constexpr int typedWord = 124881;
    Player player(R"({"map": {"house": {"construction": {"2": 1, "3": 1}}, "map": [
        {"oid": 1, "itemid": 30005, "x": 12, "y": 24, "upgrade_level": 1},
        {"oid": 2, "itemid": 2204, "x": 20, "y": 24, "under_construction": 1},
        {"oid": 3, "itemid": 2204, "x": 20, "y": 24, "under_construction": 1}]}})");
    player.pass(1s);
    player.tapObject(1);
    player.pass(1s);
    player.tap("Sites");
    player.pass(1s);
    // Two fingers press both sell buttons together, with the second site's button as the chosen
    // one. Both places are known before the tap, since arguments are evaluated before the call.
    player.ask([](const engine::Point& chosen, const engine::Point& other)
               { return Hands::get().tapTwo(chosen, other), 0; },
               waitForPlace(player, secondSellButton), waitForPlace(player, firstSellButton));
    player.pass(1s);
    player.look("warehouse-site-sale");
    player.tap("Sell for");
    // The sale goes through only after a word is typed, so the field is tapped first to take the
    // text.
    player.tap(typedWord);
    player.type("sell");
    player.tap("Sell");
    player.pass(1s);
    // Both sites are the same item, so the oid alone shows that the chosen one was sold.
    EXPECT_EQ(player.saved("warehouseSellItems")["oids"][0], 3);
    EXPECT_FALSE(player.sees("How many?")) << "asked by the other finger";
}
