#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Promotion/CPromotionController.h"
#include "Game/Promotion/CSalePackage.h"
#include "Game/Promotion/CSalePackageContext.h"
#include "Tests/Play/Player.h"

#include <gtest/gtest.h>

using namespace std::chrono_literals;

TEST(PromotionPlay, AnOfferSellsOnceADay)
{
    constexpr int price = 12;
    const auto gems = [] { return GlobalData::instance()->getPlayerData()->getMoney(); };
    const auto isOffered = []
    { return controllers()->getPromotionController()->getSalePackageContext()->isThereValidPackage(); };
    Player player;
    player.pass(1s);
    player.look("offer");
    player.waitFor(HUDTag::specialPromotion);
    const int before = player.ask(gems);
    player.ask(
        []
        {
            CPromotionController& offers = *controllers()->getPromotionController();
            CSalePackage* const package = offers.getSalePackageContext()->getNovicePackage();
            offers.purchaseSalePackage(package);
            offers.purchaseSalePackage(package);
            return true;
        });
    player.pass(1s);
    player.look("offer-bought");
    EXPECT_EQ(player.ask(gems), before - price);
    EXPECT_FALSE(player.ask(isOffered));
    player.saved("purchase_package");

    player.restart();
    EXPECT_FALSE(player.ask(isOffered));
    player.pass(24h);
    player.restart();
    EXPECT_TRUE(player.ask(isOffered));
}
