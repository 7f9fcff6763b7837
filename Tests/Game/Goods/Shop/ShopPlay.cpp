/*
 * Plays the shop from its button on the HUD: buying supplies, placing what stands on the farm, and
 * what happens when pictures or gems are missing. A test notes coins, gems or experience first,
 * buys by name, and compares. Things with a place on the map are paid when they are set down,
 * others at once. Where it matters that the purchase lasts, the saved farm is read or the game
 * restarted.
 */
#include "Engine/Base/Array.h"
#include "Engine/Render/Sprite.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Farm/Map/AreaBaseManager.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/MapData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Shop/ShopCell.h"
#include "Game/Goods/Shop/ShopLayer.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Objects/Machines/MakerUI.h"
#include "Game/Objects/Popups/MoveRingTags.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Host/GameServer.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/Purse.h"

#include <gtest/gtest.h>

#include <filesystem>

using namespace std::chrono_literals;

TEST(ShopPlay, SellsFuelAndLetsATreeBePlaced)
{
    constexpr int price = 50;
    const auto gas = [] { return GlobalData::instance()->getPlayerData()->getGasCount(); };
    Player player;
    player.pass(1s);
    player.tap(HUDTag::shop);
    player.pass(1s);
    player.look("shop");
    player.tap("Supplies");
    player.pass(3s);
    player.look("shop-supplies");
    const int coinsBefore = player.ask(getCoins);
    const int gasBefore = player.ask(gas);
    player.buy("Can of gas");
    player.pass(1s);
    EXPECT_EQ(player.ask(getCoins), coinsBefore - price);
    EXPECT_EQ(player.ask(gas), gasBefore + 5);
    player.saved("spend_rp");
    // The counter on the screen isn't enough: the saved farm has to hold the same amount.
    EXPECT_EQ(player.getFarm()["gas"], gasBefore + 5);

    constexpr const char* barrel = "Barrel of gas";
    const int gemsBefore = player.ask(getGems);
    player.buy(barrel);
    player.pass(1s);
    player.look("shop-reminder");
    // Going back answers the reminder with no, so the gems must be untouched before the second
    // try, which is confirmed.
    player.back();
    player.pass(1s);
    EXPECT_EQ(player.ask(getGems), gemsBefore);
    player.buy(barrel);
    player.tap("OK");
    player.pass(1s);
    EXPECT_EQ(player.ask(getGems), gemsBefore - 3);
    // Both purchases are in the sum: 5 from the can and 50 from the barrel.
    EXPECT_EQ(player.ask(gas), gasBefore + 55);
    player.tap("Farming");
    player.pass(3s); // the counter of gas goes back
    player.look("shop-seeds");
    player.tap("Potato");
    player.waitFor("Gives:");
    player.pass(1s);
    player.look("shop-tip");

    player.tap("Animals");
    player.pass(1s);
    player.look("shop-animals");
    // Scrolls the shelf up by 260, to bring the pond within reach.
    player.drag({{740, 560}, {740, 300}});
    player.pass(1s);
    player.buy("Duck pond");
    player.waitFor("Ducks and geese");
    player.pass(1s);
    player.look("shop-explains");
    player.back();
    player.pass(1s);

    player.tap("Trees");
    player.pass(1s);
    player.look("shop-trees");
    player.buy("Lemon tree");
    player.pass(1s);
    player.look("shop-placing");
    // Any state but the normal one counts as placing.
    const auto isPlacing = [] { return mapOnScreen()->getState() != GameMapState_normal; };
    EXPECT_TRUE(player.ask(isPlacing));
    EXPECT_EQ(player.ask(getCoins), coinsBefore - price) << "it is paid when it stands";
}

TEST(ShopPlay, GivesExperienceAlsoForWhatHasNoPictureYet)
{
    const auto experience = [] { return GlobalData::instance()->getPlayerData()->getExperience(); };
    Player player;
    player.pass(1s);
    player.tap(HUDTag::shop);
    player.pass(1s);
    player.tap("Supplies");
    player.pass(1s);
    const int before = player.ask(experience);
    // The icons are taken out of the open cells, which leaves them as they are while a picture is
    // still missing. The purchase must get by without one and still give its 1 point of
    // experience.
    player.ask(
        []
        {
            const auto* const shop = GameScene::sharedInstance()->findPanel<ShopLayer>("ShopLayer");
            for (engine::Object* const cell : *shop->getShopCells())
                if (engine::Sprite* const icon = static_cast<ShopCell*>(cell)->getIconImage())
                    icon->removeFromParent();
        });
    player.buy("Lunch for the");
    player.pass(1s);
    EXPECT_EQ(player.ask(experience), before + 1);
}

TEST(ShopPlay, WhatWasBoughtStandsThereAfterARestart)
{
    constexpr int pigsty = 9501;
    constexpr int palm = 2407;
    // Counts in the data of the map and not among the drawn objects, so it also holds for things
    // outside the screen.
    const auto count = [](int itemId) { return GlobalData::instance()->getMapData(0)->getAreaDataCountByID(itemId); };
    Player player;
    player.pass(1s);
    const int coinsBefore = player.ask(getCoins);
    const int pigstiesBefore = player.ask(count, pigsty);
    const int palmsBefore = player.ask(count, palm);
    for (int i = 0; i < 2; ++i)
        player.drag({{1000, 600}, {200, 400}}); // the farm leaves the screen, and is shown again for what is placed
    // The list of shelves follows the one that is chosen.
    const std::vector<const char*> toThePigs = {"Supplies", "Trees", "Animals"};
    const std::vector<const char*> toThePalm = {"Machines", "Buildings", "Decorations"};
    // The second round opens the shop afresh and carries on further down the list, where the shelf
    // chosen in the first round is near.
    for (const auto& [shelves, name] : {std::pair(toThePigs, "Pigsty"), std::pair(toThePalm, "Palm")})
    {
        player.tap(HUDTag::shop);
        player.pass(1s);
        for (const char* const shelf : shelves)
        {
            player.tap(shelf);
            player.pass(1s);
        }
        player.buy(name);
        player.waitFor(MoveRingTag::tick);
        player.tap(MoveRingTag::tick);
        player.pass(1s);
        // After the tick the game offers to place another of the same kind. Without the cross, a
        // second one would still be waiting when the shop is opened again.
        player.tap(MoveRingTag::cross); // no second one
        player.pass(2s);
    }
    EXPECT_EQ(player.ask(getCoins), coinsBefore - 900 - 120);
    player.restart();
    // The same sum before and after the restart shows that the payment was saved, and that loading
    // doesn't charge again.
    EXPECT_EQ(player.ask(getCoins), coinsBefore - 900 - 120);
    EXPECT_EQ(player.ask(count, pigsty), pigstiesBefore + 1);
    EXPECT_EQ(player.findObject(pigsty)["animals"], 1) << "a sty comes with its first piglet";
    EXPECT_EQ(player.ask(count, palm), palmsBefore + 1);
}

TEST(ShopPlay, AHenThatCannotBeFetchedCostsNothingAndJoinsTheOthersOnTheNextTry)
{
    constexpr int henHouse = 11;
    // Looks at the picture of one hen in the house without creating the house. An object that
    // isn't there, is of another class or has no such picture counts as not shown.
    const auto isShown = [](int objectId, int hen)
    {
        AreaBase* const object = AreaBaseManager::sharedInstance(0)->getAreaBaseWithoutCreating(objectId);
        const auto* const place = dynamic_cast<MakerUI*>(object);
        const engine::Sprite* const picture = place ? place->getSprite(hen) : nullptr;
        return picture && picture->isVisible();
    };
    Player player;
    // Requests for the hen's files are cut off, while the others get their usual answer, so the
    // farm itself loads as ever.
    player.getServer().answerEach(
        [](const GameServer::Request& request) -> std::optional<GameServer::Answer>
        {
            if (request.url.find("/animals/12_") == std::string::npos)
                return {};
            return GameServer::Answer{.status = {}, .body = "", .ending = GameServer::Ending::Cut};
        });
    // Files from earlier runs would make the download needless. Both the folder and the noted
    // version have to go, and the server must already refuse by then, or the files could come back
    // before the purchase.
    player.ask(
        []
        {
            CQMResourceManager* const resources = getApp()->getResourceManager();
            std::filesystem::remove_all(resources->getCacheRootPath() + "/12");
            resources->getRemoteResource("assets/animals/12.zip")->setLocalVersion(nullptr);
        });
    player.pass(1s);
    const int coinsBefore = player.ask(getCoins);
    const Json house = player.findObject(henHouse);
    const int houseId = static_cast<int>(house["oid"].number());
    // The number of the new hen is also the new count: with 2 in the house, the third picture must
    // appear and the farm must say 3.
    const int newHen = static_cast<int>(house["animals"].number()) + 1;
    EXPECT_FALSE(player.ask(isShown, houseId, newHen));
    player.tap(HUDTag::shop);
    for (const char* const shelf : {"Supplies", "Trees", "Animals"})
    {
        player.pass(1s);
        player.tap(shelf);
    }
    player.pass(1s);

    player.buy("Chicken");
    player.waitFor("Try again");
    player.look("shop-not-fetched");
    EXPECT_EQ(player.ask(getCoins), coinsBefore);
    // An empty function takes the refusal away, so the next try gets the files.
    player.getServer().answerEach({});
    player.tap("Try again");
    player.waitFor("Done");
    player.pass(4s);
    player.tapObject(houseId);
    player.pass(1s);
    // Two tries, one payment: the hen costs 60 once, and only after it could be fetched.
    EXPECT_EQ(player.ask(getCoins), coinsBefore - 60);
    player.saved("add_animal");
    EXPECT_EQ(player.findObject(henHouse)["animals"], newHen);
    // The house was drawn before the pictures came, so the new hen has to be added to it without a
    // restart.
    EXPECT_TRUE(player.ask(isShown, houseId, newHen));
    player.look("shop-hen-joined");
}

TEST(ShopPlay, LeadsToGemsWhoeverIsShortOfThem)
{
    // One gem against a price of 3, so the purchase has to lead to the packs of gems instead.
    Player player(R"({"reward_points": 1})");
    player.pass(1s);
    player.tap(HUDTag::shop);
    player.pass(1s);
    player.tap("Supplies");
    player.pass(1s);
    player.buy("Barrel of gas");
    player.tap("Get gems");
    player.waitFor("30 gems");
}
