/*
 * Drives the panels where materials are put into a building, either to construct it or to raise
 * its level. The tests open a panel, fill a row from stock, with coins or with gems, and then look
 * at the purse, the saved object and the panel after a restart. Two further tests set up a limited
 * offer on one material and follow which price is taken, piece by piece. Where findDisagreement is
 * called, an empty answer means that the game and its saved farm tell the same.
 */
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Construction/MaterialSupply.h"
#include "Game/Objects/Upgrade/IncompleteLevelUpUI.h"
#include "Game/Offers/Promotion/LimitPromotionController.h"
#include "Game/Session/GameState/ServerSeconds.h"
#include "Tests/Play/Agreement.h"
#include "Tests/Play/FarmAround.h"
#include "Tests/Play/Player.h"
#include "Tests/Play/Purse.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
constexpr int beside = 3; ///< the button beside a material that the player has

/// As the buttons of the various buildings do.
void openPanel(Player& player, int objectId)
{
    player.ask(
        [](int id)
        {
            AreaBase* const object = CGameMapHelper::getAreaByObjId(id);
            // An object that is still being built has another panel than one that is being
            // upgraded, and the cases below bring both kinds.
            if (object->m_areaData->isUnderConstruction())
                return showMaterialPanel(object);
            GameScene::sharedInstance()->showIncompleteUI(engine::autoreleased(new IncompleteLevelUpUI(object, false)),
                                                          "IncompleteLevelUpUI");
        },
        objectId);
    player.pass(1s);
}
}

TEST(UpgradePlay, WhatWasPutInIsThereTomorrow)
{
    const struct
    {
        // The objects on the map as a JSON array. Their oids must run from 1 to the number in
        // objects, because the loops below use the counter as the oid.
        const char* farm;
        int objects;
    } cases[] = {{R"([{"itemid": 2310, "oid": 1, "x": 4, "y": 4, "under_construction": 1},
                      {"itemid": 31000, "oid": 2, "x": 26, "y": 24, "under_construction": 1},
                      {"itemid": 600000, "oid": 3, "x": 1504, "y": 1504, "under_construction": 1},
                      {"itemid": 2130, "oid": 4, "x": 4, "y": 34, "under_construction": 1}])",
                  4},
                 {R"([{"itemid": 2310, "oid": 1, "x": 4, "y": 4, "upgrade_level": 1},
                      {"itemid": 31000, "oid": 2, "x": 26, "y": 24, "upgrade_level": 1},
                      {"itemid": 2241, "oid": 3, "x": 4, "y": 34, "upgrade_level": 4},
                      {"itemid": 2901, "oid": 4, "x": 20, "y": 4, "upgrade_level": 2, "limit_start_time": 1600000000}])",
                  4}};
    for (const auto& [farm, objects] : cases)
    {
        // With 3201 to 3203 at zero, a missing piece has to be bought, which is what the "2 gems"
        // button does. The single 2903 is there for the object that takes nothing the player could
        // buy that way.
        Player player(
            R"({"reward_points": 500, "gifts": {"3201": 0, "3202": 0, "3203": 0, "2903": 1}, "map": {"map": )" +
            std::string(farm) + "}}");
        for (int object = 1; object <= objects; ++object)
        {
            openPanel(player, object);
            if (player.sees("2 gems"))
                player.tap("2 gems");
            else
                player.tap(beside); // the toy machine takes springs, of which there is one
            player.tap("OK");
            player.pass(3s);
            player.back();
            player.pass(1s);
        }
        // What was put in now has to come from the saved farm, as the restart drops what the game
        // held in memory.
        player.restart();
        EXPECT_EQ(findDisagreement(player), "");
        for (int object = 1; object <= objects; ++object)
        {
            openPanel(player, object);
            // The text stops after the slash because the buildings need different numbers of
            // pieces; one piece was put in above, so the count before it is 1.
            EXPECT_TRUE(player.sees("1 / ")) << object;
            // Where the panel offers it, the rest is paid with gems, so that the second comparison
            // also covers buildings completed from a partly filled state.
            if (player.sees("Finish for gems"))
            {
                player.tap("Finish for gems");
                player.tap("OK");
                player.pass(5s);
            }
            player.back();
            player.pass(1s);
        }
        EXPECT_EQ(findDisagreement(player), "");
    }
}

TEST(UpgradePlay, DigsTheWellDeeper)
{
    constexpr int wellItem = 2310;
    Player player(R"({"gifts": {"3201": 0, "3202": 0, "3203": 0}})"); // all materials are bought
    // Taken before the restart and used again after it, so the well has to keep its oid.
    const int well = static_cast<int>(player.findObject(wellItem)["oid"].number());
    player.tapObject(well);
    player.tap("More");
    player.tap("Deepen the well");
    player.waitFor("Water for 10 sprinklers");
    player.pass(1s);
    player.look("upgrade");

    player.tap("Pay");
    player.waitFor("500 / 500");
    // The new farm starts with 12480 coins, so 11980 are left once the row with the coins is full.
    EXPECT_EQ(player.ask(getCoins), 12480 - 500);

    player.tap(beside);
    player.tap("OK");
    player.waitFor("2 / 2");

    player.buy("Brick");
    player.tap("OK");
    player.pass(3s);
    // Waits for the request that completes the upgrade; the object read before it would still have
    // the old level.
    player.saved("finish_invite_object");
    const Json dug = player.findObject(wellItem);
    EXPECT_EQ(dug["upgrade_level"], 2);
    // The pieces belong to the level just reached. If they stayed, the next level would begin with
    // rows already partly filled.
    EXPECT_EQ(dug["obtained_materials"].size(), 0u);

    player.restart();
    player.tapObject(well);
    player.tap("More");
    player.tap("Deepen the well");
    // The panel now describes the following level, 20 sprinklers after 10, which shows that the
    // restarted game knows the new level too.
    player.waitFor("Water for 20 sprinklers");
    player.pass(1s);
}

TEST(UpgradePlay, AnOfferForOnePieceLeavesTheUsualPriceOnItsButton)
{
    constexpr int brick = 3203;
    Player player(farmAround(R"({"itemid": 2310, "oid": 1, "x": 4, "y": 4, "under_construction": 1})",
                             R"("reward_points": 500, "gifts": {"3203": 0})"));
    player.ask(
        []
        {
            const auto now = static_cast<int>(getServerSeconds());
            // The offer runs for an hour from the server's present second and sells a brick for 9
            // coins, while its usual price is 2 gems.
            LimitPromotionController::getInstance()->onItemActived(brick, now, now + 3600, "coins", 9, 0, 1);
        });
    openPanel(player, 1);
    const int gems = player.ask(getGems);
    player.buy("Brick");
    player.pass(1s);
    // The first brick goes at the offer's price in coins, so the gems stay as they were. That uses
    // up the offer, and the second brick costs the usual 2 gems.
    EXPECT_EQ(player.ask(getGems), gems);
    player.buy("Brick");
    player.tap("OK");
    player.pass(1s);
    EXPECT_EQ(player.ask(getGems), gems - 2);
}

TEST(UpgradePlay, FinishingPaysAnOfferForItsPieceAloneAndUsesItUp)
{
    constexpr int brick = 3203;
    // Two equal wells: the first is finished while the offer stands, the second shows the price
    // once it is gone.
    Player player(farmAround(R"({"itemid": 2310, "oid": 1, "x": 4, "y": 4, "under_construction": 1},
                                       {"itemid": 2310, "oid": 2, "x": 14, "y": 4, "under_construction": 1})",
                             R"("reward_points": 500, "gifts": {"3203": 0})"));
    player.ask(
        []
        {
            const auto now = static_cast<int>(getServerSeconds());
            // This time the offer is in gems, 1 instead of the usual 2, so it lowers the price for
            // finishing by exactly one gem.
            LimitPromotionController::getInstance()->onItemActived(brick, now, now + 3600, "rc", 1, 0, 1);
        });
    const int gems = player.ask(getGems);
    openPanel(player, 1);
    player.tap("Finish for gems");
    player.tap("OK");
    player.pass(3s);
    // The well costs 16 gems without the offer. One brick at 1 instead of 2 makes it 15; if the
    // offer were counted for further bricks too, the sum would be lower still.
    EXPECT_EQ(player.ask(getGems), gems - 15);
    openPanel(player, 2);
    // Back at the full 16, because finishing the first well has used the offer, just as buying the
    // single piece would have.
    EXPECT_TRUE(player.sees("Finish for gems: 16"));
}
