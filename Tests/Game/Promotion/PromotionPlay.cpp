/*
 * Plays the special offers by tapping, letting time pass and looking at named pictures, while
 * state is read by functions handed to ask. One play buys a package and follows its availability
 * over two restarts and a day; the other leafs through four offers by calling the script's own
 * function.
 */
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Promotion/CPromotionController.h"
#include "Game/Promotion/CSalePackageContext.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

namespace
{
const auto getGems = [] { return GlobalData::instance()->getPlayerData()->getMoney(); };

/// The frame's buttons stand below its page.
void openOffers(Player& player)
{
    player.tap(HUDTag::specialPromotion);
    player.pass(1s);
}
}

TEST(PromotionPlay, AnOfferSellsOnceADay)
{
    constexpr int price = 12;
    constexpr int package = 7001;
    const auto isOffered = [] { return controllers()->getPromotionController()->isPackagePromotionAvailable(package); };
    Player player;
    player.waitFor(HUDTag::specialPromotion);
    player.pass(1s);
    player.look("offer");
    // The balance is read before the purchase because the check below is on the difference, 12,
    // and not on a fixed sum.
    const int before = player.ask(getGems);
    openOffers(player);
    player.look("offer-package");
    player.tap("Buy");
    player.pass(1s);
    player.look("offer-question");
    player.tap("OK");
    player.pass(2s);
    player.look("offer-bought");
    EXPECT_EQ(player.ask(getGems), before - price);
    EXPECT_FALSE(player.ask(isOffered));
    player.saved("purchase_package");

    // The offer must stay sold after a restart, so the sale may not live in memory alone.
    player.restart();
    EXPECT_FALSE(player.ask(isOffered));
    // A full day passes before the second restart, and only then is the package expected back.
    player.pass(24h);
    player.restart();
    EXPECT_TRUE(player.ask(isOffered));
}

TEST(PromotionPlay, ThePanelLeafsThroughAllOffers)
{
    Player player;
    player.waitFor(HUDTag::specialPromotion);
    player.pass(1s);
    openOffers(player);
    // Each picture is taken before the step to the next offer, so offer-1 is the page that opens
    // first, and the last step goes on from offer-4 without a picture.
    for (const char* const page : {"offer-1", "offer-2", "offer-3", "offer-4"})
    {
        player.pass(1s);
        player.look(page);
        player.ask(
            []
            {
                CLuaHelper::executeGlobalFunction("discountdata/PromotionLayerImp.lua", "showNextOffer");
                return 0;
            });
    }
}
